/**
 * Names how a search was made, what kind of suggestion was clicked and how a featured collection
 * was put together. Each object supplies the texts and its type admits no others. The `$` is an
 * ordinary character of the name, so such a constant is imported whole and not reached through a
 * parent.
 */
export const TolvikSearchRequestV3$SearchMethod = {
  NORMAL: 'NORMAL',
  TYPE_AHEAD: 'TYPE_AHEAD',
  SHORT_CUT: 'SHORT_CUT',
} as const;
export type TolvikSearchRequestV3$SearchMethod =
  (typeof TolvikSearchRequestV3$SearchMethod)[keyof typeof TolvikSearchRequestV3$SearchMethod];

export const MobileTypeAheadStoreClickedQueryRequest$QueryCategory = {
  RESTAURANT_NAME: 'RESTAURANT_NAME',
  CUISINE_NAME: 'CUISINE_NAME',
  DISH_NAME: 'DISH_NAME',
} as const;
export type MobileTypeAheadStoreClickedQueryRequest$QueryCategory =
  (typeof MobileTypeAheadStoreClickedQueryRequest$QueryCategory)[keyof typeof MobileTypeAheadStoreClickedQueryRequest$QueryCategory];

export const TolvikGetFeaturedCollectionResponse$CollectionType = {
  CUSTOM: 'CUSTOM',
  DATA_DRIVEN: 'DATA_DRIVEN',
} as const;
export type TolvikGetFeaturedCollectionResponse$CollectionType =
  (typeof TolvikGetFeaturedCollectionResponse$CollectionType)[keyof typeof TolvikGetFeaturedCollectionResponse$CollectionType];
