/*
 * Shows the weekly meal kits and prepared trays of a subscription, lets the customer edit them in
 * sheets, and prices the result. The record belongs to the parent: a sheet hands its edit to
 * setMenuPreferences, the new record comes back as a prop, and an effect then asks for a fresh
 * price preview. That preview is the one piece of state kept here, and it governs the totals and
 * the warning about the order minimum. The smaller components above just draw what they are given.
 */
import { type ComponentType, useEffect, useEffectEvent, useState } from 'react';
import { Image, ScrollView, StyleSheet, View } from 'react-native';
import { Button, Collapse, OrderAmountContext, Text, YKOrderAmount } from '@/component';
import { TotalItem } from '@/component/OrderAmount/TotalItem';
import { dispatch } from '@/framework';
import { Resources } from '@/resources';
import { Navigation } from '@/service/Navigation';
import { Color } from '@/shared/Color';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';
import { BrandCategoryType } from '@/shared/vocabulary';
import { YKLandingPageActions } from '../../../common/actions';
import { SavingsBand } from '../../../common/component/SavingsBand';
import { pageStyles } from '../../component/pageStyles';
import type { YKMenuPreferencesRecord, YKPreferencesConfirmRecord } from '../../type';
import {
  getKitName,
  getServingCount,
  reachesMinimum,
  renderServingsCopy,
  toPreviewRequest,
  YKLandingPageUtils,
} from '../servings';
import { CountBadge } from './CountBadge';
import { type CountSheetProps, MealKitsSetting, PreparedAndReadySetting } from './countSheets';

interface MenuPreferencesProps {
  menuPreferences: YKMenuPreferencesRecord;
  /**
   * Must be given a new record, not the old one changed in place, or the prices won't be loaded
   * again.
   */
  setMenuPreferences: (edited: YKMenuPreferencesRecord) => void;
  subscription_discount: number;
  subscriptionId: string;
  /** The space under the prices, in design units. */
  pageButtonSpace: number;
}

/**
 * Each section gets the whole record, since its prices sit beside the customizations and not
 * inside them.
 */
interface SectionProps {
  preferences: YKMenuPreferencesRecord;
  onEdit: () => void;
}

/**
 * A count of 0 shows "None" without badge or unit, and a row without onEdit has no button.
 */
const CountRow = (props: { name: string; count: number; unit: string; onEdit?: () => void }) => (
  <View style={[pageStyles.row, styles.countRow]}>
    <View style={styles.counted}>
      <Text style={FontStyle.ParagraphMediumMed}>{props.name}</Text>
      <View style={styles.count}>
        {props.count > 0 && <CountBadge count={props.count} />}
        <Text style={FontStyle.ParagraphSmall}>{props.count > 0 ? props.unit : 'None'}</Text>
      </View>
    </View>
    {props.onEdit && (
      <Button type="outlined" size="small" style={styles.edit} onPress={props.onEdit}>
        Edit
      </Button>
    )}
  </View>
);

/**
 * Draws nothing for 0 servings, where a price per serving would have no meaning. The comparison
 * yields false, which React skips; a bare 0 would be rendered as text and fail outside a Text.
 */
const ServingsLine = (props: { servings: number; price: string; discountedPrice: string }) =>
  props.servings > 0 && (
    <View style={styles.servings}>
      <Text style={FontStyle.ParagraphXSmall}>{renderServingsCopy(props.servings)}</Text>
      <Text style={FontStyle.ParagraphXSmall}>
        <Text style={[FontStyle.ParagraphXSmall, pageStyles.struck]}>{props.price}</Text>
        {'\u00a0'}
        <Text style={FontStyle.ParagraphXSmallMed}>{props.discountedPrice}</Text>
        /serving
      </Text>
    </View>
  );

/**
 * The kits are edited together in one sheet, so the first row alone carries the button. The index
 * can serve as key because the rows hold no state of their own.
 */
const MealKits = ({ preferences, onEdit }: SectionProps) => (
  <View style={styles.section}>
    <Image source={Resources.imgs.yk.mealKitsHeader} style={styles.image} />
    {preferences.meal_kits_customizations.map((kit, index) => (
      <CountRow
        key={index}
        name={getKitName(kit)}
        count={kit.recipe_per_week}
        unit="Recipes per week"
        onEdit={index === 0 ? onEdit : undefined}
      />
    ))}
    <ServingsLine
      servings={getServingCount(preferences).mealKit}
      price={preferences.formatted_meal_kit_price_per_serving}
      discountedPrice={preferences.formatted_discount_meal_kit_price_per_serving}
    />
  </View>
);

function PreparedAndReady({ preferences, onEdit }: SectionProps) {
  // The same number is shown as trays in the row and as servings in the price line, so 6 gives "6"
  // beside "Trays per week" and a line for 6 servings.
  const trays = getServingCount(preferences).prepareAndReady;
  return (
    <View style={styles.section}>
      <Image source={Resources.imgs.yk.preparedHeader} style={styles.image} />
      <CountRow name="Prepared & Ready" count={trays} unit="Trays per week" onEdit={onEdit} />
      <ServingsLine
        servings={trays}
        price={preferences.formatted_prepared_price_per_serving}
        discountedPrice={preferences.formatted_discount_prepared_price_per_serving}
      />
    </View>
  );
}

