/*
 * Provides two sheets that set weekly counts, one for meal kits and one for trays. Each copies its
 * part of the preferences into local state, lets the number buttons change that draft, and merges
 * it back through setMenuPreferences on Save. Cancel merely dismisses, without handing the draft
 * over. Frame supplies the shared layout and buttons, and CountChoice the row of numbers.
 */
import { type ReactNode, useState } from 'react';
import { Image, type ImageSourcePropType, Pressable, StyleSheet, View } from 'react-native';
import { Button, Text } from '@/component';
import { Resources } from '@/resources';
import { Color } from '@/shared/Color';
import { FontStyle } from '@/shared/FontStyle';
import { guarded } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import { Sheet } from '../../../common/component/Sheet';
import { pageStyles } from '../../component/pageStyles';
import type { YKMenuPreferencesRecord } from '../../type';
import { getKitName } from '../servings';

/**
 * The highest number offered for one kit, not for all together: two kits can reach 5 recipes each.
 */
const MAX_RECIPES = 5;
const MAX_TRAYS = 11;

export interface CountSheetProps {
  menuPreferences: YKMenuPreferencesRecord;
  setMenuPreferences: (edited: YKMenuPreferencesRecord) => void;
  /**
   * Optional, so it is called with ?. below. Without it, Save still hands over the draft.
   */
  onDismiss?: () => void;
}

interface CountOptionProps {
  value: number;
  activeOption: number;
  onPress: () => void;
}

function CountOption({ value, activeOption, onPress }: CountOptionProps) {
  // A count outside the offered range, such as 12 trays, matches no button, so none is shown as
  // active.
  const isActive = value === activeOption;
  return (
    <Pressable
      role="radio"
      aria-checked={isActive}
      style={[styles.option, isActive && pageStyles.selected]}
      onPress={onPress}
    >
      <Text style={isActive ? FontStyle.ParagraphSmallMed : FontStyle.ParagraphSmall}>{value}</Text>
    </Pressable>
  );
}

interface CountChoiceProps {
  name: string;
  max: number;
  count: number;
  onChange: (count: number) => void;
}

/**
 * Offers 0 to max inclusive, hence the length of max + 1: a max of 5 gives six buttons, 0 to 5.
 * Choosing 0 is how a kit or the trays are left out of the week.
 */
const CountChoice = ({ name, max, count, onChange }: CountChoiceProps) => (
  <View role="radiogroup" aria-label={name} style={styles.choice}>
    <Text style={FontStyle.ParagraphSmallMed}>{name}</Text>
    <Text style={pageStyles.note}>Per week</Text>
    <View style={styles.options}>
      {Array.from({ length: max + 1 }, (_, value) => (
        <CountOption key={value} value={value} activeOption={count} onPress={() => onChange(value)} />
      ))}
    </View>
  </View>
);

interface FrameProps {
  image: ImageSourcePropType;
  title: string;
  intro: string;
  onSave: () => void;
  onDismiss?: () => void;
  children: ReactNode;
}

function Frame({ image, title, intro, onSave, onDismiss, children }: FrameProps) {
  // The edit is handed over before the sheet is dismissed. The button wraps this in guarded, as a
  // double press would otherwise save and dismiss twice.
  const save = () => {
    onSave();
    onDismiss?.();
  };
  return (
    <Sheet onDismiss={onDismiss} closeIcon="circle">
      <Image source={image} style={styles.image} />
      <Text role="heading" style={pageStyles.title}>
        {title}
      </Text>
      <Text style={pageStyles.intro}>{intro}</Text>
      {children}
      <View style={styles.buttons}>
        <Button type="primary" style={styles.save} onPress={guarded(save)}>
          Save
        </Button>
        <Button onPress={guarded(() => onDismiss?.())}>Cancel</Button>
      </View>
    </Sheet>
  );
}

/**
 * The draft covers all kits at once: several counts can be changed before one Save writes the
 * whole list.
 */
export function MealKitsSetting({ menuPreferences, setMenuPreferences, onDismiss }: CountSheetProps) {
  // A change finds its kit by identity and puts a copy in its place, while the other kits stay the
  // same objects. The list is neither reordered nor resized here, so the index serves as a stable
  // key.
  const [kits, setKits] = useState(menuPreferences.meal_kits_customizations);
  return (
    <Frame
      image={Resources.imgs.yk.mealKitsHeader}
      title="Customize your weekly Meal Kits"
      intro="Ingredients & easy-to-follow recipes for home-cooked meals"
      onSave={() => setMenuPreferences({ ...menuPreferences, meal_kits_customizations: kits })}
      onDismiss={onDismiss}
    >
      {kits.map((kit, index) => (
        <CountChoice
          key={index}
          name={getKitName(kit)}
          max={MAX_RECIPES}
          count={kit.recipe_per_week}
          onChange={(recipe_per_week) =>
            setKits(kits.map((one) => (one === kit ? { ...kit, recipe_per_week } : one)))
          }
        />
      ))}
    </Frame>
  );
}

export function PreparedAndReadySetting({ menuPreferences, setMenuPreferences, onDismiss }: CountSheetProps) {
  // The hook has to run before the early return, because React needs the same hooks in the same
  // order on each render.
  const [trays, setTrays] = useState(menuPreferences.prepare_and_ready_customization);
  // Without a trays record there is nothing to customize, so no sheet is drawn. A record with a
  // count of 0 still shows the sheet.
  if (!trays) return null;
  return (
    <Frame
      image={Resources.imgs.yk.preparedHeader}
      title="Customize your weekly Prepared & Ready"
      intro="Pre-made meals delivered fresh and done in minutes"
      onSave={() => setMenuPreferences({ ...menuPreferences, prepare_and_ready_customization: trays })}
      onDismiss={onDismiss}
    >
      <CountChoice
        name="Trays - 1 serving each"
        max={MAX_TRAYS}
        count={trays.tray_per_week}
        onChange={(tray_per_week) => setTrays({ ...trays, tray_per_week })}
      />
    </Frame>
  );
}

/**
 * An option is round because its radius, 20, is half its side, 40, so change them together. The
 * image's negative margins shift it up and to the left of where the sheet's content begins.
 */
const styles = StyleSheet.create({
  image: {
    width: scale(375),
    height: scale(140),
    marginTop: scale(-48),
    marginLeft: scale(-24),
    marginBottom: scale(20),
  },
  choice: { marginBottom: scale(16) },
  options: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    columnGap: scale(17),
    rowGap: scale(12),
    marginTop: scale(8),
  },
  option: {
    width: scale(40),
    height: scale(40),
    borderRadius: scale(20),
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: Color.Border.Default,
  },
  buttons: { alignItems: 'center', gap: scale(8), marginTop: scale(8) },
  save: { width: '100%' },
});
