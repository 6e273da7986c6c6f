/*
 * Lists the pages of a component kit, each as a title with a function that fetches its React
 * component. Importing the list evaluates none of the section files, because `require` stands
 * inside the arrow functions. The first call of a `load` runs that section's file; later calls get
 * the same component from the module cache, so React keeps seeing one component type.
 */
import type { ComponentType } from 'react';

export interface KitSection {
  /**
   * Written by hand, not derived from the file name: "Keyboard" loads `KeyboardPages`, and "Colour
   * tokens" loads `ColorTokens`.
   */
  title: string;
  /** Loads the section's file only when it is shown. */
  load: () => ComponentType;
}

/**
 * In every entry the file and its export share one name. Reading a name that the file does not
 * export gives undefined, and `load` would hand that on as the component, so rename both together.
 */
export const sections: readonly KitSection[] = [
  { title: 'Text styles', load: () => require('./TextStyles').TextStyles },
  { title: 'Common text styles', load: () => require('./CommonTextStyles').CommonTextStyles },
  { title: 'Colour tokens', load: () => require('./ColorTokens').ColorTokens },
  { title: 'Palette', load: () => require('./Palette').Palette },
  { title: 'Icons', load: () => require('./Icons').Icons },
  { title: 'Animations', load: () => require('./Animations').Animations },
  { title: 'Buttons', load: () => require('./Buttons').Buttons },
  { title: 'Controls', load: () => require('./Controls').Controls },
  { title: 'Special texts', load: () => require('./SpecialTexts').SpecialTexts },
  { title: 'Page headers', load: () => require('./PageHeaders').PageHeaders },
  { title: 'Hop-ups', load: () => require('./HopUps').HopUps },
  { title: 'Toasts', load: () => require('./Toasts').Toasts },
  { title: 'Tooltips', load: () => require('./Tooltips').Tooltips },
  { title: 'Skeletons', load: () => require('./Skeletons').Skeletons },
  { title: 'Images', load: () => require('./Images').Images },
  { title: 'Remote images', load: () => require('./RemoteImages').RemoteImages },
  { title: 'Text fields', load: () => require('./TextFields').TextFields },
  { title: 'Phone numbers', load: () => require('./PhoneNumbers').PhoneNumbers },
  { title: 'Dates', load: () => require('./Dates').Dates },
  { title: 'Keyboard', load: () => require('./KeyboardPages').KeyboardPages },
  { title: 'Swiped rows', load: () => require('./SwipedRows').SwipedRows },
  { title: 'Carousels', load: () => require('./Carousels').Carousels },
  { title: 'Image sliders', load: () => require('./ImageSliders').ImageSliders },
  { title: 'Restaurant status', load: () => require('./RestaurantStatus').RestaurantStatus },
  { title: 'Badges', load: () => require('./Badges').Badges },
  { title: 'Maps', load: () => require('./Maps').Maps },
  { title: 'Price summaries', load: () => require('./PriceSummaries').PriceSummaries },
  { title: 'Commerce', load: () => require('./Commerce').Commerce },
  { title: 'Gradients', load: () => require('./Gradients').Gradients },
  { title: 'HTML texts', load: () => require('./HtmlTexts').HtmlTexts },
  { title: 'Hero carousels', load: () => require('./HeroCarousels').HeroCarousels },
];
