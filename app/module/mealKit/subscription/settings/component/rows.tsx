/*
 * Renders the rows of a plan's settings, each a pressable line with a title, the present value and
 * a chevron. The rows share one layout component and take the plan as a prop. A press opens an
 * editing page with the values it starts from or, for the payment, dispatches an action. The rows
 * keep no state, so a changed value appears once the caller passes a changed plan.
 */
import type { ReactNode } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { Chevron16, Text } from '@/component';
import { dispatch } from '@/framework';
import { Navigation } from '@/service/Navigation';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';
import { AddressEditType, AddressSource } from '@/shared/vocabulary';
import { YKLandingPageActions } from '../../../common/actions';
import { toEditableAddress } from '../../address';
import { pageStyles } from '../../component/pageStyles';
import { CountBadge } from '../../preferences/component/CountBadge';
import { getProteinSummary } from '../../preferences/proteins';
import { getKitName, getKitServings, renderServingsCopy } from '../../preferences/servings';
import type { YKMenuPreferencesRecord, YKSubscriptionRecord } from '../../type';
import { PreferencesSource, YKLandingPageEvent } from '../../YKLandingPageEvent';
import { weekdayTexts } from '../weekdays';

export interface PlanProps {
  plan: YKSubscriptionRecord;
}

/**
 * React Native allows bare strings only inside a `Text`, so a string child is wrapped here and
 * other children are rendered as they are. An empty string is wrapped too.
 */
const PreferencesItem = (props: { title: string; onClick: () => void; children: ReactNode }) => (
  <TouchableOpacity
    accessibilityRole="button"
    activeOpacity={0.7}
    style={[pageStyles.row, pageStyles.rule, styles.item]}
    onPress={props.onClick}
  >
    <View style={styles.texts}>
      <Text style={pageStyles.eyebrow}>{props.title}</Text>
      {typeof props.children === 'string' ? (
        <Text style={FontStyle.ParagraphSmall}>{props.children}</Text>
      ) : (
        props.children
      )}
    </View>
    <Chevron16 direction="right" />
  </TouchableOpacity>
);

/**
 * Lists the kits first and the trays last, without the lines whose count is 0. A kit with 3
 * recipes and no trays gives one line; with 4 trays there are two. A missing menu gives an empty
 * list.
 */
function getMenuLines(menu: YKMenuPreferencesRecord | undefined) {
  const trays = menu?.prepare_and_ready_customization?.tray_per_week ?? 0;
  const kits = (menu?.meal_kits_customizations ?? []).map((kit) => ({
    name: getKitName(kit),
    count: kit.recipe_per_week,
    servings: getKitServings(kit),
  }));
  // A tray counts as one serving, so both numbers are the same.
  return [...kits, { name: 'Prepared & Ready', count: trays, servings: trays }].filter(
    ({ count }) => count > 0,
  );
}

export function MenuPreferencesRow({ plan, discount }: PlanProps & { discount: number }) {
  const { menu_preferences, subscription_id } = plan;
  const edit = () => {
    // The editing page needs the preferences to start from; without them a press neither navigates
    // nor logs.
    if (!menu_preferences) return;
    Navigation.switch('YKLandingPageUpdateMenuPreferences', {
      menu_preferences,
      subscription_discount: discount,
      subscriptionId: subscription_id,
    });
    YKLandingPageEvent.logMenuPreferencesViewed(plan, PreferencesSource.MENU_LINK);
  };
  return (
    <PreferencesItem title="Menu Preferences" onClick={edit}>
      {getMenuLines(menu_preferences).map(({ name, count, servings }, index) => (
        <View key={index} style={pageStyles.row}>
          <CountBadge count={count} />
          <View>
            <Text style={FontStyle.ParagraphSmall}>{name}</Text>
            <Text style={pageStyles.note}>{renderServingsCopy(servings, true)}</Text>
          </View>
        </View>
      ))}
    </PreferencesItem>
  );
}

export function ProteinPreferencesRow({ plan }: PlanProps) {
  const { protein_preferences } = plan;
  const edit = () => {
    // The plan may lack these preferences, as null or undefined. The row still shows their summary
    // but can't be pressed to any effect.
    if (!protein_preferences) return;
    Navigation.switch('YKLandingPageUpdateProteinPreferences', { protein_preferences });
    YKLandingPageEvent.logProteinPreferencesViewed(plan, PreferencesSource.PROTEIN_LINK);
  };
  return (
    <PreferencesItem title="Protein Preferences" onClick={edit}>
      {getProteinSummary(protein_preferences)}
    </PreferencesItem>
  );
}

export function DeliveryAddressRow({ plan: { delivery_address: address } }: PlanProps) {
  const edit = () =>
    Navigation.switch('YKSSAddressEdit', {
      source: AddressSource.YK_SS,
      type: AddressEditType.Edit,
      address: toEditableAddress(address),
      changeSelectedAddress: true,
    });
  // Absent or empty parts are dropped before joining, so an address without a unit reads "street,
  // city, state" with no doubled comma.
  const parts = [address?.address_short_name, address?.unit_number_or_company, address?.city, address?.state];
  return (
    <PreferencesItem title="Delivery address" onClick={edit}>
      {parts.filter(Boolean).join(', ')}
    </PreferencesItem>
  );
}

/**
 * The page receives the day's code, such as MONDAY, while the row shows "Mondays".
 */
export const DeliveryDate = ({ plan: { delivery_day_of_week } }: PlanProps) => (
  <PreferencesItem
    title="Delivery day"
    onClick={() => Navigation.switch('YKDeliveryDate', { delivery_day_of_week })}
  >
    {weekdayTexts.get(delivery_day_of_week) ?? ''}
  </PreferencesItem>
);

export function PaymentRow({ plan: { payment_info: payment } }: PlanProps) {
  // A card's text is undefined when the plan has no card; that, like a method not listed here,
  // shows as an empty value.
  const texts = {
    APPLE_PAY: 'Apple Pay',
    GOOGLE_PAY: 'Google Pay',
    CREDIT_CARD: payment?.credit_card?.credit_card_info,
  };
  return (
    <PreferencesItem title="Payment" onClick={() => dispatch(YKLandingPageActions.goToPaymentListPage())}>
      {texts[payment?.payment_method] ?? ''}
    </PreferencesItem>
  );
}

const styles = StyleSheet.create({
  item: { marginHorizontal: scale(24), paddingVertical: scale(20) },
  texts: { flex: 1, gap: scale(8) },
});
