/*
 * Shows a yes/no switch for utensils and napkins that moves as soon as it is flipped, while the
 * parent does the saving.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Switch, Text } from '@/component';
import { CommonStyles } from '@/shared/CommonStyles';
import { scale } from '@/shared/scale';

const LABEL = 'UTENSILS & NAPKINS';

interface NeedUtensilsProps {
  needUtensils: boolean;
  /** While a change is being saved the switch shows the wanted value; afterwards the cart's own, also after an error. */
  isSaving: boolean;
  updateNeedUtensils: (needUtensils: boolean) => void;
}

export function NeedUtensils({ needUtensils, isSaving, updateNeedUtensils }: NeedUtensilsProps) {
  // The prop seeds this on the first render only, so it can lag behind later cart values. That
  // does not show, as long as a save starts with a flip of this switch.
  const [wanted, setWanted] = useState(needUtensils);
  return (
    <View style={styles.row}>
      <Text style={CommonStyles.eyebrowPrimary}>{LABEL}</Text>
      <Switch
        value={Boolean(isSaving ? wanted : needUtensils)}
        activeText="YES"
        inActiveText="NO"
        accessibilityLabel={LABEL}
        innerTestID="utensils_button_on_shop_cart_page"
        onValueChange={(value) => {
          // Set before the parent is told: flipping NO to YES stores true first, so the switch
          // stays on YES once isSaving turns true.
          setWanted(value);
          updateNeedUtensils(value);
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingVertical: scale(16),
    paddingHorizontal: CommonStyles.padding24,
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderColor: CommonStyles.color.warmWhite70,
  },
});
