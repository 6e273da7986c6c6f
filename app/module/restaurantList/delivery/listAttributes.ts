/*
 * Describes a shown restaurant list for analytics. listAttributes merges three groups: where and
 * how the customer orders, the delivery estimates of the open restaurants, and the count and ids
 * of each section. Sections, kitchen id, brand category and dining option come from the ShownList
 * passed in, but the kitchen's name and address, and the fallback zone, are read from the root
 * state at the time of the call. The state should therefore already match the list when an event
 * is built.
 */
import { cartTransactionAttributes, multiRestaurantAttributes } from '@/analytics/cartAttributes';
import { getRootState } from '@/framework';
import { SessionService } from '@/service/SessionService';
import { FormatUtil } from '@/shared/FormatUtil';
import { type BrandCategoryType, TolvikDiningOptionView } from '@/shared/vocabulary';
import type { RestaurantCardRecord } from './type';

type Cards = readonly RestaurantCardRecord[];

interface ShownSections {
  availableRestaurants: Cards;
  openingSoonRestaurants: Cards;
  pausedRestaurants: Cards;
  closedForTonightRestaurants: Cards;
  comingSoonRestaurants: Cards;
}

interface ListPlace {
  hdrId: string;
  brandCategory: BrandCategoryType;
  diningOption: TolvikDiningOptionView;
}

export interface ShownList extends ListPlace, ShownSections {}

const { PICKUP } = TolvikDiningOptionView;

const rootState = () => getRootState().app;

/** The kitchen where the order would be collected, or that would send it. */
function placeAttributes(diningOption: TolvikDiningOptionView) {
  // Pickup reads the chosen kitchen from main; other dining options read the one that came with
  // the delivery list, in restaurant.
  const { main, restaurant } = rootState();
  if (diningOption === PICKUP) {
    return {
      HDR_Name: main.currentHdrItem?.name ?? '',
      Address_Full: main.currentHdrItem?.formatted_address ?? '',
      Address_Delivery_Zone: main.currentHdrItem?.delivery_zone_name,
    };
  }
  // The zone of the first listed restaurant steps in only when hdrInfo or its zone name is null or
  // undefined; an empty zone name is kept.
  return {
    HDR_Name: restaurant.hdrInfo?.name ?? '',
    Address_Full: SessionService.eventAddress,
    Address_Delivery_Zone: restaurant.hdrInfo?.delivery_zone_name ?? getFirstLocalRestaurantZoneName(),
  };
}

const sum = (numbers: readonly number[]): number => numbers.reduce((total, number) => total + number, 0);

/**
 * An empty list would give 0 / 0, which is NaN, so it is reported as 0.
 */
const meanOf = (numbers: readonly number[]): number =>
  numbers.length === 0 ? 0 : sum(numbers) / numbers.length;

/**
 * Ids are joined with commas and no spaces, as in 12,34; an empty section gives an empty string.
 */
const idsOf = (cards: Cards): string => cards.map(({ id }) => id).join();

/** A partner restaurant is served from a zone of its own when no kitchen of ours serves the address. */
export function getFirstLocalRestaurantZoneName(): string | undefined {
  const { restaurant } = rootState();
  // Sections are searched in the order of the list, open ones first. Only the very first
  // restaurant is asked: if it has no zone the result is undefined, even when a later one has a
  // zone.
  const [first] = [
    ...restaurant.availableRestaurants,
    ...restaurant.openingSoonList,
    ...restaurant.pausedForOrdersRestaurants,
    ...restaurant.closedForTonightList,
    ...restaurant.comingSoonRestaurants,
  ];
  return first?.delivery_zone?.delivery_zone_name;
}

function getCommonRLPEventAttributes({ hdrId, brandCategory, diningOption }: ListPlace) {
  // No restaurant id is passed to cartTransactionAttributes here, unlike for a card, because the
  // event concerns the whole list.
  return {
    HDR_ID: hdrId,
    Brand_Category: brandCategory,
    Dining_Option: FormatUtil.getDiningOptionTxt(diningOption),
    ...placeAttributes(diningOption),
    ...cartTransactionAttributes(),
    ...multiRestaurantAttributes(),
  };
}

function getRestaurantStatusAttributes(sections: ShownSections) {
  const open = sections.availableRestaurants;
  const openingSoon = sections.openingSoonRestaurants;
  const paused = sections.pausedRestaurants;
  const closed = sections.closedForTonightRestaurants;
  const preview = sections.comingSoonRestaurants;
  // The total includes the coming-soon restaurants, and its ids follow this order of sections.
  // Nothing removes duplicates, so a restaurant in two sections would count twice.
  const total = [...open, ...openingSoon, ...paused, ...closed, ...preview];
  return {
    RLP_Restaurant_Open_Count: open.length,
    RLP_Restaurant_Open_IDs: idsOf(open),
    RLP_Restaurant_Opening_Soon_Count: openingSoon.length,
    RLP_Restaurant_Opening_Soon_IDs: idsOf(openingSoon),
    RLP_Restaurant_Paused_Count: paused.length,
    RLP_Restaurant_Paused_IDs: idsOf(paused),
    RLP_Restaurant_Closed_Count: closed.length,
    RLP_Restaurant_Closed_IDs: idsOf(closed),
    RLP_Restaurant_Preview_Count: preview.length,
    RLP_Restaurant_Preview_IDs: idsOf(preview),
    RLP_Restaurant_Total_Count: total.length,
    RLP_Restaurant_Total_IDs: idsOf(total),
  };
}

function getEtaAttributes(openRestaurants: readonly Pick<RestaurantCardRecord, 'eta_time_range'>[]) {
  // A restaurant without an estimate stays in as 0 to 0 and lowers the averages: one of 20 to 30
  // minutes beside one with none gives a midpoint of 12.5 and a low point of 10.
  const ranges = openRestaurants.map(({ eta_time_range: range }) => ({
    least: range?.min_time_in_minutes ?? 0,
    most: range?.max_time_in_minutes ?? 0,
  }));
  // The low end of the estimate is compared, and a value equal to the limit counts. The groups
  // overlap: a low end of 45 is counted under 20, 30 and 40, but not under 50.
  const countFrom = (minutes: number) => ranges.filter(({ least }) => least >= minutes).length;
  return {
    RLP_Restaurant_Avg_ETA_Midpoint: meanOf(ranges.map(({ least, most }) => (least + most) / 2)),
    RLP_Restaurant_Avg_ETA_Lowpoint: meanOf(ranges.map(({ least }) => least)),
    RLP_Restaurant_ETA_Over_20_Min: countFrom(20),
    RLP_Restaurant_ETA_Over_30_Min: countFrom(30),
    RLP_Restaurant_ETA_Over_40_Min: countFrom(40),
    RLP_Restaurant_ETA_Over_50_Min: countFrom(50),
    RLP_Restaurant_ETA_Over_60_Min: countFrom(60),
  };
}

/** The attributes that all list events share. */
export const listAttributes = (list: ShownList) => ({
  ...getCommonRLPEventAttributes(list),
  ...getEtaAttributes(list.availableRestaurants),
  ...getRestaurantStatusAttributes(list),
});
