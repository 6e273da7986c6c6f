/*
 * Keeps the chosen ingredients in a horizontal strip, where each can lose a unit or lead to its
 * option section. Taps go up through `setValues`; the new selections come back as props, and an
 * effect compares them with the previous list to find the cell to scroll to. `StickyIngredients`
 * derives the list from the selections and ties the strip to the page's scrolling. The strip holds
 * no selection of its own, just the last list it saw.
 */
import { useEffect, useMemo, useRef } from 'react';
import { Pressable, ScrollView, StyleSheet, TouchableOpacity, View } from 'react-native';
import { AnimationCount, PreviewImage, Text } from '@/component';
import { CommonIcon } from '@/component/icon/CommonIcon';
import { ImageSkeleton } from '@/component/ItemPage';
import { useLater } from '@/component/useLater';
import { commonSvg } from '@/resources/icons/commonSvg';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { ignoreSecondTap } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import { MealUtil } from '../../rules/MealUtil';
import type { SelectedOptions, ValueTap } from '../../type';
import { type IDPScroll } from '../useIDPScroll';

/** The value is in the counted form. */
type Ingredient = Pick<ValueTap, 'option' | 'value'>;

/**
 * Both handlers pass through the strip untouched and are spread into each cell.
 */
interface Handlers {
  scrollToSection: (optionId: string) => void;
  setValues: (tap: ValueTap) => void;
}

/**
 * Both the width of a cell and the distance scrolled per cell. The two must stay equal, or the
 * strip would stop at the wrong ingredient, further off with each place.
 */
const STEP = scale(80);
const SCROLL_DELAY = 200;
const skeleton = <ImageSkeleton size={45} />;

function Cell({ option, value, scrollToSection, setValues }: Handlers & Ingredient) {
  const count = value.selected_quantity ?? 1;
  // `isSelected: true` marks the tap as one on a chosen value, which asks for one unit less. With
  // 3 units the page also moves to the option's section; with 1 the ingredient goes, and the page
  // stays where it is.
  const removeUnit = () => {
    if (count > 1) scrollToSection(option.id);
    // The next ingredient takes the place of one that goes.
    else ignoreSecondTap();
    setValues({ option, value, isSelected: true });
  };
  return (
    <Pressable accessible={false} style={styles.cell} onPress={() => scrollToSection(option.id)}>
      <View style={styles.image}>
        {value.image_url ? (
          <PreviewImage size="45x45" source={{ uri: value.image_url }} skeletonView={skeleton} />
        ) : (
          <CommonIcon xml={commonSvg.checkBadgeGray16} width={24} height={24} />
        )}
        {count > 1 && <AnimationCount count={count} style={styles.count} textStyle={styles.countText} />}
        <TouchableOpacity
          accessibilityRole="button"
          accessibilityLabel={`Remove ${value.name}`}
          hitSlop={CommonStyles.hitSlop20}
          style={styles.minus}
          onPress={removeUnit}
        >
          <CommonIcon xml={commonSvg.minus20} width={20} height={20} />
        </TouchableOpacity>
      </View>
      <Text numberOfLines={2} style={styles.name}>
        {value.name}
      </Text>
    </Pressable>
  );
}

/** The place of the value that was just added, else of the one whose count changed; -1 when there is neither. */
function findChange(before: readonly Ingredient[], after: readonly Ingredient[]): number {
  // Values are matched by id, so the order of the lists does not matter for finding a change. With
  // a×1, b×1 before and a×1, b×2 after, nothing is added and the second search returns 1. A
  // removal alone returns -1, as the remaining values have equal counts.
  const counts = new Map(before.map(({ value }) => [value.id, value.selected_quantity]));
  // `has` rather than `get`, because a known value may have an undefined quantity and would
  // otherwise look new.
  const added = after.findIndex(({ value }) => !counts.has(value.id));
  return added >= 0
    ? added
    : after.findIndex(({ value }) => counts.get(value.id) !== value.selected_quantity);
}

interface IngredientScrollBarProps extends Handlers {
  selectedIngredients: readonly Ingredient[];
  bottomShadowVisible: boolean;
}

