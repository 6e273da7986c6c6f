/*
 * Renders the protein choices: the diets as radio rows and, once the diet is
 * AVOID_CERTAIN_PROTEIN, a chip per protein below them. It holds no state of its own. A tap builds
 * a new preferences record and hands it to setProteinPreferences, so the parent keeps the draft
 * and decides when to save it, and the next render shows the result.
 */
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { AllergenSelections, Text } from '@/component';
import { Color } from '@/shared/Color';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';
import { pageStyles } from '../../component/pageStyles';
import type { YKProteinPreferencesRecord } from '../../type';
import { dietLabels, formatProteinType, getAvoidedNames, toggleProtein } from '../proteins';

/**
 * The rows appear in this order. The codes are also the keys of dietLabels, from which the texts
 * come.
 */
const DIETS = ['EAT_EVERYTHING', 'VEGETARIAN', 'AVOID_CERTAIN_PROTEIN'] as const;

/**
 * A chip carries the bare name, "Beef", for toggling and shows "No Beef". The name has to stay a
 * value of formatProteinType, since toggleProtein turns it back into a code and the selection is
 * keyed by the same names.
 */
const chips = Object.values(formatProteinType).map((name) => ({ name, display_name: `No ${name}` }));

interface ProteinPreferencesProps {
  protein_preferences: YKProteinPreferencesRecord;
  setProteinPreferences: (edited: YKProteinPreferencesRecord) => void;
}

export function ProteinPreferences({
  protein_preferences: preferences,
  setProteinPreferences,
}: ProteinPreferencesProps) {
  return (
    <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={pageStyles.content}>
      <Text role="heading" style={pageStyles.title}>
        Select your protein preferences
      </Text>
      <Text style={pageStyles.intro}>
        {"Let us know your dietary preferences to help us recommend dishes you'll love."}
      </Text>
      <View role="radiogroup">
        {DIETS.map((type, index) => {
          // A tap replaces the type alone, so avoid_proteins survives a switch to another diet and
          // back.
          const isChosen = type === preferences.type;
          // Rows after the first drop their top border, because the bottom border of the row above
          // already draws that line. A chosen row gets the selected style instead and doesn't drop
          // its border.
          return (
            <Pressable
              key={type}
              role="radio"
              aria-checked={isChosen}
              style={[styles.diet, isChosen ? pageStyles.selected : index > 0 && styles.sharesLine]}
              onPress={() => setProteinPreferences({ ...preferences, type })}
            >
              <Text style={isChosen ? FontStyle.ParagraphSmallMed : FontStyle.ParagraphSmall}>
                {dietLabels[type]}
              </Text>
            </Pressable>
          );
        })}
      </View>
      {preferences.type === 'AVOID_CERTAIN_PROTEIN' && (
        <>
          <Text role="heading" style={styles.heading}>
            Select the protein you don’t eat
          </Text>
          <AllergenSelections
            list={chips}
            selectedAllergens={Object.fromEntries(getAvoidedNames(preferences).map((name) => [name, name]))}
            updateAllergens={({ name }) => setProteinPreferences(toggleProtein(preferences, name))}
            activeAllergenNameStyle={styles.chosenName}
            inactiveAllergenNameStyle={styles.name}
          />
        </>
      )}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  diet: {
    height: scale(65),
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: Color.Border.Default,
  },
  sharesLine: { borderTopWidth: 0 },
  heading: { ...FontStyle.ParagraphMediumMed, marginTop: scale(28) },
  chosenName: { ...FontStyle.ParagraphSmallMed, color: Color.Text.Decorative },
  name: { color: Color.Text.Interactive },
});
