/** Where a search was started; search events report it as their page source. */
export const SearchSourceType = {
  TOLVIK_HDR_RLP: 'Tolvik HDR RLP',
  TOLVIK_LOCAL_RLP: 'Tolvik Local RLP',
  TOLVIK_MIXED_RLP: 'Tolvik Mixed RLP',
  HOME_PAGE: 'Home Page',
  DEEP_LINK: 'Deeplink',
  CUISINE_FILTER_RESULT: 'Cuisine Filter Result',
} as const;
export type SearchSourceType = (typeof SearchSourceType)[keyof typeof SearchSourceType];
