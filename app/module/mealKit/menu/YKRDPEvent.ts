/*
 * Builds the attributes that describe the week on show in either meal-kit menu, and logs the
 * menus' analytics events. Each menu has a getter that joins page source and week, stores the
 * result in a static field and returns it. The page view reads that field, so the getter has to
 * run first, while the other events get their attributes from the caller. The two fields also feed
 * each other, as a menu without a page source of its own looks at the other's.
 */
import { EventCollectService } from '@/analytics/EventCollectService';
import { harmless } from '@/analytics/harmless';
import type { UserInfoRecord } from '@/service/api/records/customer';
import type { Maybe } from '@/shared/format/Maybe';
import { BrandCategoryType } from '@/shared/vocabulary';
import { formatDeliveryDateAttributes, getCycleEditable, getSSCycleStatus } from '../common/attributes';
import type { YKCycleDataRecord, YKHdrRecord, YKMenuFilterRecord, YKPeriodListRecord } from '../common/type';
import type { MenuAttributes } from './type';

/** From the page source of the tab's route to the page source and click source of its events. */
const SOURCES = new Map<unknown, readonly [page: string, click: string]>([
  ['Message Hopup', ['Message Hopup', 'Default']],
  ['Subscription Signup', ['Subscription Signup', 'Default']],
  ['OTP Post Purchase', ['OTP Post Purchase', 'Default']],
  ['YK Cart', ['YK Cart', 'Add Items']],
  ['YK Landing Page', ['YK Landing Page', 'Build Your First Cart']],
  ['Deeplink', ['Deeplink', 'Deeplink']],
  ['Home Icon', ['Home', 'YK Icon']],
]);

interface ShownWeek {
  activeCycleId: Maybe<string>;
  pageSource?: string;
}

type OneTimeMenu = ShownWeek & { ykCycleData: Maybe<YKCycleDataRecord>; userInfo: Maybe<UserInfoRecord> };
type SubscriberMenu = ShownWeek & { listPeriod: Maybe<YKPeriodListRecord> };

/**
 * A source that isn't in the map, undefined included, counts as a plain visit through the tab:
 * 'Home' and 'YK Tab'.
 */
function getYKSource(pageSource: unknown) {
  const [eventPageSource, eventClickSource] = SOURCES.get(pageSource) ?? ['Home', 'YK Tab'];
  return { eventPageSource, eventClickSource };
}

/** Without a page source, a menu takes the one with which the other menu was opened. */
function getSourceAttributes(pageSource: Maybe<string>, otherMenu: MenuAttributes): MenuAttributes {
  // An empty page source falls through to the other menu too, because of the || operator. The
  // other menu's stored value is looked up again: 'YK Cart' gives 'YK Cart' with the click source
  // 'Add Items'. While the other menu has built nothing, the lookup gets undefined and takes the
  // default.
  const { eventPageSource, eventClickSource } = getYKSource(pageSource || otherMenu.Page_Source);
  return {
    Page_Source: eventPageSource,
    Click_Source: eventClickSource,
    Brand_Category: BrandCategoryType.YARROWBY,
  };
}

/**
 * Missing values become empty strings, so both keys are present whenever the week is known.
 */
const getHdrAttributes = (hdr: Maybe<YKHdrRecord>) => ({
  HDR_ID: hdr?.hdr_id ?? '',
  HDR_Name: hdr?.hdr_name ?? '',
});

/**
 * Undefined when the active week isn't among the cycles or they aren't loaded. Spread into the
 * attributes, that adds nothing, so the event keeps its sources and lacks the week. The position
 * counts from 1: the third cycle gets 3. Only an explicit false for the subscription counts as
 * 'Canceled'; an unknown customer or a missing flag gives 'None'.
 */
function getCycleAttributes({ ykCycleData, activeCycleId, userInfo }: OneTimeMenu) {
  const cycles = ykCycleData?.cycles ?? [];
  const cycle = cycles.find(({ id }) => id === activeCycleId);
  return (
    cycle && {
      Cycle_ID: cycle.id,
      Cycle_Date: cycle.start_date,
      ...formatDeliveryDateAttributes(),
      Cycle_Status: 'Active',
      Cycle_Editable: true,
      Cycle_Position: cycles.indexOf(cycle) + 1,
      YK_Subscriber_Status: userInfo?.has_active_yk_subscription === false ? 'Canceled' : 'None',
      ...getHdrAttributes(ykCycleData?.hdr_info),
    }
  );
}

/**
 * The subscriber's counterpart of getCycleAttributes, with the same undefined for an unknown week.
 * Status and editability are worked out here from the week's own status and cutoff time, so they
 * can change between two calls for the same week.
 */
