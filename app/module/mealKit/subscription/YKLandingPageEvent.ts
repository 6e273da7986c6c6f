/*
 * Builds the analytics events of the subscription pages: a page view, changed details, menu and
 * protein preferences, and the reasons given for a cancel or skip. Each logger is wrapped in
 * harmless under its own name, turns the records it is given into flat attributes, and passes them
 * to log, which adds the brand. Kitchen, week and protein attributes come from shared helpers.
 * Apart from the page view, which also reads the root state, the events depend on their arguments
 * alone.
 */
import { EventCollectService } from '@/analytics/EventCollectService';
import { harmless } from '@/analytics/harmless';
import { getRootState } from '@/framework';
import type { Maybe } from '@/shared/format/Maybe';
import { BrandCategoryType, type ServingsPerRecipeView } from '@/shared/vocabulary';
import type { YKPeriodListRecord } from '../common/type';
import { ChangeType, DetailType, getKitchenAttributes, getWeekAttributes } from './attributes';
import { getPreferenceChoices } from './preferences/proteins';
import type {
  YKMenuPreferencesRequest,
  YKProteinPreferencesRecord,
  YKReasonTexts,
  YKSubscriptionRecord,
} from './type';

/** Where a preference editor was opened. */
export const PreferencesSource = {
  BANNER: { Page_Source: 'YK Tab', Click_Source: 'Update Preferences Banner' },
  MENU_LINK: { Page_Source: 'Account YK', Click_Source: 'Menu Preferences link' },
  PROTEIN_LINK: { Page_Source: 'Account YK', Click_Source: 'Protein Preferences link' },
} as const;
/**
 * The union of the entries above, so a caller passes page and click source together as one pair.
 */
type PreferencesSource = (typeof PreferencesSource)[keyof typeof PreferencesSource];

interface PageView {
  activeSubscription: Maybe<YKSubscriptionRecord>;
  pageSource: Maybe<string>;
  clickSource: Maybe<string>;
}

interface DetailChange {
  activeSubscription: YKSubscriptionRecord;
  originalActiveSubscription: YKSubscriptionRecord;
  detailType: DetailType;
}

/**
 * The last two fields serve to look up the week; all the others are sent under the names they have
 * here.
 */
interface ReasonReview extends YKReasonTexts {
  Review_Type: 'Cancel' | 'Skip';
  HDR_ID: string;
  HDR_Name: string;
  Subscription_ID: string;
  listPeriod?: Maybe<YKPeriodListRecord>;
  activeCycleId?: Maybe<string>;
}

/**
 * The attributes are spread last, so one named Brand_Category would replace the default.
 */
const log = (name: string, attributes: object) =>
  EventCollectService.logCustomAction(name, { Brand_Category: BrandCategoryType.YARROWBY, ...attributes });

/**
 * A missing plan, address or kitchen gives empty texts for both kitchen attributes, not absent
 * keys.
 */
const kitchenOf = (plan: Maybe<YKSubscriptionRecord>) =>
  getKitchenAttributes(plan?.delivery_address?.hdr_info);

/**
 * Counts as 0 when there are no meal kits at all, and also when no kit has this serving size.
 */
const countRecipes = (
  { meal_kits_customizations: kits }: YKMenuPreferencesRequest,
  size: ServingsPerRecipeView,
) => kits?.find(({ servings_per_recipe }) => servings_per_recipe === size)?.recipe_per_week ?? 0;

/**
 * The age becomes the prefix of each key, so old and new counts can be spread into one event
 * without clashing. Three recipes for TWO_PEOPLE and nothing else give, for 'Old',
 * Old_2P_Meals_Number 3, Old_4P_Meals_Number 0 and Old_PnR_Number 0.
 */
const getMealCounts = (age: 'New' | 'Old', preferences: YKMenuPreferencesRequest) => ({
  [`${age}_2P_Meals_Number`]: countRecipes(preferences, 'TWO_PEOPLE'),
  [`${age}_4P_Meals_Number`]: countRecipes(preferences, 'FOUR_PEOPLE'),
  [`${age}_PnR_Number`]: preferences.prepare_and_ready_customization?.tray_per_week ?? 0,
});

