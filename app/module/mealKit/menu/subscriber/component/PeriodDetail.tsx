import { Fragment } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { Button, Text } from '@/component';
import { dispatch } from '@/framework';
import { OrderStatusSource } from '@/module/order';
import { Resources } from '@/resources';
import calendar from '@/resources/imgs/yk_rdp_calendar.png';
import { Navigation } from '@/service/Navigation';
import { TabsType } from '@/service/navigation/TabsType';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import type { Maybe } from '@/shared/format/Maybe';
import { guarded } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import { YKSSRDPActions } from '../../../common/actions';
import { formatShortDeliveryDate, getCutoffText } from '../../../common/dates';
import { getMinimumOrderAmountDifference } from '../../../common/periods';
import { cardStyles } from '../../../common/rowStyles';
import type { YKPeriodRecord } from '../../../common/type';
import { UpdateYourPreferences } from '../../../subscription/preferences/component/UpdateYourPreferences';
import { describeClosedWeek } from '../closedWeek';
import { PeriodItem } from './PeriodItem';

interface PeriodDetailProps {
  periodDetail: YKPeriodRecord;
  orderMinimumAmount: Maybe<number>;
  needConfigPreference: boolean;
  /** The week has an unsaved edit. */
  isUpdated: boolean;
}

const EXITS = {
  restaurants: {
    text: 'Browse restaurants',
    open: () => Navigation.switchToHomepage({ routeName: TabsType.RLP }),
  },
  support: { text: 'Contact Customer Support', open: () => Navigation.switch('Support') },
};

function Deadline({ periodDetail: week, orderMinimumAmount: minimum }: PeriodDetailProps) {
  const cutoff = getCutoffText(week.cutoff_time);
  if (week.status === 'SKIPPED') return <Text style={styles.subtitle}>{`Unskip by ${cutoff}`}</Text>;
  const missing =
    getMinimumOrderAmountDifference(week.period_items, minimum) ??
    week.formatted_minimum_order_amount_difference;
  if (missing && minimum) {
    return (
      <Text style={styles.subtitle}>
        Add <Text style={FontStyle.ParagraphXSmallMed}>{`$${missing}`}</Text>
        {` to reach the $${minimum} order minimum.\nEdit by ${cutoff}`}
      </Text>
    );
  }
  const origin = week.status === 'CONFIRMED' ? '' : 'We’ve selected items based on your preferences.\n';
  return <Text style={styles.subtitle}>{`${origin}Edit by ${cutoff}`}</Text>;
}

/** Guarded, since a double tap would also press the button that takes the first one's place. */
function Buttons({ periodDetail: week, isUpdated }: PeriodDetailProps) {
  const manageOrder = () => dispatch(YKSSRDPActions.openEditor());
  if (week.period_items.length > 0) {
    const clear = () =>
      dispatch(YKSSRDPActions.clearSelections({ cycleId: week.cycle_id, removeItemIds: null }));
    return (
      <>
        <Button type="outlined" size="small" style={styles.button} onPress={guarded(clear)}>
          Clear selections
        </Button>
        <Button type="primary" size="small" style={styles.button} onPress={guarded(manageOrder)}>
          {isUpdated ? 'Confirm updates' : 'Manage order'}
        </Button>
      </>
    );
  }
  const isSkipped = week.status === 'SKIPPED';
  const resume = () => dispatch(YKSSRDPActions.continueSubscribePeriod());
  return (
    <Button type="primary" style={styles.button} onPress={guarded(isSkipped ? resume : manageOrder)}>
      {isSkipped ? 'Order for this week' : 'Manage order'}
    </Button>
  );
}

/** A week that can still be edited. */
export function PeriodDetail(props: PeriodDetailProps) {
  const { periodDetail: week, needConfigPreference } = props;
  const isSkipped = week.status === 'SKIPPED';
  return (
    <View>
      <View style={styles.heading}>
        <Text role="heading" style={styles.title}>
          {isSkipped ? 'Skipped this week' : `Your order for ${formatShortDeliveryDate(week.delivery_date)}`}
        </Text>
        <Deadline {...props} />
      </View>
      {needConfigPreference && !isSkipped && <UpdateYourPreferences />}
      {week.period_items.map((line, index) => (
        <Fragment key={line.id}>
          {index > 0 && <View style={cardStyles.divider} />}
          <PeriodItem periodItem={line} week={week} postCutOffTime={false} />
        </Fragment>
      ))}
      {week.period_items.length === 0 && !isSkipped && (
        <Image source={Resources.imgs.yk.updatePreferencesImage} style={styles.emptyBox} />
      )}
      <View style={styles.buttons}>
        <Buttons {...props} />
      </View>
    </View>
  );
}

/** A week that was skipped, was canceled or has become an order. */
export function PostCutOffPeriodDetail({ periodDetail: week }: { periodDetail: YKPeriodRecord }) {
  const { title, subtitle, leadsTo } = describeClosedWeek(week);
  const exit = leadsTo === 'order' ? null : EXITS[leadsTo];
  const order = week.converted_order;
  const openOrder = () => {
    if (!order?.order_id) return;
    Navigation.switch('YKOrderConfirm', {
      orderId: order.order_id,
      source: OrderStatusSource.RLP_TRACK_BANNER,
      checkShowCanceledModal: false,
    });
  };
  return (
    <View>
      {exit && <Image source={calendar} style={styles.calendar} />}
      <View style={styles.heading}>
        {!!title && (
          <Text role="heading" style={styles.title}>
            {title}
          </Text>
        )}
        {!!subtitle && <Text style={styles.subtitle}>{subtitle}</Text>}
      </View>
      {!exit &&
        week.period_items.map((line) => (
          <Fragment key={line.id}>
            <View style={CommonStyles.dividerFromNewDesign} />
            <PeriodItem periodItem={line} week={week} postCutOffTime />
          </Fragment>
        ))}
      {!exit && order?.show_item_rating && <View style={CommonStyles.dividerFromNewDesign} />}
      <View style={styles.buttons}>
        <Button
          type={exit ? 'outlined' : 'primary'}
          textTransform="none"
          style={styles.button}
          onPress={exit?.open ?? openOrder}
        >
          {exit?.text ?? 'View order details'}
        </Button>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  heading: { gap: scale(8), paddingHorizontal: scale(24), paddingTop: scale(24), paddingBottom: scale(16) },
  title: { ...FontStyle.HeadingXSmall, textAlign: 'center' },
  subtitle: { ...FontStyle.ParagraphXSmall, textAlign: 'center' },
  emptyBox: { alignSelf: 'center', width: scale(75), height: scale(81), marginVertical: scale(16) },
  calendar: { alignSelf: 'center', width: scale(65), height: scale(59), marginTop: scale(154) },
  buttons: { flexDirection: 'row', gap: scale(12), margin: scale(24), marginTop: scale(16) },
  button: { flex: 1, width: 'auto' },
});
