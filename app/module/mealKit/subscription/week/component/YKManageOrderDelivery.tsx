/*
 * Shows when and where a previewed week is delivered, and starts the changes to both. It holds no
 * state of its own: what is marked or written comes from the preview, and a press just dispatches
 * an action. A choice therefore becomes visible once a new preview is passed in.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Chevron16, Text } from '@/component';
import { dispatch } from '@/framework';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { guarded } from '@/shared/PreventDoublePress';
import { PromptConfig } from '@/shared/PromptConfig';
import { scale } from '@/shared/scale';
import { YKManageOrderActions } from '../../../common/actions';
import { YKCheckoutUtil } from '../../../common/YKCheckoutUtil';
import { YKOrderConfirmUtil } from '../../../common/YKOrderConfirmUtil';
import { pageStyles } from '../../component/pageStyles';
import type { YKPeriodPreviewRecord } from '../../type';

/**
 * Draws the state it is given and keeps none, so `isChosen` has to change from outside after a
 * press. The same flag sets the border and tells screen readers which radio is checked.
 */
const TimeOption = (props: { name: string; isChosen: boolean; onPress: () => void; children: ReactNode }) => (
  <Pressable
    role="radio"
    aria-checked={props.isChosen}
    style={[styles.option, props.isChosen && styles.chosen]}
    onPress={guarded(props.onPress)}
  >
    <Text style={FontStyle.ParagraphSmallMed}>{props.name}</Text>
    {props.children}
  </Pressable>
);

/** 4:00 */
const formatClockTime = (time: string) => YKCheckoutUtil.formatStandardDeliveryTime(time, true, true);

/**
 * The slot alone decides which option is marked: without one it is Standard, with one it is
 * Schedule, so the two can't both be chosen. Pressing Schedule asks for the list of slots and
 * leaves the mark on Standard until the preview has a slot. Until then a prompt stands where the
 * start and end times would be.
 */
const DeliveryTime = ({
  preview: { delivery_time_slot: slot, standard_delivery_time },
}: {
  preview: YKPeriodPreviewRecord;
}) => (
  <View style={[pageStyles.content, pageStyles.rule, styles.times]}>
    <Text style={pageStyles.eyebrow}>Delivery time</Text>
    <TimeOption
      name="Standard"
      isChosen={!slot}
      onPress={() => dispatch(YKManageOrderActions.chooseStandardDeliveryTime())}
    >
      <Text
        style={pageStyles.note}
      >{`Arrives by ${YKCheckoutUtil.formatStandardDeliveryTime(standard_delivery_time)}`}</Text>
    </TimeOption>
    <TimeOption
      name="Schedule"
      isChosen={!!slot}
      onPress={() => dispatch(YKManageOrderActions.getDeliveryTimeSlotList())}
    >
      <Text style={slot ? pageStyles.note : styles.prompt}>
        {slot
          ? `${formatClockTime(slot.start_time)}-${formatClockTime(slot.end_time)}`
          : PromptConfig.SELECT_A_TIME_SLOT}
      </Text>
      <Text style={styles.badge}>Recommended</Text>
    </TimeOption>
  </View>
);

/**
 * The address text and the chevron are siblings, not nested, because they lead to different
 * places: the text edits the current address, the chevron opens the list of addresses. The chevron
 * is small, so `hitSlop` widens the area that takes its press. An address longer than two lines is
 * cut off.
 */
export const YKManageOrderDelivery = ({ preview }: { preview: YKPeriodPreviewRecord }) => (
  <>
    {preview.show_time_slot_section && <DeliveryTime preview={preview} />}
    <View style={[pageStyles.row, pageStyles.content, pageStyles.rule]}>
      <Pressable
        role="button"
        style={styles.address}
        onPress={() => dispatch(YKManageOrderActions.onEditAddress())}
      >
        <Text style={pageStyles.eyebrow}>Delivery address</Text>
        <Text numberOfLines={2} style={FontStyle.ParagraphSmall}>
          {YKOrderConfirmUtil.formatSubscriptionDeliveryAddress(preview.delivery_address)}
        </Text>
      </Pressable>
      <Pressable
        role="button"
        aria-label="Choose another address"
        hitSlop={CommonStyles.hitSlop20}
        onPress={() => dispatch(YKManageOrderActions.onAddressList())}
      >
        <Chevron16 direction="right" />
      </Pressable>
    </View>
  </>
);

/**
 * `chosen` overrides just the border colour and so has to follow `option` in the style array. The
 * badge is positioned absolutely, which keeps it out of the `space-between` of the row, and its
 * negative `top` lifts it over the upper border of the option.
 */
const styles = StyleSheet.create({
  times: { gap: scale(16) },
  option: {
    height: scale(56),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: scale(16),
    borderWidth: 1,
    borderRadius: scale(2),
    borderColor: Color.Border.Default,
  },
  chosen: { borderColor: Color.Border.InteractiveSelected },
  prompt: { ...FontStyle.ParagraphXSmallMed, color: Color.Text.Interactive },
  badge: {
    ...FontStyle.EyebrowXSmallAlt,
    position: 'absolute',
    top: scale(-9),
    right: scale(12),
    paddingHorizontal: scale(6),
    paddingVertical: scale(2),
    textTransform: 'uppercase',
    color: Color.Icon.YKDefault,
    backgroundColor: Color.Surface.Blue95,
  },
  address: { flex: 1, gap: scale(4) },
});
