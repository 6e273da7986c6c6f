/*
 * Draws a grid of checkboxes for allergens, each with an icon and a display name. The component
 * holds no state: a press hands the entry to `updateAllergens`, and the chip changes once the
 * parent passes a new `selectedAllergens`.
 */
import { Pressable, StyleSheet, View, type StyleProp, type TextStyle } from 'react-native';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';
import { AllergensIcon } from '../icon/AllergensIcon';
import { testID } from '../testID';
import { Text } from '../Text/Text';

interface Allergen {
  /** Also names the icon. */
  name: string;
  display_name: string;
}

export interface AllergenSelectionsProps {
  /**
   * Fills the rows from left to right. The names serve as React keys, so they must be unique.
   */
  list: readonly Allergen[];
  /** The display names of the chosen entries, by their names. */
  selectedAllergens: Readonly<Partial<Record<string, string>>>;
  /** Called with the entry that was pressed. */
  updateAllergens: (allergen: Allergen) => void;
  activeAllergenNameStyle?: StyleProp<TextStyle>;
  inactiveAllergenNameStyle?: StyleProp<TextStyle>;
}

/**
 * Border width and overlap have to be the same size, or neighbouring outlines would show a gap or
 * a double line.
 */
const outline = scale(1);

/** Two columns of foods to choose from; a last one without a neighbour takes the whole row. */
export function AllergenSelections(props: AllergenSelectionsProps) {
  const { list, selectedAllergens, updateAllergens } = props;

  return (
    <View style={styles.grid}>
      {list.map((allergen, index) => {
        const { name, display_name } = allergen;
        // Compared with undefined, so an entry whose display name is an empty text still counts as
        // chosen.
        const isSelected = selectedAllergens[name] !== undefined;
        const nameStyle = isSelected ? props.activeAllergenNameStyle : props.inactiveAllergenNameStyle;
        // Even indexes stand on the left, odd ones on the right, and 0 and 1 form the first row.
        // Index 3 is therefore shifted both left and up. `selected` comes last so that its border
        // colour wins.
        return (
          <Pressable
            key={name}
            {...testID(`${name}_${isSelected ? 'selected' : 'select'}`)}
            role="checkbox"
            aria-checked={isSelected}
            style={[
              styles.chip,
              index % 2 === 1 && styles.inRightColumn,
              index > 1 && styles.belowFirstRow,
              isSelected && styles.selected,
            ]}
            onPress={() => updateAllergens(allergen)}
          >
            <AllergensIcon allergenName={name} width={24} height={24} color="Icon.Allergen" />
            <Text style={[styles.name, nameStyle]}>{display_name}</Text>
          </Pressable>
        );
      })}
    </View>
  );
}

/**
 * A chip starts at half the width and may grow, which is how a single last one fills its row. The
 * height adds both borders because React Native counts them as part of the box, leaving scale(70)
 * inside. `selected` needs its `zIndex`, or a later neighbour would cover part of the green
 * outline where they overlap.
 */
const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', marginTop: scale(16), marginBottom: scale(35) },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    flexBasis: '50%',
    flexGrow: 1,
    gap: scale(8),
    height: scale(70) + 2 * outline,
    paddingLeft: scale(16),
    paddingRight: scale(4),
    borderWidth: outline,
    borderColor: 'rgb(244,237,233)',
    backgroundColor: CommonStyles.color.brightWhite,
  },
  // Neighbours overlap, so that their outlines draw as one line.
  inRightColumn: { marginLeft: -outline },
  belowFirstRow: { marginTop: -outline },
  selected: { zIndex: 1, borderColor: CommonStyles.color.forestGreen },
  name: { ...FontStyle.ParagraphSmall, flexShrink: 1 },
});
