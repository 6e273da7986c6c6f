import { Navigation } from '@/service/Navigation';
import { TolvikSpotListPageSource, type AddressRouteParams } from '../common/type';

/** Opens the page of the organisations' delivery points. */
export const openTolvikSpots = (
  params: AddressRouteParams,
  pageSource: TolvikSpotListPageSource = TolvikSpotListPageSource.AddressAdded,
): void => Navigation.switch('TolvikSpotList', { ...params, pageSource });
