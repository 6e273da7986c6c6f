/*
 * Draws the drop-off choices as a radio row with an optional tip below. It keeps no state: the
 * mark follows the address it is given and a press goes to onChangeDropOff, so the mark moves only
 * once the parent passes in a changed address.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Text } from '@/component';
import { Arrow } from '@/component/Popover/Arrow';
import type { AddressRecord } from '@/service/api/records/address';
import { Color } from '@/shared/Color';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';
import { MobileDropOffTypeView } from '@/shared/vocabulary';
import { Choice } from './Choice';
import { fieldStyles } from './fieldStyles';

interface AddressDropOffProps {
  address: AddressRecord;
  style?: StyleProp<ViewStyle>;
  /** Points at the choices while none is made. */
  showDropOffTip?: boolean;
  /** Somebody has to take the order in person. */
  orderIncludesAlcohol?: boolean;
  onChangeDropOff: (type: MobileDropOffTypeView) => void;
}

const { MEET_AT_DOOR, LEAVE_AT_DOOR } = MobileDropOffTypeView;

/**
 * The order here is the order on screen, and the label doubles as the test ID.
 */
const choices = [
  [MEET_AT_DOOR, 'Meet at door'],
  [LEAVE_AT_DOOR, 'Leave at door'],
] as const;

/**
 * The arrow has the colour of the box, so the two look like one balloon pointing up at the
 * choices.
 */
const Tip = () => (
  <View style={styles.tip}>
    <Arrow side="top" depth={scale(8, true)} color={Color.Surface.Strong} />
    <Text style={styles.tipText}>Set your drop off preference</Text>
  </View>
);

/**
 * Alcohol in the order disables just "Leave at door". The tip needs both showDropOffTip and an
 * address without a drop-off type, so making a choice removes it.
 */
export const AddressDropOff = ({
  address,
  style,
  showDropOffTip = false,
  orderIncludesAlcohol = false,
  onChangeDropOff,
}: AddressDropOffProps) => (
  <View style={style}>
    <Text style={fieldStyles.heading}>DROP-OFF*</Text>
    <View role="radiogroup" style={fieldStyles.choices}>
      {choices.map(([type, label]) => (
        <Choice
          key={type}
          isChosen={type === address.drop_off_type}
          disabled={orderIncludesAlcohol && type === LEAVE_AT_DOOR}
          innerTestID={label}
          onPress={() => onChangeDropOff(type)}
        >
          {label}
        </Choice>
      ))}
    </View>
    {showDropOffTip && !address.drop_off_type && <Tip />}
  </View>
);

const styles = StyleSheet.create({
  tip: {
    marginTop: scale(14),
    paddingVertical: scale(6),
    paddingHorizontal: scale(10),
    alignSelf: 'center',
    borderRadius: scale(4),
    backgroundColor: Color.Surface.Strong,
  },
  tipText: { ...FontStyle.OldParagraphSmall, color: Color.Text.OnInteractive },
});