/** The chosen values side by side. It scrolls to the one that changes. */
export function IngredientScrollBar({
  selectedIngredients,
  bottomShadowVisible,
  ...handlers
}: IngredientScrollBarProps) {
  const later = useLater();
  const strip = useRef<ScrollView>(null);
  // Starts as the first list, so the effect's first run finds no change and the strip does not
  // move on opening. A ref also lets the effect store the new list without another render.
  const previous = useRef(selectedIngredients);

  useEffect(() => {
    const changed = findChange(previous.current, selectedIngredients);
    // Stored even when nothing is to be scrolled to, for instance after a removal. Otherwise the
    // next comparison would run against an outdated list.
    previous.current = selectedIngredients;
    // The strip may be gone when the delay ends, if the last ingredient was removed meanwhile; the
    // optional call then does nothing. The third cell has index 2, so it scrolls by two steps.
    if (changed >= 0) later(SCROLL_DELAY, () => strip.current?.scrollTo({ x: STEP * changed }));
  }, [selectedIngredients, later]);

  // Must stay below the hooks, which React needs in the same order on each render. The component
  // also stays mounted while empty, so `previous` holds the empty list and the next ingredient
  // counts as added at index 0.
  if (selectedIngredients.length === 0) return null;
  return (
    <View style={[styles.strip, bottomShadowVisible && styles.shadow]}>
      <ScrollView
        ref={strip}
        horizontal
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.cells}
      >
        {selectedIngredients.map((ingredient) => (
          <Cell key={`${ingredient.option.id}/${ingredient.value.id}`} {...ingredient} {...handlers} />
        ))}
      </ScrollView>
    </View>
  );
}

interface StickyIngredientsProps extends Pick<Handlers, 'setValues'> {
  scrolling: IDPScroll;
  selectedOptions: SelectedOptions;
}

/** The strip under the header while a dish is being built. Hidden, it stays laid out, so that jumps allow for it. */
export function StickyIngredients({ scrolling, selectedOptions, setValues }: StickyIngredientsProps) {
  // Keeps the same array while the selections are unchanged, so a render for another reason, such
  // as a new scroll state, does not run the strip's effect again.
  const ingredients = useMemo(() => MealUtil.getSelectedIngredients(selectedOptions), [selectedOptions]);
  // Hiding works by opacity, stacking order and `pointerEvents`, together with `aria-hidden` for
  // screen readers. Unmounting would take away the layout that `onLayout` reports.
  const isHidden = !scrolling.showSelectSection;
  return (
    <View
      aria-hidden={isHidden}
      style={[styles.sticky, { top: scrolling.topHeight }, isHidden && styles.hidden]}
      onLayout={scrolling.setTopSelectionOffset}
    >
      <IngredientScrollBar
        bottomShadowVisible
        selectedIngredients={ingredients}
        scrollToSection={scrolling.scrollTo}
        setValues={setValues}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  sticky: { position: 'absolute', left: 0, right: 0, zIndex: 2 },
  hidden: { opacity: 0, zIndex: -1, pointerEvents: 'none' },
  strip: { zIndex: 2, backgroundColor: Color.Background.Default },
  shadow: { boxShadow: '0 4px 8px rgba(35, 31, 32, 0.08)' },
  cells: { paddingHorizontal: scale(16) },
  cell: {
    width: STEP,
    height: scale(98),
    alignItems: 'center',
    paddingTop: scale(10),
    paddingHorizontal: scale(2),
  },
  image: { width: scale(45), height: scale(45), alignItems: 'center', justifyContent: 'center' },
  count: {
    position: 'absolute',
    top: scale(-6),
    left: scale(-10),
    width: scale(20),
    height: scale(20),
    backgroundColor: CommonStyles.color.lightForestGreen,
  },
  countText: { color: Color.Text.OnInteractive },
  minus: { position: 'absolute', top: scale(-6), right: scale(-10) },
  name: { ...FontStyle.ParagraphXXSmallMed, marginTop: scale(4), lineHeight: scale(15), textAlign: 'center' },
});
