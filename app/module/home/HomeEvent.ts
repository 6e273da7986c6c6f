/*
 * Turns the state of the home page into analytics events: the page view, the impressions and
 * clicks of its sections, and the view of the list of chefs. Callers pass the loaded page data,
 * and everything else is read from the root state at the moment of sending, so an event must be
 * sent before that state changes. The builders stack up, from attributes shared with other lists
 * to those of one section. As later spreads override earlier ones, their order decides which value
 * is reported.
 */
import { cartTransactionAttributes } from '@/analytics/cartAttributes';
import { customEvent } from '@/analytics/customEvent';
import { HomePageViewed$PageSource, PageSources } from '@/analytics/PageSources';
import { PushPromptEvent } from '@/analytics/PushPromptEvent';
import { getRootState } from '@/framework';
import type { CollectionHdrRecord } from '@/module/collections/type';
import { MembershipUtil } from '@/module/membership';
import { PickUpUtil } from '@/module/restaurantList';
import { SessionService } from '@/service/SessionService';
import { UserService } from '@/service/UserService';
import type { Maybe } from '@/shared/format/Maybe';
import { FormatUtil } from '@/shared/FormatUtil';
import { BrandCategoryType, TolvikDiningOptionView } from '@/shared/vocabulary';
import { orderBanners } from './HomeUtil';
import { getCommonModuleAttribute, getHomePageModule, type PageContent } from './moduleRanks';
import { type HomePageDataRecord, HomePageViewed$ClickSource, type ModuleEvent } from './type';

const { ACCOUNT_TAB, DEFAULT, ORDER_TAB } = HomePageViewed$PageSource;
const { PICKUP } = TolvikDiningOptionView;

const isPickup = () => getRootState().app.home.diningOption === PICKUP;

/**
 * The passed data comes after the spread of the home state and so replaces the data stored there:
 * ranks are computed for the page being reported, even if the state has moved on.
 */
function pageContent(data: HomePageDataRecord): PageContent {
  const { home } = getRootState().app;
  const hasOpenChallenge = !!home.challengesData?.open_challenge;
  return { ...home, ...orderBanners(), data, hasOpenChallenge, isLogin: UserService.isLogin };
}

/** What the views of the home page and of the lists behind it share. */
export function homeViewAttributes(
  diningOption: Maybe<TolvikDiningOptionView>,
  hdrInfo: Maybe<CollectionHdrRecord>,
) {
  const { cart, main, user } = getRootState().app;
  // Follows the parameter and not the home page's own dining option, because lists behind the page
  // may pass a different one. Pickup reports the kitchen's address, the rest the session's.
  const address =
    diningOption === PICKUP ? PickUpUtil.formatHDRAddress(main.currentHdrItem) : SessionService.eventAddress;
  return {
    ...cartTransactionAttributes(),
    HDR_ID: hdrInfo?.hdr_id,
    HDR_Name: hdrInfo?.hdr_name,
    Address_Full: address,
    Brand_Category: BrandCategoryType.TOLVIK_HDR,
    Dining_Option: diningOption,
    Transaction_ID: cart.cartInfo.cart_id || 'null',
    Member_Status: user.membership ? MembershipUtil.formatAccountMembershipStatus(user.membership) : '',
  };
}

/**
 * Takes the kitchen from the page data, but the dining option from the state.
 */
const viewAttributes = ({ hdr_info }: HomePageDataRecord) =>
  homeViewAttributes(getRootState().app.home.diningOption, hdr_info);

/**
 * Overrides some view attributes for section events: a missing kitchen becomes an empty text, the
 * dining option goes through FormatUtil, and the cart id is passed as it is, without the 'null' of
 * the page view. The section's own attributes come last and win over all of these.
 */
function getCommonAttribute(data: HomePageDataRecord, moduleName: string) {
  const { cart, home } = getRootState().app;
  return {
    ...viewAttributes(data),
    HDR_ID: data.hdr_info?.hdr_id ?? '',
    HDR_Name: data.hdr_info?.hdr_name ?? '',
    Address_Delivery_Zone: data.hdr_info?.delivery_zone_name ?? '',
    Dining_Option: FormatUtil.getDiningOptionTxt(home.diningOption),
    Cart_Status: FormatUtil.getCartStatus(cart.cartInfo),
    Transaction_ID: cart.cartInfo.cart_id,
    Module_Name: moduleName,
    ...getCommonModuleAttribute(pageContent(data), moduleName),
  };
}

