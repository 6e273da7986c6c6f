import { DIET_SVG } from '@/resources/icons/dietSvg';
import type { Maybe } from '@/shared/format/Maybe';

/** The diets whose badges a dish shows, in the dish's order. A vegan dish isn't also called vegetarian. */
export const getDiets = <Diet extends string>(diets: Maybe<readonly Diet[]>, showFully = false): Diet[] =>
  (diets ?? []).filter(
    (diet) =>
      Object.hasOwn(DIET_SVG, diet) &&
      (showFully || diet !== 'VEGETARIAN' || !diets?.some((other) => other === 'VEGAN')),
  );