export class YKLandingPageEvent {
  static readonly logSubscriptionLandingPageViewed = harmless(
    'logSubscriptionLandingPageViewed',
    ({ activeSubscription: plan, pageSource, clickSource }: PageView) => {
      const { user, ykRdp } = getRootState().app;
      // The comparison with false is deliberate in its effect: a user whose info isn't loaded has
      // undefined here and counts as 'None', not as 'Canceled'.
      const withoutPlan = user.userInfo?.has_active_yk_subscription === false ? 'Canceled' : 'None';
      return log('Subscription_Landing_Page_Viewed', {
        YK_Subscriber_Status: plan ? 'Active' : withoutPlan,
        ...(plan ? kitchenOf(plan) : getKitchenAttributes(ykRdp.ykCycleData?.hdr_info)),
        Page_Source: pageSource,
        Click_Source: clickSource,
      });
    },
  );

  static readonly logSubscriptionDetailChanged = harmless(
    'logSubscriptionDetailChanged',
    ({ activeSubscription: after, originalActiveSubscription: before, detailType }: DetailChange) => {
      // Any detail type other than DAY is reported as an address change, with both day fields left
      // empty.
      const isDay = detailType === DetailType.DAY;
      const kitchen = kitchenOf(after);
      const previousId = kitchenOf(before).HDR_ID;
      // Both kitchens must be known to count as a move. From '12' to '15' gives true and a
      // Previous_HDR_ID of '12'; from '12' to an unknown kitchen gives false and an empty previous
      // id.
      const hasMoved = !!previousId && !!kitchen.HDR_ID && previousId !== kitchen.HDR_ID;
      return log('Subscription_Detail_Changed', {
        Subscription_ID: after.subscription_id,
        Detail_Type: detailType,
        Old_Day: isDay ? before.delivery_day_of_week : '',
        New_Day: isDay ? after.delivery_day_of_week : '',
        Day_Change_Type: isDay ? ChangeType.SUBSCRIPTION : '',
        Address_Change_Type: isDay ? '' : ChangeType.SUBSCRIPTION,
        ...kitchen,
        Cycle_ID: '',
        Cycle_Date: '',
        Changed_HDR: hasMoved,
        Previous_HDR_ID: hasMoved ? previousId : '',
      });
    },
  );

  static readonly logMenuPreferencesViewed = harmless(
    'logMenuPreferencesViewed',
    (plan: YKSubscriptionRecord, source: PreferencesSource) =>
      log('Menu_Preferences_Viewed', { Product_Line: 'Meal Kit, PnR', ...kitchenOf(plan), ...source }),
  );

  /**
   * The old counts are read from active_subscription, so it must still hold the preferences from
   * before the save.
   */
  static readonly logMenuPreferencesSaved = harmless(
    'logMenuPreferencesSaved',
    (change: { active_subscription: YKSubscriptionRecord; newMenuPreferences: YKMenuPreferencesRequest }) =>
      log('Menu_Preferences_Saved', {
        ...kitchenOf(change.active_subscription),
        ...getMealCounts('Old', change.active_subscription.menu_preferences),
        ...getMealCounts('New', change.newMenuPreferences),
      }),
  );

  static readonly logProteinPreferencesViewed = harmless(
    'logProteinPreferencesViewed',
    (plan: YKSubscriptionRecord, source: PreferencesSource) =>
      log('Protein_Preferences_Viewed', {
        ...kitchenOf(plan),
        ...source,
        Subscription_ID: plan.subscription_id ?? '',
        Old_Preference_Choices: getPreferenceChoices(plan.protein_preferences),
      }),
  );

  static readonly logProteinPreferencesSaved = harmless(
    'logProteinPreferencesSaved',
    (change: {
      active_subscription: YKSubscriptionRecord;
      newProteinPreferences: Maybe<YKProteinPreferencesRecord>;
    }) => {
      // Reads the kitchen straight from the address, so an unknown one leaves its attributes
      // undefined here. As with the menu event, the subscription must be the one from before the
      // save.
      const { delivery_address, protein_preferences, subscription_id } = change.active_subscription;
      return log('Protein_Preferences_Saved', {
        HDR_ID: delivery_address.hdr_info?.hdr_id,
        HDR_Name: delivery_address.hdr_info?.hdr_name,
        Subscription_ID: subscription_id,
        Old_Preference_Choices: getPreferenceChoices(protein_preferences),
        New_Preference_Choices: getPreferenceChoices(change.newProteinPreferences),
      });
    },
  );

  /**
   * Takes the week list and cycle id out of the review, so that the event carries the attributes
   * of the one week instead of the whole list.
   */
  static readonly logSubscriptionReasonReview = harmless(
    'logSubscriptionReasonReview',
    ({ listPeriod, activeCycleId, ...review }: ReasonReview) =>
      log('Subscription_Reason_Review', { ...review, ...getWeekAttributes(listPeriod, activeCycleId) }),
  );
}
