// The checkout's sections about where and when the box arrives.
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { CheckoutMapView, Chevron16, testID, Text } from '@/component';
import { dispatch } from '@/framework';
import { Navigation } from '@/service/Navigation';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { DateUtil } from '@/shared/DateUtil';
import { FontStyle } from '@/shared/FontStyle';
import { guarded } from '@/shared/PreventDoublePress';
import { PromptConfig } from '@/shared/PromptConfig';
import { scale } from '@/shared/scale';
import { YKCheckoutActions } from '../../common/actions';
import { getCalendarDay } from '../../common/dates';
import { sectionStyles } from '../../common/styles';
import { YKCheckoutUtil } from '../../common/YKCheckoutUtil';
import type { YKCheckoutRecord } from '../../order/type';
import { editAddress, openAddressList } from '../navigation';
import { STANDARD_DELIVERY } from '../type';
import { DeliveryTimeHopUp } from './DeliveryTimeHopUp';

const { formatDeliveryDate, formatDeliveryTimeSlot, formatStandardDeliveryTime, isSubscribeOrder } =
  YKCheckoutUtil;

interface SectionProps {
  data: YKCheckoutRecord;
}

/**
 * The map and the chevron lead to the list of addresses, while the text dispatches the edit
 * action. Without an address the map is left out and the text invites the customer to add one.
 * Empty parts are dropped before the join, so an address without a unit reads `Name, City, State`
 * with no doubled comma.
 */
export const Address = ({ data: { address } }: SectionProps) => (
  <>
    {address && (
      <CheckoutMapView
        currentCoordinate={{ latitude: address.latitude, longitude: address.longitude }}
        style={styles.map}
        onPress={openAddressList}
      />
    )}
    <View style={[sectionStyles.section, sectionStyles.row]}>
      <Pressable
        {...testID('edit_address_on_checkout_page')}
        role="button"
        style={styles.texts}
        onPress={editAddress}
      >
        {address ? (
          <Text style={FontStyle.ParagraphSmallMed}>
            {[address.address_short_name, address.unit_number_or_company, address.city, address.state]
              .filter(Boolean)
              .join(', ')}
          </Text>
        ) : (
          <>
            <Text style={sectionStyles.eyebrow}>DELIVERY DETAILS</Text>
            <Text style={styles.link}>Add an address</Text>
          </>
        )}
        {!!address?.delivery_instructions && (
          <View>
            <Text style={FontStyle.ParagraphXSmallMed}>Delivery instructions</Text>
            <Text {...testID('spot_instructions_on_checkout_page')} style={sectionStyles.note}>
              {address.delivery_instructions}
            </Text>
          </View>
        )}
      </Pressable>
      <Pressable
        accessibilityLabel="Choose another address"
        {...testID('add_address_on_checkout_page')}
        role="button"
        hitSlop={CommonStyles.hitSlop20}
        onPress={openAddressList}
      >
        <Chevron16 />
      </Pressable>
    </View>
    <View style={sectionStyles.divider} />
  </>
);

/**
 * A subscriber is told the weekday on which the box returns. A one-off order is told its arrival
 * time, but only when there are no time slots, as `ChooseDeliveryTime` shows that time otherwise.
 * A standard time of "20:00" without slots gives `Your order will arrive by 8pm`. The caller has
 * to make sure that there is a delivery date, because the weekday is worked out from it.
 */
function dateNoteOf(data: YKCheckoutRecord): string {
  if (isSubscribeOrder(data.cart_program)) {
    const weekday = DateUtil.getWeekday(getCalendarDay(data.delivery_date));
    return `Your order will come every ${weekday}. You can change your delivery date anytime.`;
  }
  // This is `false` when there are slots to choose from and an empty string when no standard time
  // is known. Both end in an empty note.
  const time =
    !data.has_available_delivery_time_slot && formatStandardDeliveryTime(data.standard_delivery_time);
  return time ? `Your order will arrive by ${time}` : '';
}

/**
 * Without a date the row is disabled, loses its chevron and says that no dates are available, so
 * the date list opens from here only with a current date to start from.
 */
export function ChooseDeliveryDate({ data }: SectionProps) {
  const date = data.delivery_date;
  // The `&&` keeps `dateNoteOf` from running without a date, and the falsy value it then passes on
  // hides the note.
  const note = date && dateNoteOf(data);
  return (
    <>
      <Pressable
        role="button"
        disabled={!date}
        style={[sectionStyles.section, sectionStyles.row]}
        onPress={() => Navigation.switch('DeliveryDateList', { defaultDate: date })}
      >
        <View style={styles.texts}>
          <Text style={sectionStyles.eyebrow}>CHOOSE A DELIVERY DATE</Text>
          <Text style={date ? FontStyle.ParagraphSmallMed : styles.noDate}>
            {date ? formatDeliveryDate(date) : 'No dates available'}
          </Text>
          {!!note && <Text style={sectionStyles.note}>{note}</Text>}
        </View>
        {!!date && <Chevron16 />}
      </Pressable>
      <View style={sectionStyles.divider} />
    </>
  );
}

