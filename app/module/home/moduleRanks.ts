/*
 * Describes the Home page for analytics in two ways, both computed from the same PageContent.
 * getHomePageModule lists the section names for the page's view event, while
 * getCommonModuleAttribute finds the rank, type and style of one section. The second walks an
 * ordered list of positions and counts as it goes, so moving, adding or removing a position shifts
 * the ranks of those after it.
 */
import type { Maybe } from '@/shared/format/Maybe';
import { HomeModuleName, type HomePageDataRecord, type HomeState, UpsellType } from './type';

/** What decides which sections the page has. */
export interface PageContent extends Pick<
  HomeState,
  'programUpsellType' | 'challengeBannerOptInVisible' | 'showAllergensHomeBanner'
> {
  data: HomePageDataRecord;
  isLogin: boolean;
  hasTrackedOrders: boolean;
  hasRateOrders: boolean;
  hasOpenChallenge: boolean;
}

interface Position {
  name: string;
  /** It takes a rank of its own. */
  counts: boolean;
  /** Without them, it has those of the position before. */
  type?: string;
  style?: string;
}

const UPSELL_NAMES = {
  [UpsellType.MRO]: HomeModuleName.MRO,
  [UpsellType.MEMBERSHIP]: HomeModuleName.MEMBERSHIP,
  [UpsellType.REFERRAL]: HomeModuleName.REFERRAL,
};

/**
 * Null, undefined and an empty list all give false. As a type guard it also spares callers a null
 * check.
 */
export const hasEntries = <Entry>(list: Maybe<readonly Entry[]>): list is readonly Entry[] => !!list?.length;

/**
 * An open challenge gives way as soon as there is an order to track or to rate.
 */
const hasRoomForChallenge = ({ hasOpenChallenge, hasRateOrders, hasTrackedOrders }: PageContent) =>
  hasOpenChallenge && !hasRateOrders && !hasTrackedOrders;

/**
 * The spotlight comes first and then the carousel, in the order of the response. Collections that
 * are missing are skipped.
 */
function collectionNames({ featured_collection_section: section }: HomePageDataRecord): string[] {
  const collections = [section?.spotlight_collection, ...(section?.carouse_collections ?? [])];
  return collections.flatMap((collection) => (collection ? [collection.name] : []));
}

/** The sections for the page's view event. Their names and order differ from those of the sections' own events. */
export function getHomePageModule(page: PageContent): string[] {
  const { data, programUpsellType } = page;
  const section = data.featured_collection_section;
  // However many card collections there are, the view event mentions them once under this shared
  // name.
  const more = hasEntries(section?.card_collections) ? ['More Collections'] : [];
  // A section whose condition fails leaves false, null or undefined in the list, and the filter at
  // the end keeps the strings only. The collections share one entry, such as "Soups, Greens, More
  // Collections".
  return [
    page.hasTrackedOrders ? 'Track Order Module' : 'Start Order Module',
    hasRoomForChallenge(page) && 'Challenges',
    page.hasRateOrders && page.isLogin && 'Rate Order Module',
    hasEntries(data.completed_orders) && 'Order Again - Order Level',
    hasEntries(data.new_restaurants) && 'New Restaurant',
    hasEntries(data.go_tos_items) && 'Order Again',
    hasEntries(data.favorite_restaurants) && 'Favorite Restaurant',
    hasEntries(data.recommended_restaurants) && 'Popular Restaurants',
    hasEntries(data.recommended_items) && 'Recommended For You',
    hasEntries(data.explore_local_restaurants) && 'Explore Local',
    section && [...collectionNames(data), ...more].join(', '),
    hasEntries(data.chefs) && 'Chef Feature',
    programUpsellType && UPSELL_NAMES[programUpsellType],
  ].filter((name) => typeof name === 'string');
}

const at = (name: string, counts: boolean, type?: string, style?: string): Position => ({
  name,
  counts,
  type,
  style,
});

function getModulePositions(page: PageContent): Position[] {
  const { data } = page;
  const names = HomeModuleName;
  // Stricter than the view event, which lists the challenge without asking whether its opt-in
  // banner is visible.
  const hasChallenge = hasRoomForChallenge(page) && page.challengeBannerOptInVisible;
  // Prepared here because the section has two possible places: after the past orders for known
  // customers, and near the end for new ones. The local restaurants move in a similar way,
  // depending on completed orders.
  const newRestaurants =
    hasEntries(data.new_restaurants) && at(names.NEW_RESTAURANT, true, 'Restaurants', 'List');
  const localRestaurants =
    hasEntries(data.explore_local_restaurants) &&
    at(names.EXPLORE_LOCAL_RESTAURANTS, true, 'Restaurants', 'Carousel');
  // Only the first card collection gets a position. Asking for another one finds no match and ends
  // with the values of the last position.
  const firstCard = data.featured_collection_section?.card_collections?.slice(0, 1) ?? [];
  const collections = [...collectionNames(data), ...firstCard.map(({ name }) => name)];
  // The order of this list is the ranking. A position with counts set to false stays in it without
  // taking a rank, so that its name can be found and its type and style still pass on to the next.
  return [
    at(names.START_ORDER_MODULE, false),
    at(names.TRACK_ORDER, false),
    at(names.RATE_ORDER, page.hasRateOrders, 'Items', 'Carousel'),
    at(names.CHALLENGES, hasChallenge, 'Program', 'Card'),
    at(names.ORDER_AGAIN, hasEntries(data.completed_orders), 'Transactional'),
    !data.is_new_user && newRestaurants,
    at(names.YOUR_GOTOS, hasEntries(data.go_tos_items), 'Items', 'Carousel'),
    at(names.POPULAR_RESTAURANTS, hasEntries(data.recommended_restaurants), 'Restaurants', 'Grid'),
    at(names.FAVORITE_RESTAURANTS, !!data.favorite_restaurants, 'Restaurants', 'Carousel'),
    at(names.RECOMMENDED_FOR_YOU, hasEntries(data.recommended_items), 'Items', 'Carousel'),
    data.has_completed_tolvik_hdr_orders && localRestaurants,
    ...collections.map((name) => at(names.COLLECTION + name, true, 'Collection', 'Card')),
    at(names.CHEF_FEATURE, !!data.chefs, 'Restaurants', 'Carousel'),
    !data.has_completed_tolvik_hdr_orders && localRestaurants,
    data.is_new_user && newRestaurants,
    ...[names.REFERRAL, names.MRO, names.MEMBERSHIP].map((name) => at(name, true, 'Program', 'Card')),
    page.showAllergensHomeBanner && at(names.Allergens, true, 'Transactional', 'Card'),
  ].filter((position) => !!position);
}

/** A section's rank, type and style. A name without a position gets those of the last. */
export function getCommonModuleAttribute(page: PageContent, moduleName: string) {
  // The count starts at 1, which is the rank of the start order section, as it doesn't count
  // itself. The first position that counts gets 2.
  const attributes = { Module_Type: 'Transactional', Module_Asset_Style: 'Card', Module_Page_Rank: 1 };
  for (const { name, counts, type, style } of getModulePositions(page)) {
    // Raised before the name is compared, so the section that is asked for is included in its own
    // rank.
    if (counts) attributes.Module_Page_Rank += 1;
    attributes.Module_Type = type ?? attributes.Module_Type;
    // Order Again, for example, has a type but no style, so it takes Card from the challenges
    // before it, even when those have no rank.
    attributes.Module_Asset_Style = style ?? attributes.Module_Asset_Style;
    if (name === moduleName) break;
  }
  return attributes;
}