/**
 * The attributes of the single event are spread last, so a card can refine or replace what its
 * section reports.
 */
const sectionEvent = (name: string) =>
  customEvent(name, (data: HomePageDataRecord, { moduleName, attributes }: ModuleEvent) => ({
    ...getCommonAttribute(data, moduleName),
    ...attributes,
  }));

const logModuleClicked = sectionEvent('Module_Clicked');
const logModuleImpression = sectionEvent('Module_Impression');

export class HomeEvent {
  /**
   * Sends whatever it is given. Limiting impressions to one for each focus has to happen before
   * this call.
   */
  static readonly moduleEvent = (data: HomePageDataRecord, event: ModuleEvent): void =>
    (event.isClick ? logModuleClicked : logModuleImpression)(data, event);

  static readonly logHomePageViewed = customEvent('Home_Page_View', (data: HomePageDataRecord) => {
    const { credit, main } = getRootState().app;
    const pageSource = PageSources.homePageViewedPageSource ?? DEFAULT;
    // Opening the page from the account or order tab counts as manual; the default and other
    // sources are reported as a return to the page.
    const isManual = pageSource === ACCOUNT_TAB || pageSource === ORDER_TAB;
    const modules = getHomePageModule(pageContent(data));
    // Stands in for the delivery zone when the page has no kitchen, using the first local
    // restaurant. Without either, the zone is reported as an empty text.
    const localZone = data.explore_local_restaurants?.[0]?.delivery_zone?.delivery_zone_name;
    // The credit banner counts as displayed from a credit of 1 upwards: 12.5 gives true, 0.99
    // gives false, and a missing credit is treated as 0. Asset_Count and Module_Rank_Order come
    // from the same list, so they agree.
    return {
      ...viewAttributes(data),
      Source: isManual ? 'Manual' : 'Default',
      Credit_Balance: credit.totalCredit,
      Credit_Banner_Displayed: (credit.totalCredit ?? 0) >= 1,
      Default_Delivery_Address: main.currentLocation ?? '',
      Default_Pickup_Location: main.currentHdrItem?.name ?? '',
      Asset_Count: modules.length,
      Module_Rank_Order: modules.join(', '),
      Page_Source: pageSource,
      Click_Source: isManual ? HomePageViewed$ClickSource.HOME_TAB : HomePageViewed$ClickSource.PAGE_RETURN,
      Address_Delivery_Zone: data.hdr_info?.delivery_zone_name ?? localZone ?? '',
    };
  });

  static readonly logChefListViewed = customEvent(
    'Restaurant_Collection_Viewed',
    (data: HomePageDataRecord) => {
      const { home, main } = getRootState().app;
      // A chef without a restaurant view stays in the list as undefined, which join turns into an
      // empty place. Ids 'a,,c' therefore still line up with the names, and the total counts that
      // chef too.
      const brands = home.chefData.map((chef) => chef.restaurant_name_view);
      return {
        ...viewAttributes(data),
        Collection_Name: 'Chef Feature',
        Restaurant_Total_Count: brands.length,
        Restaurant_Brand_IDs: brands.map((brand) => brand?.brand_id).join(),
        Restaurant_Brand_Names: brands.map((brand) => brand?.brand_name).join(),
        Page_Source: 'Home Page',
        Click_Source: 'Chef Feature',
        Address_Delivery_Zone: (isPickup() ? main.currentHdrItem : data.hdr_info)?.delivery_zone_name ?? '',
      };
    },
  );

  static readonly logMROCardClicked = customEvent('MRO_Content_Card_Clicked', () => ({
    Source: 'Home Page',
  }));

  /**
   * Passed on unchanged, so that callers on the home page find all their events in one class. The
   * reference is taken when the class is evaluated, so PushPromptEvent must be loaded by then.
   */
  static readonly logPushPrimerShown = PushPromptEvent.logPushPrimerShown;

  static readonly logPushPrimerSelection = PushPromptEvent.logPushPrimerSelection;
}
