/*
 * Draws the horizontal strip of delivery weeks and, above it, a banner for a failed payment
 * capture. A tap on a week dispatches its cycle id to the store; the new id comes back as a prop,
 * marks that week active and scrolls it towards the middle. The strip holds no selection of its
 * own, so it also follows changes made elsewhere.
 */
import { useEffect, useRef } from 'react';
import { Pressable, ScrollView, StyleSheet } from 'react-native';
import { Text } from '@/component';
import { dispatch } from '@/framework';
import { Navigation } from '@/service/Navigation';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';
import { PaymentListPageSource } from '@/shared/vocabulary';
import { YKSSRDPActions } from '../../../common/actions';
import { CaptureFailedBanner } from '../../../common/component/warnings';
import { getCalendarDay, getCycleTimeText, getLocalDeliverDateMonthText } from '../../../common/dates';
import type { YKPeriodListRecord, YKPeriodRecord } from '../../../common/type';

interface PeriodsHeaderProps {
  activeCycleId: string | null;
  listPeriod: YKPeriodListRecord;
  periodDetail: YKPeriodRecord | null;
}

/**
 * The picker reports its choice through the callback, which hands it on as an action; the payment
 * itself is not made here.
 */
const choosePayment = () =>
  Navigation.switch('PaymentList', {
    source: PaymentListPageSource.YK_CHECKOUT,
    callback: (creditCardId, paymentMethod) =>
      dispatch(YKSSRDPActions.updatePayment({ creditCardId, paymentMethod })),
  });

/**
 * Unscaled design units, shared by the styles and the scroll offset below. A button size or gap
 * changed in just one of the two places would centre the wrong spot.
 */
const SIDE_SPACE = 24;
const BUTTON_SIZE = 58;
const GAP = 8;

function PeriodButton({ item, active }: { item: YKPeriodRecord; active: boolean }) {
  // Renamed so that it fits the action's payload by shorthand; it is this button's own week, not
  // necessarily the one selected now.
  const { cycle_id: activeCycleId, delivery_date, cross_out } = item;
  // A crossed-out week is struck through in either case, but fades only while it is not selected,
  // so the active one stays readable.
  const fade = cross_out && !active && styles.faded;
  return (
    <Pressable
      role="tab"
      aria-label={getCycleTimeText(delivery_date)}
      aria-selected={active}
      disabled={active}
      style={[styles.button, active && styles.active]}
      onPress={() => dispatch(YKSSRDPActions.setActiveCycle({ activeCycleId, sendViewedEvent: true }))}
    >
      <Text style={[FontStyle.EyebrowXSmallAlt, fade]}>
        {getLocalDeliverDateMonthText(delivery_date, { isSimple: true })?.toUpperCase()}
      </Text>
      <Text style={[FontStyle.ParagraphMediumMed, cross_out && styles.struck, fade]}>
        {getCalendarDay(delivery_date)?.getDate()}
      </Text>
    </Pressable>
  );
}

export function PeriodsHeader({ activeCycleId, listPeriod, periodDetail }: PeriodsHeaderProps) {
  // The banner needs both a failed capture and an order still pending payment; without a loaded
  // week or an order it stays away.
  const order = periodDetail?.converted_order;
  const row = useRef<ScrollView>(null);
  // Gives -1 when no listed week matches, for instance while the active id is null.
  const index = listPeriod.subscription_periods.findIndex((week) => week.cycle_id === activeCycleId);

  // The week may have been chosen elsewhere, from the list in the header.
  useEffect(() => {
    // Middle of the button: side space, the buttons and gaps before it, then half a button. Index
    // 4 gives 24 + 4 * 66 + 29 = 317; index -1 gives -13.
    const centre = SIDE_SPACE + index * (BUTTON_SIZE + GAP) + BUTTON_SIZE / 2;
    // Taking off half the width puts that middle at the centre of the view. At scale 1 and width
    // 390, 317 becomes 122; index 0 would be negative and is held at 0.
    row.current?.scrollTo({ x: Math.max(0, scale(centre) - CommonStyles.width / 2) });
  }, [index]);

  return (
    <>
      {order?.capture_failed && order.order_status === 'PENDING_PAYMENT' && (
        <CaptureFailedBanner style={styles.warning} onPress={choosePayment} />
      )}
      <ScrollView
        ref={row}
        horizontal
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.row}
      >
        {listPeriod.subscription_periods.map((week) => (
          <PeriodButton key={week.cycle_id} item={week} active={week.cycle_id === activeCycleId} />
        ))}
      </ScrollView>
    </>
  );
}

/**
 * A few weeks that fit the screen are spread by flexGrow and space-between, so their real gaps
 * exceed GAP. The computed offset is then off, but there is nothing to scroll. The radius of 29 is
 * half the button size, which makes a circle.
 */
const styles = StyleSheet.create({
  warning: { marginBottom: scale(16) },
  row: {
    flexGrow: 1,
    justifyContent: 'space-between',
    gap: scale(GAP),
    paddingHorizontal: scale(SIDE_SPACE),
  },
  button: {
    width: scale(BUTTON_SIZE),
    aspectRatio: 1,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: scale(29),
    borderColor: Color.Border.Default,
    backgroundColor: Color.Surface.Default,
  },
  active: { borderWidth: 2, borderColor: Color.Surface.YKBlueLine, backgroundColor: Color.Surface.Blue95 },
  struck: { textDecorationLine: 'line-through' },
  faded: { opacity: 0.4 },
});