/**
 * Kept outside the component so that its identity stays the same between renders; an object made
 * inline would make every consumer of the context render again.
 */
const amountContext = {
  isYK: true,
  formatBrandCategory: BrandCategoryType.YARROWBY,
  sendSmallOrderEvent: false,
};

/**
 * Totals and savings come from the preview, while the discount percentage comes from the
 * subscription through the parent.
 */
const AmountView = ({ preview, discount }: { preview: YKPreferencesConfirmRecord; discount: number }) => (
  <OrderAmountContext value={amountContext}>
    <Collapse
      label={<Text style={pageStyles.eyebrow}>ORDER TOTAL</Text>}
      style={styles.amounts}
      labelStyle={styles.amountsLabel}
    >
      <View style={styles.amountRows}>
        <YKOrderAmount
          priceSummary={YKLandingPageUtils.getPriceSummary(preview)}
          cart_program="SUBSCRIBE_AND_SAVE"
          small_order_delivery_fee_configuration={preview.small_order_delivery_fee_configuration}
        />
        <TotalItem value={preview.formatted_total} />
      </View>
    </Collapse>
    <SavingsBand saved={preview.formatted_saved} discount={discount} />
  </OrderAmountContext>
);

/** Edits how much food a week brings, and shows what that costs. */
export function MenuPreferences({
  menuPreferences,
  subscription_discount,
  subscriptionId,
  ...props
}: MenuPreferencesProps) {
  // Undefined until the first request succeeds, which keeps both the totals and the minimum
  // warning hidden. After an edit the former preview stays on screen until the next one arrives.
  const [preview, setPreview] = useState<YKPreferencesConfirmRecord>();
  // As an effect event it reads the current subscriptionId without making it a dependency. A
  // change of the id alone therefore loads no new preview; a new preferences record does.
  const loadPreview = useEffectEvent((preferences: YKMenuPreferencesRecord) => {
    const request = toPreviewRequest(preferences);
    dispatch(YKLandingPageActions.preferencesConfirm({ subscriptionId, request, onSuccess: setPreview }));
  });
  // Every "Save" in a sheet makes a new record.
  useEffect(() => loadPreview(menuPreferences), [menuPreferences]);

  // Returns the press handler for a given sheet. The sheet receives the record of the latest
  // render, so a second edit starts from the result of the first.
  const edit = (sheet: ComponentType<CountSheetProps>) => () =>
    Navigation.modal(sheet, { menuPreferences, setMenuPreferences: props.setMenuPreferences });

  // A section appears only if its customization exists in the record, so a plan without trays has
  // no way to add them here. The warning stands outside the scroll view and stays visible while
  // the rows move. It is judged on the edited record, not on the preview, so it goes away as soon
  // as the minimum is reached, before new prices arrive.
  return (
    <>
      <ScrollView
        showsVerticalScrollIndicator={false}
        contentContainerStyle={{ paddingBottom: scale(props.pageButtonSpace) }}
      >
        <View style={styles.head}>
          <Text role="heading" style={pageStyles.title}>
            Edit your weekly preferences
          </Text>
          <Text style={pageStyles.intro}>
            {'We start your cart with personalized items, but you’ll always get '}
            <Text style={FontStyle.ParagraphSmallMed}>{`${subscription_discount}% off`}</Text>
            {' our entire assortment. Add or remove anything in your order.'}
          </Text>
        </View>
        {menuPreferences.meal_kits_customizations && (
          <MealKits preferences={menuPreferences} onEdit={edit(MealKitsSetting)} />
        )}
        {menuPreferences.prepare_and_ready_customization && (
          <PreparedAndReady preferences={menuPreferences} onEdit={edit(PreparedAndReadySetting)} />
        )}
        {preview && <AmountView preview={preview} discount={subscription_discount} />}
      </ScrollView>
      {preview && !reachesMinimum(menuPreferences) && (
        <Text role="alert" style={styles.warning}>
          {`Add at least ${renderServingsCopy(menuPreferences.min_total_servings)} of Meal Kits or Prepared & Ready to meet our order minimum.`}
        </Text>
      )}
    </>
  );
}

/**
 * Sections pad their rows and not themselves, which lets the header images span the full width.
 */
const styles = StyleSheet.create({
  head: { paddingTop: scale(24), paddingHorizontal: scale(24), paddingBottom: scale(8) },
  section: { paddingBottom: scale(30), gap: scale(16) },
  image: { width: '100%', height: scale(90) },
  countRow: { alignItems: 'flex-start', paddingHorizontal: scale(24) },
  counted: { flex: 1, gap: scale(4) },
  count: { flexDirection: 'row', alignItems: 'center', gap: scale(8) },
  edit: { width: scale(72) },
  servings: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    marginHorizontal: scale(24),
    paddingTop: scale(12),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: Color.Border.Default,
  },
  amounts: { borderTopWidth: StyleSheet.hairlineWidth, borderColor: Color.Border.Default },
  amountsLabel: { paddingHorizontal: scale(24), paddingVertical: scale(20) },
  amountRows: { paddingHorizontal: scale(24), paddingBottom: scale(20) },
  warning: {
    ...FontStyle.ParagraphXSmall,
    paddingHorizontal: scale(24),
    paddingVertical: scale(12),
    textAlign: 'center',
    backgroundColor: Color.Surface.Critical,
  },
});