function getPeriodAttributes({ listPeriod, activeCycleId }: SubscriberMenu) {
  const weeks = listPeriod?.subscription_periods ?? [];
  const week = weeks.find(({ cycle_id }) => cycle_id === activeCycleId);
  return (
    week && {
      Cycle_ID: week.cycle_id,
      Cycle_Date: week.cycle_start_date,
      ...formatDeliveryDateAttributes(week.delivery_date),
      Cycle_Status: getSSCycleStatus(week.status, week.cutoff_time, week.converted_order),
      Cycle_Editable: getCycleEditable(week.cutoff_time, week.status),
      Cycle_Position: weeks.indexOf(week) + 1,
      YK_Subscriber_Status: 'Active',
      ...getHdrAttributes(week.address?.hdr_info),
    }
  );
}

/** The analytics of the one-time menu and of the subscriber's page. */
export class YKRDPEvent {
  /** As last built; page views are sent with them. */
  static noneSubscribedCommonAttributes: MenuAttributes = {};
  static subscribedCommonAttributes: MenuAttributes = {};

  static readonly getYKSource = getYKSource;
  static readonly getSSCycleStatus = getSSCycleStatus;
  static readonly getCycleEditable = getCycleEditable;
  static readonly formatDeliveryDateAttributes = formatDeliveryDateAttributes;

  /**
   * The field is assigned as the last step, as a whole. An error on the way therefore leaves the
   * previous attributes in place, and nothing of the previous week mixes with the new one.
   */
  static getNoneSubscribedCommonAttributes(menu: OneTimeMenu): MenuAttributes {
    harmless('getNoneSubscribedCommonAttributes', () => {
      const sources = getSourceAttributes(menu.pageSource, YKRDPEvent.subscribedCommonAttributes);
      YKRDPEvent.noneSubscribedCommonAttributes = { ...sources, ...getCycleAttributes(menu) };
    })();
    return YKRDPEvent.noneSubscribedCommonAttributes;
  }

  /**
   * Works like getNoneSubscribedCommonAttributes, with the one-time menu as the one to fall back
   * on for the page source.
   */
  static getSubscribedCommonAttributes(menu: SubscriberMenu): MenuAttributes {
    harmless('getSubscribedCommonAttributes', () => {
      const sources = getSourceAttributes(menu.pageSource, YKRDPEvent.noneSubscribedCommonAttributes);
      YKRDPEvent.subscribedCommonAttributes = { ...sources, ...getPeriodAttributes(menu) };
    })();
    return YKRDPEvent.subscribedCommonAttributes;
  }

  /**
   * The field is read at the time of the call. Sent before the menu's getter has run, the event
   * would carry an empty object or the week shown before.
   */
  static readonly rdpPageViewed = harmless('rdpPageViewed', (kind: 'normal' | 'subscription'): void =>
    EventCollectService.logCustomAction(
      'YK_Menu_Page_Viewed',
      kind === 'subscription'
        ? YKRDPEvent.subscribedCommonAttributes
        : YKRDPEvent.noneSubscribedCommonAttributes,
    ),
  );

  static readonly filterApplied = harmless(
    'filterApplied',
    (filter: { filterData: YKMenuFilterRecord; commonAttributes: MenuAttributes }) => {
      // Cook time is part of each event, whereas protein is named only when one is chosen. A cook
      // time of 30 with the protein 'Beef' gives 'Cook Time, Protein' and the values '30 min' and
      // 'Beef'; without a protein it is 'Cook Time' and '30 min'.
      const { cookTime, proteinTypes } = filter.filterData;
      return EventCollectService.logCustomAction('Filter_Applied', {
        ...filter.commonAttributes,
        Filter_Applied: proteinTypes.length > 0 ? 'Cook Time, Protein' : 'Cook Time',
        Filter_Value: [`${cookTime} min`, ...proteinTypes],
      });
    },
  );

  static readonly jumpLinkClicked = harmless(
    'jumpLinkClicked',
    (jump: { filterType: string; categoryName: string; commonAttributes: MenuAttributes }) =>
      EventCollectService.logCustomAction('Category_Jump_Link_Clicked', {
        ...jump.commonAttributes,
        Filter_Type: jump.filterType,
        Category_Name: jump.categoryName,
      }),
  );

  static readonly categoryEndViewed = harmless('categoryEndViewed', (attributes: MenuAttributes) =>
    EventCollectService.logCustomAction('Category_End_Viewed', attributes),
  );

  /**
   * Both sources come after the spread, so they replace those with which the menu was opened.
   */
  static readonly dietaryTagViewed = harmless(
    'dietaryTagViewed',
    ({ commonAttributes }: { commonAttributes: MenuAttributes }) =>
      EventCollectService.logCustomAction('Dietary_Tag_Dictionary_Viewed', {
        ...commonAttributes,
        Page_Source: 'YK Tab',
        Click_Source: 'YK Tab',
      }),
  );
}
