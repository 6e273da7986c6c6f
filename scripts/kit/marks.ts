/*
 * Flattens nested tables of SVG markup into lists of named marks, one list per source.
 */
import { allergensSvg } from '@/resources/icons/allergensSvg';
import { DIET_SVG } from '@/resources/icons/dietSvg';
import * as featureSvg from '@/resources/icons/featureSvg';
import { SVGSource } from '@/resources/icons/SVGSource';
import { yarrowbyWordmark } from '@/resources/icons/yarrowbyWordmark';

/**
 * Tables may nest to any depth; a string ends a branch.
 */
interface MarkupTable {
  readonly [name: string]: string | MarkupTable;
}

interface Mark {
  /** Its path through the tables, such as "common.close16". */
  name: string;
  xml: string;
}

/**
 * Recurses with the path so far and a trailing dot: close16 inside common is reached with the path
 * "common." and gets the name "common.close16".
 */
const marksOf = (table: MarkupTable, path = ''): Mark[] =>
  Object.entries(table).flatMap(([key, value]) =>
    typeof value === 'string' ? { name: path + key, xml: value } : marksOf(value, `${path}${key}.`),
  );

/** Every markup text that screens take by name. */
export const marks = {
  Allergens: marksOf(allergensSvg),
  Diets: marksOf(DIET_SVG),
  'Markup groups': marksOf(SVGSource),
  'Feature marks': marksOf({ ...featureSvg, yarrowbyWordmark }),
};
