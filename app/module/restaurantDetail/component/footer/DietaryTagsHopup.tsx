/*
 * Keeps the legend's texts as data and draws them in a scrolling sheet. Each entry becomes an icon
 * with a title, a description and sometimes a footnote. The bar that opens the sheet takes DIETS
 * and HIGH_SODIUM from here, so a diet added to dietEntries appears in both places.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { DietarySaltIcon, DietIcon, Text } from '@/component';
import { HopUpBar } from '@/component/HopUp/HopUpBar';
import { sheetStyles } from '@/component/HopUp/sheetStyles';
import { Navigation } from '@/service/Navigation';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { PromptConfig } from '@/shared/PromptConfig';
import { scale } from '@/shared/scale';
import { DietCode } from '@/shared/vocabulary';

/** Enough for the salt icon to show, in milligrams. */
export const HIGH_SODIUM = 2400;

/**
 * One block of the legend. The presence of diet decides the icon: a diet icon with it, the salt
 * icon without it.
 */
interface LegendEntry {
  /** Missing for the sodium warning. */
  diet?: DietCode;
  /**
   * Also the React key of the block, so two entries can't share a title.
   */
  title: string;
  description: string;
  /**
   * Explains the stars in the titles. It stands under the last entry that carries the same mark:
   * one star after Gluten-Free Optional, two after Vegan.
   */
  footnote?: string;
}

/**
 * The order counts twice, for the blocks in the sheet and for the icons in the bar. Moving an
 * entry can also separate a footnote from the titles it belongs to.
 */
const dietEntries: readonly LegendEntry[] = [
  {
    diet: DietCode.GLUTEN_FREE,
    title: 'Gluten-Free*',
    description: 'Indicates a menu item is made with ingredients that do not contain gluten. ',
  },
  {
    diet: DietCode.GLUTEN_FREE_OPTIONAL,
    title: 'Gluten-Free Optional*',
    description: 'Indicates a menu item can be modified to remove the gluten ingredient.',
    footnote:
      '*Given the potential for cross-contact, our gluten-free and gluten-free optional dishes are not suitable for those with celiac disease or severe gluten sensitivity.',
  },
  {
    diet: DietCode.VEGETARIAN,
    title: 'Vegetarian**',
    description: 'Indicates a menu item does not contain meat.',
  },
  {
    diet: DietCode.VEGAN,
    title: 'Vegan**',
    description: PromptConfig.VEGAN_DESC,
    footnote:
      '**Vegetarian and vegan items may be handled on shared equipment or in shared frying oil with meat and may not be suitable for all diets.',
  },
];

/**
 * Kept apart from dietEntries because it depends on showSodium and has no diet code. When shown it
 * comes last. Its icon is drawn with HIGH_SODIUM, 2400, which lies above the 2,300 mg named in the
 * text.
 */
const sodiumEntry: LegendEntry = {
  title: 'Sodium Warning',
  description:
    'Indicates that the sodium (salt) content of this item is higher than the total daily recommended limit (2,300 mg). High sodium intake can increase blood pressure and risk of heart disease and stroke.',
};

/**
 * The empty array drops an entry without a diet, because flatMap flattens it to nothing; a plain
 * map would leave undefined in the list. The four entries above give four codes.
 */
export const DIETS = dietEntries.flatMap(({ diet }) => diet ?? []);

/** The legend of the menu's icons. */
export const DietaryTagsHopup = ({ showSodium }: { showSodium: boolean }) => (
  <View style={[sheetStyles.sheet, styles.sheet]}>
    <HopUpBar title="dietary tags" titleStyle={styles.title} onClosePress={Navigation.goBack} />
    <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.entries}>
      {(showSodium ? [...dietEntries, sodiumEntry] : dietEntries).map(
        ({ diet, title, description, footnote }) => (
          <View key={title} style={styles.entry}>
            <View style={styles.line}>
              {diet ? (
                <DietIcon dietName={diet} />
              ) : (
                <DietarySaltIcon sodium={HIGH_SODIUM} style={styles.salt} />
              )}
              <Text style={styles.name}>{title}</Text>
            </View>
            <Text style={styles.description}>{description}</Text>
            {!!footnote && <Text style={styles.footnote}>{footnote}</Text>}
          </View>
        ),
      )}
    </ScrollView>
  </View>
);

/**
 * The sheet grows with its entries up to maxHeight, after which the ScrollView scrolls. The bottom
 * padding lies inside the scrolled content, so the last text can move clear of the edge.
 */
const styles = StyleSheet.create({
  sheet: { maxHeight: CommonStyles.modalMaxHeight },
  title: { textTransform: 'uppercase' },
  entries: { paddingHorizontal: CommonStyles.padding, paddingBottom: scale(48) },
  entry: { marginTop: scale(32) },
  line: { flexDirection: 'row', alignItems: 'center' },
  salt: { marginLeft: 0 },
  name: { ...FontStyle.ParagraphSmallMed, marginLeft: scale(10) },
  description: { ...FontStyle.ParagraphXSmall, marginTop: scale(8), color: Color.Text.Subdued },
  footnote: { ...FontStyle.ParagraphXXSmall, marginTop: scale(12), color: Color.Text.Subtle },
});
