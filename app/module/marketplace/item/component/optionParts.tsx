/*
 * Holds the building blocks that the variation and option rows share: a section heading, the name
 * and price of a row, a quantity stepper and common styles. The components keep no state of their
 * own; the stepper reports a direction and waits for its owner to pass a new quantity.
 */
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { QuantityIcon, testID, Text } from '@/component';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import type { Maybe } from '@/shared/format/Maybe';
import { FormatUtil } from '@/shared/FormatUtil';
import { guarded } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import { CountType } from '@/shared/vocabulary';

interface SectionProps {
  sectionName: string;
  sectionDescription?: string;
}

/**
 * The heading is put in upper case here, so callers may pass a name in any case. An empty
 * description draws no line.
 */
export const MPIDPOptionSectionView = ({ sectionName, sectionDescription }: SectionProps) => (
  <View style={styles.heading}>
    <Text accessibilityRole="header" style={FontStyle.EyebrowMediumAlt}>
      {FormatUtil.stringToUpperCase(sectionName)}
    </Text>
    {!!sectionDescription && <Text style={styles.subdued}>{sectionDescription}</Text>}
  </View>
);

interface InfoProps {
  name: string;
  /**
   * Null hides the price, which is how callers express that a value costs nothing extra or is
   * still included. The plus sign is added when drawing, so the text must come without one.
   */
  formattedPrice: string | null;
  selectedDescription?: string;
}

export const MPIDPOptionItemInfoView = ({ name, formattedPrice, selectedDescription }: InfoProps) => (
  <View style={styles.info}>
    <View style={styles.line}>
      <Text numberOfLines={1} style={styles.name}>
        {name}
      </Text>
      {!!formattedPrice && <Text style={styles.price}>{` +${formattedPrice}`}</Text>}
    </View>
    {!!selectedDescription && <Text style={styles.subdued}>{selectedDescription}</Text>}
  </View>
);

interface QuantityProps {
  /**
   * Counts the units of this one value, not of the whole group.
   */
  quantity: number;
  /** 0 means no limit. */
  maxChoice: Maybe<number>;
  /**
   * Tells just the direction. The owner decides what it means, and an ADD may open a sheet instead
   * of raising the count.
   */
  changeQuantity: (direction: CountType) => void;
  /** The value's name. */
  innerTestID: string;
}

export function MPIDPQuantity({ quantity, maxChoice, changeQuantity, innerTestID: name }: QuantityProps) {
  // With a limit of 3 the plus is disabled from quantity 3 on; with 0, null or undefined it never
  // is. Picks of other values in the same group aren't looked at here.
  const isCapped = !!maxChoice && quantity >= maxChoice;
  // Left unguarded above 1 so that quick presses each take one unit off. Only the press that goes
  // from 1 to 0 is guarded, because the minus disappears after it.
  const reduce = () => changeQuantity(CountType.MINUS);
  return (
    <View style={styles.stepper}>
      {quantity > 0 && (
        <>
          <TouchableOpacity
            accessibilityLabel={`Remove ${name}`}
            {...testID(`${name}_minus_button`)}
            accessibilityRole="button"
            hitSlop={scale(9)}
            // Where the last minus was, the row opens the sheet of its options.
            onPress={quantity > 1 ? reduce : guarded(reduce)}
          >
            <QuantityIcon isCircle type="minus" />
          </TouchableOpacity>
          <Text {...testID(`${name}_count`)} style={styles.count}>
            {quantity}
          </Text>
        </>
      )}
      <TouchableOpacity
        accessibilityLabel={`Add ${name}`}
        {...testID(`${name}_add_button`)}
        accessibilityRole="button"
        hitSlop={scale(9)}
        disabled={isCapped}
        onPress={guarded(() => changeQuantity(CountType.ADD))}
      >
        <View style={isCapped && styles.capped}>
          <QuantityIcon isCircle type="plus" />
        </View>
      </TouchableOpacity>
    </View>
  );
}

/**
 * Also used by the page, the variation rows and the option rows, so a change here moves all of
 * them.
 */
export const optionStyles = StyleSheet.create({
  section: { paddingHorizontal: CommonStyles.padding25, paddingBottom: scale(6) },
  row: {
    minHeight: scale(54),
    flexDirection: 'row',
    alignItems: 'center',
    gap: scale(12),
    paddingVertical: scale(12),
  },
  ruled: { borderBottomWidth: 1, borderBottomColor: Color.Border.Default },
});

/**
 * The name may shrink and the price may not, so a long name is cut off while the price stays
 * whole. The count has a minimum width to keep the buttons from shifting when the number changes.
 */
const styles = StyleSheet.create({
  heading: { gap: scale(2), paddingTop: scale(24), paddingBottom: scale(4) },
  subdued: { ...FontStyle.ParagraphXSmall, color: Color.Text.Subtle },
  info: { flex: 1 },
  line: { flexDirection: 'row' },
  name: { ...FontStyle.ParagraphSmall, flexShrink: 1 },
  price: { ...FontStyle.ParagraphSmall, flexShrink: 0, color: Color.Text.Subtle },
  stepper: { flexDirection: 'row', alignItems: 'center' },
  count: { ...FontStyle.ParagraphSmallMed, minWidth: scale(32), textAlign: 'center' },
  capped: { opacity: 0.3 },
});