const TimeLine = ({ name, time }: { name: string; time: string }) => (
  <View style={sectionStyles.row}>
    <Text style={[FontStyle.ParagraphSmallMed, sectionStyles.fill]}>{name}</Text>
    <Text style={sectionStyles.note}>{time}</Text>
  </View>
);

/**
 * Two radio options whose marks follow the record alone: a slot means scheduled, none means
 * standard. Pressing Standard dispatches the update at once, while pressing Schedule only opens
 * the list of slots, so the mark does not move until the record has changed.
 */
export function ChooseDeliveryTime({ data }: SectionProps) {
  const slot = data.delivery_time_slot;
  // Stays on offer after the customer has returned to standard delivery.
  const [lastSlot, setLastSlot] = useState(slot);
  // React allows a component to set its own state during render in order to follow a changed
  // value. The comparison ends the loop, as the next render finds both equal; an equal slot that
  // arrives as a new object costs just one more render. A null slot is skipped, so after a switch
  // from a slot back to standard `lastSlot` still holds that slot.
  if (slot && slot !== lastSlot) setLastSlot(slot);
  // This return has to stay below `useState`, because React expects the same hooks on each render,
  // also when the slots disappear between two of them.
  if (!data.has_available_delivery_time_slot) return null;
  // An empty string when the record has no standard time. The `&&` further down then passes it on,
  // so the row shows no `Arrives by` with nothing behind it.
  const standardTime = formatStandardDeliveryTime(data.standard_delivery_time);
  // Hands over the slot chosen last, even while standard delivery is selected, and null if this
  // component has not seen one yet.
  const openSlots = () => Navigation.modalV2(DeliveryTimeHopUp, { defaultTimeSlotId: lastSlot?.id ?? null });

  // The `true` given to `formatDeliveryTimeSlot` forces the minutes, so a slot from 10:00 to 12:30
  // reads `10:00-12:30pm` and not `10-12:30pm`. Before a slot has been seen, the row asks the
  // customer to select one.
  return (
    <>
      <View style={sectionStyles.section}>
        <Text style={sectionStyles.eyebrow}>CHOOSE A DELIVERY TIME</Text>
        <Pressable
          role="radio"
          aria-checked={!slot}
          style={[sectionStyles.option, !slot && sectionStyles.selected]}
          onPress={guarded(() => dispatch(YKCheckoutActions.updateTimeSlot(STANDARD_DELIVERY)))}
        >
          <TimeLine name="Standard" time={standardTime && `Arrives by ${standardTime}`} />
        </Pressable>
        <Pressable
          role="radio"
          aria-checked={!!slot}
          style={[sectionStyles.option, styles.underPill, slot && sectionStyles.selected]}
          onPress={guarded(openSlots)}
        >
          <TimeLine
            name="Schedule"
            time={lastSlot ? formatDeliveryTimeSlot(lastSlot, true) : PromptConfig.SELECT_A_TIME_SLOT}
          />
          {isSubscribeOrder(data.cart_program) && (
            <Text style={sectionStyles.note}>
              Select a time slot each week or we’ll default to standard delivery.
            </Text>
          )}
          <View style={styles.pill}>
            <Text style={styles.pillText}>RECOMMENDED</Text>
          </View>
        </Pressable>
      </View>
      <View style={sectionStyles.divider} />
    </>
  );
}

/**
 * The pill straddles the upper edge of its option: it is 20 high and starts 10 above, so half of
 * it lies outside. Its radius is half its height, which makes the ends round. Change these three
 * values together.
 */
const styles = StyleSheet.create({
  map: { alignSelf: 'center', marginTop: scale(8), borderRadius: scale(4) },
  texts: { flex: 1, gap: scale(8) },
  link: { ...FontStyle.ParagraphSmallMed, color: Color.Text.Interactive },
  noDate: { ...FontStyle.ParagraphSmall, color: Color.Text.Subdued },
  underPill: { marginTop: scale(4) },
  pill: {
    position: 'absolute',
    top: scale(-10),
    right: scale(12),
    height: scale(20),
    justifyContent: 'center',
    paddingHorizontal: scale(8),
    borderRadius: scale(10),
    backgroundColor: Color.Interactive.Default,
  },
  pillText: { ...FontStyle.EyebrowXSmallAlt, color: Color.Text.OnInteractive },
});
