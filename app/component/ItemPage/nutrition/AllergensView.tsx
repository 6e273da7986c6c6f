import { StyleSheet, View } from 'react-native';
import type { ItemAllergen } from '@/service/api/records/dish';
import { Color, type ColorToken } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import type { Maybe } from '@/shared/format/Maybe';
import { PromptConfig } from '@/shared/PromptConfig';
import { scale } from '@/shared/scale';
import { AllergensIcon } from '../../icon/AllergensIcon';
import { testID } from '../../testID';
import { Text } from '../../Text/Text';
import { sectionStyles } from '../LinkRow';

type Allergens = Maybe<readonly ItemAllergen[]>;

export interface AllergenLists {
  /** The dish's own, once for each ingredient that carries one. */
  mealAllergens?: Allergens;
  /** Those of the ingredients that were taken out. */
  removableAllergens?: Allergens;
  /** Those of the ingredients that were added. */
  featureAllergens?: Allergens;
  /** The customer's own. */
  userAllergens?: Allergens;
}

const count = (allergens: Allergens, name: string) =>
  (allergens ?? []).filter((allergen) => allergen.name === name).length;

/** Each allergen once, the customer's own first. One of the dish goes only with the last ingredient that carries it. */
function getChips({ mealAllergens, removableAllergens, featureAllergens, userAllergens }: AllergenLists) {
  const left = (mealAllergens ?? []).filter(
    ({ name }) => count(removableAllergens, name) < count(mealAllergens, name),
  );
  const chips = [...left, ...(featureAllergens ?? [])]
    .filter(({ name }, index, all) => all.findIndex((other) => other.name === name) === index)
    .map((allergen) => ({ allergen, isLight: count(userAllergens, allergen.name) > 0 }));
  return [...chips.filter(({ isLight }) => isLight), ...chips.filter(({ isLight }) => !isLight)];
}

interface AllergensSvgProps {
  allergenName: string;
  color?: ColorToken;
  width?: number;
  height?: number;
}

export const AllergensSvg = ({
  color = 'Icon.Allergen',
  width = 24,
  height = 24,
  ...rest
}: AllergensSvgProps) => <AllergensIcon {...rest} {...{ color, width, height }} />;

interface AllergensItemProps {
  allergen: ItemAllergen;
  /** The customer has declared this allergen. */
  isLight?: boolean;
  leftSpace?: number;
}

export const AllergensItem = ({ allergen, isLight, leftSpace = 2 }: AllergensItemProps) => (
  <View
    {...testID(`${allergen.name}${isLight ? '_selected' : '_unselected'}`)}
    style={[styles.chip, isLight && styles.ownChip, { marginHorizontal: leftSpace }]}
  >
    <AllergensSvg allergenName={allergen.name} color={isLight ? 'Icon.Critical' : 'Icon.Allergen'} />
    <Text style={[FontStyle.ParagraphSmall, isLight && styles.ownName]}>{allergen.display_name}</Text>
  </View>
);

interface AllergensViewProps extends AllergenLists {
  /** Leaves out the title and the chips. */
  hiddenAllergens?: boolean;
  /** Embedded in the nutrition page of a bundle, where a tap on the title calls `scrollToEnd`. */
  isBundle?: boolean;
  scrollToEnd?: () => void;
  /** The title looks like those of the item page's sections. */
  isBlack?: boolean;
  /** Renders also without an allergen and, outside a bundle, adds the statement about the kitchens. */
  isShowContent?: boolean;
}

function Title({ isBundle, scrollToEnd, isBlack, isShowContent }: AllergensViewProps) {
  const onPress = isBundle ? scrollToEnd : undefined;
  const style = isBlack
    ? sectionStyles.title
    : [FontStyle.ParagraphMediumMed, !isShowContent && styles.green];
  return (
    <Text role={onPress ? 'button' : 'heading'} style={style} onPress={onPress}>
      Allergens
    </Text>
  );
}

/** The allergens of a dish as it is chosen. */
export function AllergensView(props: AllergensViewProps) {
  const { hiddenAllergens, isBundle, isBlack, isShowContent, userAllergens } = props;
  const chips = getChips(props);
  if (chips.length === 0 && !isShowContent) return null;

  return (
    <View
      style={[
        sectionStyles.bottomRule,
        isBundle ? styles.embedded : styles.section,
        hiddenAllergens && styles.untitled,
      ]}
    >
      {!hiddenAllergens && <Title {...props} />}
      {!hiddenAllergens && chips.length > 0 && (
        <View
          style={[
            styles.chips,
            { marginTop: scale(userAllergens?.length ? 13.5 : 8.5) },
            !chips[0]?.isLight && styles.flush,
          ]}
        >
          {chips.map((chip) => (
            <AllergensItem key={chip.allergen.name} {...chip} leftSpace={isBlack ? 3 : 2} />
          ))}
        </View>
      )}
      {isShowContent && !isBundle && (
        <Text
          {...testID('facility_allergens')}
          style={[styles.statement, chips.length === 0 && styles.lower]}
        >
          {PromptConfig.ALLERGENS_DESC}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { paddingHorizontal: CommonStyles.padding, paddingTop: scale(24), paddingBottom: scale(20) },
  untitled: { marginHorizontal: CommonStyles.padding, paddingHorizontal: 0, paddingTop: 0 },
  embedded: { marginHorizontal: CommonStyles.padding, marginBottom: scale(30), paddingBottom: scale(30) },
  green: { color: CommonStyles.color.forestGreen },
  chips: { flexDirection: 'row', flexWrap: 'wrap' },
  // A chip without a background lines its icon up with the title.
  flush: { marginLeft: scale(-13) },
  chip: {
    height: scale(32),
    flexDirection: 'row',
    alignItems: 'center',
    gap: scale(6),
    marginVertical: scale(3.5),
    paddingHorizontal: scale(10),
    borderRadius: 20,
  },
  ownChip: { backgroundColor: Color.Surface.Critical },
  ownName: { color: CommonStyles.color.redAccent },
  statement: { ...FontStyle.ParagraphXSmall, color: Color.Text.Subdued },
  lower: { marginTop: scale(10) },
});
