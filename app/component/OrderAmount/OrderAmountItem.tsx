/*
 * Draws a label on the left and an amount on the right, and derives the rest from the label: the
 * test IDs, the green of a reduction and the "None" of a fee that isn't taken. What the rows of
 * one summary share, such as the ID suffix and `isMKP`, comes from OrderAmountContext.
 */
import { use, type ReactNode } from 'react';
import {
  Image,
  TouchableOpacity,
  View,
  type ImageSourcePropType,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import type { Maybe } from '@/shared/format/Maybe';
import { guarded } from '@/shared/PreventDoublePress';
import { CommonIcon } from '../icon/CommonIcon';
import { TooltipIcon } from '../icon/TooltipIcon';
import { testID } from '../testID';
import { Text } from '../Text/Text';
import { styles } from './amountStyles';
import { AmountType } from './AmountType';
import { OrderAmountContext } from './OrderAmountContext';

export interface OrderAmountItemProps {
  /**
   * More than a caption: another wording changes the test IDs and can change the colour.
   */
  label: string;
  value?: Maybe<string>;
  /** The previous amount, shown struck through. */
  priceElement?: ReactNode;
  /** Opens the row's explanation. When given, the row shows a help icon. */
  onPress?: () => void;
  /**
   * For rows whose label `isReduction` doesn't cover, such as a waived Fast Pass. Colours the
   * amount, not the label.
   */
  highLight?: boolean;
  isFirst?: boolean;
  previousIconSVG?: string;
  previousIcon?: ImageSourcePropType;
  textStyle?: StyleProp<TextStyle>;
  leftStyle?: StyleProp<TextStyle>;
  rightStyle?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
  /**
   * Replaces the amount's whole ID, page suffix included; the label and the help icon keep theirs.
   */
  customTestId?: string;
}

const { CREDIT, DELIVERY_FEE, ON_THE_HOUSE, SERVICE_FEE } = AmountType;

/**
 * Credit, On The House and promotions are green at any amount. Delivery, service and small-order
 * fees need a struck previous amount as well: '$0.00' alone stays plain, '$3.99 $0.00' turns
 * green.
 */
const isReduction = (label: string, isReduced: boolean): boolean =>
  label === CREDIT ||
  label === ON_THE_HOUSE ||
  label.includes('Promo') ||
  (isReduced && /Delivery|Service|Small/.test(label));

/** Marketplace restaurants don't take every fee. */
const isNoFee = (label: string, value: Maybe<string>): boolean =>
  value === '$0.00' && (label === DELIVERY_FEE || label === SERVICE_FEE);

/** One row of a price summary. */
export function OrderAmountItem({ label, value, priceElement, onPress, ...props }: OrderAmountItemProps) {
  const { pageId, itemStyle, isMKP } = use(OrderAmountContext);
  // A string pattern replaces the first space alone, so 'Small Order Fee' gives 'small_order fee'.
  // Tests look for exactly that.
  const labelId = label.toLowerCase().replace(' ', '_');
  const onPage = pageId ? `_on_${pageId}` : '';
  // `highLight` can add the green but not take it away, since false falls through to the label's
  // own rule.
  const isGreen = props.highLight || isReduction(label, !!priceElement);

  // Later styles win: `rightStyle` can override the green, `textStyle` can't. "None" needs a
  // marketplace order and no struck amount, so a fee that was waived keeps its '$0.00'.
  return (
    <View style={[styles.row, itemStyle, props.isFirst && styles.firstRow, props.style]}>
      <View style={styles.left}>
        {props.previousIconSVG && (
          <View style={styles.icon}>
            <CommonIcon xml={props.previousIconSVG} width={24} height={24} />
          </View>
        )}
        {props.previousIcon && <Image source={props.previousIcon} style={styles.icon} />}
        <Text
          {...testID(labelId)}
          style={[
            styles.text,
            styles.label,
            label === ON_THE_HOUSE && styles.highLight,
            props.textStyle,
            props.leftStyle,
          ]}
        >
          {label}
        </Text>
        {onPress && (
          <TouchableOpacity
            accessibilityLabel={`About ${label}`}
            {...testID(`${labelId}_tooltip${onPage}`)}
            accessibilityRole="button"
            style={styles.help}
            onPress={guarded(onPress)}
          >
            <TooltipIcon type="help" />
          </TouchableOpacity>
        )}
      </View>
      <Text
        {...testID(props.customTestId ?? `${labelId}_text${onPage}`)}
        style={[styles.text, props.textStyle, isGreen && styles.highLight, props.rightStyle]}
      >
        {priceElement}
        {priceElement && ' '}
        {isMKP && !priceElement && isNoFee(label, value) ? 'None' : value}
      </Text>
    </View>
  );
}
