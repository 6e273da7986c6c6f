/*
 * Shows a quantity between a minus and a plus button. The component keeps no count of its own: a
 * tap reports a direction through `changeNum`, and the new number comes back as `num`. When a cart
 * line is edited, the minus turns into a trash button at 1, which calls `removeFromCart` instead.
 */
import { Image, StyleSheet, TouchableOpacity, View, type ImageSourcePropType } from 'react-native';
import { Resources } from '@/resources';
import { FontStyle } from '@/shared/FontStyle';
import type { Maybe } from '@/shared/format/Maybe';
import { guarded } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import { CountType } from '@/shared/vocabulary';
import { testID } from '../testID';
import { Text } from '../Text/Text';

export interface MealQuantityProps {
  num: number;
  changeNum: (direction: CountType) => void;
  /** The dish's stock; none means no limit. */
  maxQty?: Maybe<number>;
  /** The stock at which the plus stops. */
  menuItemMaxQty?: Maybe<number>;
  /**
   * Counts towards the limit of the plus: with a `menuItemMaxQty` of 5 and 2 in the cart, the plus
   * stops at a `num` of 3.
   */
  addedInCartQty?: number;
  /** The screen edits a cart line. */
  isModifying?: boolean;
  removeFromCart?: () => void;
}

interface ControlProps {
  label: string;
  testId: string;
  image: ImageSourcePropType;
  disabled?: boolean;
  activeOpacity?: number;
  onPress: () => void;
}

/**
 * With the default `activeOpacity` of 0 the image disappears while it is pressed; the trash passes
 * 1 and doesn't change. A disabled control is dimmed by its image style, as the touchable doesn't
 * do that itself.
 */
const Control = ({ label, testId, image, disabled, activeOpacity = 0, onPress }: ControlProps) => (
  <TouchableOpacity
    accessibilityLabel={label}
    {...testID(testId)}
    accessibilityRole="button"
    {...{ disabled, activeOpacity, onPress }}
    style={styles.control}
  >
    <Image source={image} resizeMode="contain" style={[styles.image, disabled && styles.disabled]} />
  </TouchableOpacity>
);

export function MealQuantity(props: MealQuantityProps) {
  const { num, changeNum, maxQty, menuItemMaxQty, addedInCartQty = 0, isModifying, removeFromCart } = props;
  // Both are needed: without a callback the minus stays and is disabled at 1. The trash has no
  // disabled state, so a line can be removed even when `maxQty` is 0.
  const canRemove = isModifying && !!removeFromCart;
  // The step from 2 to 1 puts the trash under the same finger, so while editing that step goes
  // through `guarded`; the others call this directly, which leaves quick repeated taps alone.
  const reduce = () => changeNum(CountType.MINUS);
  return (
    <View style={styles.row}>
      {canRemove && num === 1 ? (
        <Control
          label="Remove from order"
          testId="delete_button"
          image={Resources.icons.trash.large}
          activeOpacity={1}
          onPress={guarded(removeFromCart)}
        />
      ) : (
        <Control
          label="One less"
          testId="quantity sub button"
          image={Resources.icons.minus.circle}
          disabled={num <= 1 || (maxQty ?? Infinity) <= 0}
          // The trash takes the minus's place.
          onPress={canRemove && num === 2 ? guarded(reduce) : reduce}
        />
      )}
      <Text {...testID('quantity_count')} style={styles.count}>
        {num}
      </Text>
      <Control
        label="One more"
        testId="quantity add button"
        image={Resources.icons.add.circle}
        disabled={num + addedInCartQty >= (menuItemMaxQty ?? Infinity)}
        onPress={() => changeNum(CountType.ADD)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  control: { width: scale(40), height: scale(40), alignItems: 'center', justifyContent: 'center' },
  image: { width: scale(34), height: scale(24) },
  disabled: { opacity: 0.2 },
  count: { ...FontStyle.ParagraphMediumMed, minWidth: scale(32), textAlign: 'center' },
});
