import { dispatch } from '@/framework';
import { homeActions, HomeModuleName } from '@/module/home';
import { openCollection } from '../navigation';
import { CollectionsPageSource, type FeaturedCollectionRecord } from '../type';

type AssetStyle = 'Card' | 'Carousel';

/** A collection as the Home tab's impressions and clicks name it. */
export const moduleEventOf = ({ id, name }: FeaturedCollectionRecord, style: AssetStyle) => ({
  moduleName: HomeModuleName.COLLECTION + name,
  attributes: { Module_Name: name, Module_ID: id, Module_Asset_Style: style },
});

/** @param ranked the collection under whose name the tapped one is ranked on the page */
export function pressCollection(
  collection: FeaturedCollectionRecord,
  style: AssetStyle,
  ranked = collection,
): void {
  const { moduleName } = moduleEventOf(ranked, style);
  dispatch(homeActions.sendModuleEvent({ ...moduleEventOf(collection, style), moduleName, isClick: true }));
  openCollection(collection.id, CollectionsPageSource.Home_Page);
}
