import { Image, StyleSheet, TouchableOpacity, View } from 'react-native';
import { testID } from '@/component';
import { Resources } from '@/resources';
import { guarded } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import { VibrationUtil } from '@/shared/VibrationUtil';

interface BundleQuantityProps {
  menuItemName: string;
  num: number;
  /** The most units of this dish that the choice takes; null for no limit. */
  max: number | null;
  canAdd: boolean;
  onAdd: () => void;
  onReduce: () => void;
}

const withVibration = (change: () => void) => () => {
  VibrationUtil.vibration();
  change();
};

/** The stepper of one dish in a choice. */
export function BundleQuantity({
  menuItemName: name,
  num,
  max,
  canAdd,
  onAdd,
  onReduce,
}: BundleQuantityProps) {
  const add = withVibration(onAdd);
  const reduce = withVibration(onReduce);
  const button = { accessibilityRole: 'button', activeOpacity: 0.7, hitSlop: scale(9) } as const;
  return (
    <View style={styles.stepper}>
      {num < (max ?? Infinity) && (
        <TouchableOpacity
          {...button}
          accessibilityLabel={`One more ${name}`}
          {...testID(`${name}_bundle_choice_item_quantity_add_button${canAdd ? '' : '_disable'}`)}
          disabled={!canAdd}
          // The first unit may open the item sheet.
          onPress={num === 0 ? guarded(add) : add}
        >
          <Image source={Resources.icons.add.circle} style={[styles.icon, !canAdd && styles.disabled]} />
        </TouchableOpacity>
      )}
      {num > 0 && (
        <TouchableOpacity
          {...button}
          accessibilityLabel={`One less ${name}`}
          {...testID(`${name}_bundle_choice_item_quantity_sub_button`)}
          // The first and the last unit let one button take the other's place.
          onPress={num > 1 ? reduce : guarded(reduce)}
        >
          <Image source={Resources.icons.minus.circle} style={styles.icon} />
        </TouchableOpacity>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  stepper: { gap: scale(20) },
  icon: { width: scale(22), height: scale(22) },
  disabled: { opacity: 0.2 },
});
