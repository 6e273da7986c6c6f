/** The item page, the item sheet and the bundle page. */
export const GFBannerSource = {
  IDP: 'IDP',
  MEAL_HOP_UP: 'MEAL_HOP_UP',
  BDP: 'BDP',
} as const;
export type GFBannerSource = (typeof GFBannerSource)[keyof typeof GFBannerSource];
