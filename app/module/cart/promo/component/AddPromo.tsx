/*
 * Renders the promo row of an order in one of two forms, chosen by whether a code is present.
 * Without a code the whole row is a button that opens AddPromoModal and hands it applyCode. With
 * one, the row shows the code, a help icon and a cross that calls removeCode. The component holds
 * no state, so it moves from one form to the other when the parent passes a different code.
 */
import {
  Pressable,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  TouchableOpacity,
  View,
  type ViewStyle,
} from 'react-native';
import { Chevron16, testID, Text, TooltipIcon, X12 } from '@/component';
import { Navigation } from '@/service/Navigation';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import type { Maybe } from '@/shared/format/Maybe';
import { guarded } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import { PromoUtil } from '../PromoUtil';
import { AddPromoModal, type ApplyCode } from './AddPromoModal';

export interface AddPromoProps {
  /** The code that is applied. */
  code: Maybe<string>;
  /**
   * Handed to the dialog unchanged as its onSubmit, so the verdict goes straight back to the
   * dialog and not through this row.
   */
  applyCode: ApplyCode;
  removeCode: () => void;
  /** Uses the pages' standard side inset, which is wider than the cart page's. */
  isCheckout?: boolean;
  /**
   * Completes the title's test ID: 'cart' makes the string add_promo_on_cart.
   */
  innerTestId?: string;
  style?: StyleProp<ViewStyle>;
  titleStyle?: TextStyle;
}

/** The row by which a promo code is added to an order, or removed from it. */
export function AddPromo({
  code,
  applyCode,
  removeCode,
  isCheckout,
  innerTestId = '',
  style,
  titleStyle = CommonStyles.eyebrowPrimary,
}: AddPromoProps) {
  // Later entries win in a style array, so wideInset replaces the row's horizontal padding and the
  // caller's style can override both. A false or undefined entry is ignored.
  const frame = [styles.row, isCheckout && styles.wideInset, style];
  const titleId = testID(`add_promo_on_${innerTestId}`);
  const title = <Text style={titleStyle}>ADD A PROMO</Text>;

  // An empty string counts as no code, just as null and undefined do.
  if (!code) {
    const addCode = () => Navigation.modalV2(AddPromoModal, { onSubmit: applyCode });
    return (
      <Pressable role="button" style={frame} onPress={guarded(addCode)}>
        <View {...titleId} style={[styles.line, styles.spread]}>
          {title}
          <Chevron16 direction="right" />
        </View>
      </Pressable>
    );
  }
  // withCode comes after frame, so its vertical padding beats even the caller's: 22 and 27 before
  // scaling, where the row alone has 23 and 25.
  return (
    <View style={[frame, styles.withCode]}>
      <View {...titleId} style={styles.line}>
        {title}
        <TouchableOpacity
          accessibilityRole="button"
          aria-label="About promo codes"
          hitSlop={CommonStyles.hitSlop12}
          onPress={guarded(PromoUtil.addPromoTip)}
        >
          <TooltipIcon type="help" />
        </TouchableOpacity>
      </View>
      <View style={[styles.line, styles.spread]}>
        <Text style={FontStyle.ParagraphSmall}>{code}</Text>
        <TouchableOpacity
          accessibilityRole="button"
          aria-label="Remove promo code"
          hitSlop={CommonStyles.hitSlop12}
          onPress={removeCode}
        >
          <X12 />
        </TouchableOpacity>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    gap: scale(11),
    paddingTop: scale(23),
    paddingBottom: scale(25),
    paddingHorizontal: CommonStyles.padding24,
    borderBottomWidth: 1,
    borderColor: CommonStyles.color.warmWhite70,
  },
  withCode: { paddingTop: scale(22), paddingBottom: scale(27) },
  wideInset: { paddingHorizontal: CommonStyles.padding },
  line: { flexDirection: 'row', alignItems: 'center', gap: scale(6) },
  spread: { justifyContent: 'space-between' },
});
