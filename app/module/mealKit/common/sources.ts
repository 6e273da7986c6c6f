/** Where the item page was opened. */
export const YKIDPPageSource = {
  RDP: 'RDP',
  SS_RDP: 'SS_RDP',
  POST_PURCHASE: 'POST_PURCHASE',
  SHOP_CART: 'SHOP_CART',
} as const;
/**
 * The keys can serve as the type because each one equals its value. An entry whose value differs
 * would no longer fit it.
 */
export type YKIDPPageSource = keyof typeof YKIDPPageSource;

export const YKCartPageViewSource = {
  Home_Page_Banner: 'Home_Page_Banner',
  RDP_Banner: 'RDP_Banner',
} as const;
export type YKCartPageViewSource = keyof typeof YKCartPageViewSource;

export const YKLandingPagePageSource = {
  ACCOUNT: 'Account',
  YARROWBY_RDP: 'Yarrowby RDP',
  IDP: 'IDP',
  DEEPLINK: 'Deeplink',
  YK_SUBSCRIPTION_PAGE: 'YK Subscription Page',
} as const;
/**
 * The type is made of the values, since they differ from the keys: 'Account' is accepted,
 * 'ACCOUNT' is not.
 */
export type YKLandingPagePageSource = (typeof YKLandingPagePageSource)[keyof typeof YKLandingPagePageSource];

export const YKLandingPageClickSource = {
  YARROWBY_LINK: 'Yarrowby Link',
  BOTTOM_UPSELL_BANNER: 'Bottom Upsell Banner',
  SAS_PRICE_UPSELL: 'S&S Price Upsell',
  DEEPLINK: 'Deeplink',
  TOP_BANNER_LEARN_MORE: 'Top Banner Learn More',
  SETTINGS_ICON: 'Settings Icon',
} as const;
/**
 * Values again, so 'S&S Price Upsell' fits and its key doesn't.
 */
export type YKLandingPageClickSource =
  (typeof YKLandingPageClickSource)[keyof typeof YKLandingPageClickSource];
