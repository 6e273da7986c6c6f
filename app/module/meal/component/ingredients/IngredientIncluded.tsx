/*
 * Shows the chosen ingredients of a dish in a two-column grid, above a button that opens the
 * option editor. The selections arrive with the editor's other parameters and serve twice: the
 * grid is worked out from them on each render, and the same object is handed to the editor on a
 * tap. With nothing to list, the heading and grid go but the button stays. A sold-out dish
 * disables the button and drops the sold-out marks of the single ingredients.
 */
import { StyleSheet, View } from 'react-native';
import { Button, CircleCount, PreviewImage, Text } from '@/component';
import { ImageSkeleton, sectionStyles } from '@/component/ItemPage';
import { SoldOutIcon } from '@/component/SoldOutIcon/SoldOutIcon';
import { Navigation } from '@/service/Navigation';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { guarded } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import { CustomizationEvent } from '../../event/CustomizationEvent';
import { MealUtil } from '../../rules/MealUtil';
import { isPresetIngredient } from '../../rules/selection';
import type { CustomizationDetailParams, MenuItemDetail, MenuItemOptionValue } from '../../type';

/**
 * The props are the editor's own route parameters, apart from `data`, which is filled from
 * `mealData` at the tap, and `needValidate`, which is not passed from here.
 */
interface IngredientIncludedProps extends Omit<CustomizationDetailParams, 'data' | 'needValidate'> {
  mealData: MenuItemDetail;
  isBYOItem: boolean;
  itemSoldOut: boolean;
  /**
   * The event's `item` is left out because `customize` adds it from `mealData`.
   */
  eventData: Omit<Parameters<typeof CustomizationEvent.viewedCustomizationDetail>[0], 'item'>;
}

/**
 * One element serves all cells, since it depends on nothing in them.
 */
const skeleton = <ImageSkeleton size={60} />;

function Cell({ value, isSoldOut }: { value: MenuItemOptionValue; isSoldOut: boolean }) {
  // A value without a quantity counts as one unit, and one unit shows no number. A quantity of 2
  // is the first to bring up the circle.
  const count = value.selected_quantity ?? 1;
  return (
    <View style={styles.cell}>
      <View style={[styles.content, isSoldOut && styles.dimmed]}>
        {!!value.image_url && (
          <PreviewImage size="60x60" source={{ uri: value.image_url }} skeletonView={skeleton} />
        )}
        <Text numberOfLines={3} style={styles.name}>
          {value.name}
        </Text>
      </View>
      {count > 1 && <CircleCount num={count} style={styles.count} textStyle={styles.countText} />}
      {isSoldOut && (
        <SoldOutIcon size="small" style={value.image_url ? styles.badgeOnImage : styles.badgeAtEnd} />
      )}
    </View>
  );
}

/** What a preset or built dish holds, with the way to the option editor. */
export function IngredientIncluded({
  mealData,
  isBYOItem,
  itemSoldOut,
  eventData,
  ...editor
}: IngredientIncludedProps) {
  // Read from `editor` rather than split off from it, so the selections still travel with the
  // spread in `customize`.
  const { selectedOptions } = editor;
  // A dish the guest builds lists all that is selected; other dishes list just the values whose
  // option passes `isPresetIngredient`.
  const values = MealUtil.getSelectedIngredients(selectedOptions)
    .filter(({ option }) => isBYOItem || isPresetIngredient(option))
    .map(({ value }) => value);
  // Even indexes each start a row of up to two values, and odd ones add an empty array that
  // `flatMap` drops. Five values give slices 0–1, 2–3 and 4, so the last row holds a single
  // half-width cell.
  const rows = values.flatMap((_, index) => (index % 2 === 0 ? [values.slice(index, index + 2)] : []));
  // `selectedOptions` comes after the spread so that the current selections, not any carried by
  // `mealData`, are compared with the defaults.
  const isChanged = MealUtil.compareDefaultSelectedOptions({ ...mealData, selectedOptions });
  const presetTitle = isChanged ? 'UPDATED SELECTIONS' : "WHAT'S INCLUDED";

  // The event goes out before the switch. `data` likewise follows the spread, so the editor
  // receives this dish.
  const customize = () => {
    CustomizationEvent.viewedCustomizationDetail({ ...eventData, item: mealData });
    Navigation.switch('CustomizationDetail', { ...editor, data: mealData });
  };

  return (
    <View style={styles.block}>
      {rows.length > 0 && (
        <View style={styles.grid}>
          <Text role="heading" style={[sectionStyles.title, styles.title]}>
            {isBYOItem ? 'YOUR SELECTIONS' : presetTitle}
          </Text>
          {rows.map((row, index) => (
            <View key={index} style={[sectionStyles.topRule, styles.row]}>
              {row.map((value) => (
                <Cell
                  key={value.id}
                  value={value}
                  isSoldOut={!itemSoldOut && MealUtil.isItemSoldOut(value.max_available_qty)}
                />
              ))}
            </View>
          ))}
        </View>
      )}
      <Button type="outlined" disabled={itemSoldOut} onPress={guarded(customize)}>
        Customize
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { marginHorizontal: CommonStyles.padding, marginBottom: scale(32) },
  grid: { marginBottom: scale(24) },
  title: { marginTop: scale(8), marginBottom: scale(16) },
  row: { flexDirection: 'row' },
  cell: { width: '50%', minHeight: scale(76), flexDirection: 'row', alignItems: 'center' },
  content: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  dimmed: { opacity: 0.4 },
  name: { ...FontStyle.ParagraphXSmallMed, flex: 1, marginLeft: scale(12), marginRight: scale(4) },
  count: { position: 'absolute', top: scale(4), left: scale(-6), backgroundColor: Color.Surface.Highlight },
  countText: { color: Color.Text.OnInteractive },
  badgeOnImage: { left: scale(12) },
  badgeAtEnd: { position: 'relative', marginRight: scale(8) },
});
