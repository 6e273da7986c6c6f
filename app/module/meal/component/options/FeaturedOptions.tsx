/*
 * Lays out a dish's options as stacked blocks, each with a heading, a counter and hints above one
 * row per value. The selection comes from the customization context and taps go back through its
 * setCustomizationValue, so no choice is stored here. Each block also reports its vertical
 * position, and the collected positions go to setNavOffset, which lets the screen scroll to an
 * option by its id.
 */
import { use, useCallback, useMemo, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { CheckboxActive, Text } from '@/component';
import { sectionStyles } from '@/component/ItemPage';
import { PositionedView } from '@/platform/view/PositionedView';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';
import { MealUtil } from '../../rules/MealUtil';
import { countUnits, getUnits } from '../../rules/SelectedOptionUtil';
import { isInStock } from '../../rules/stock';
import { breaksLimits } from '../../rules/validation';
import type { MenuItemOption } from '../../type';
import type { SectionOffsets } from '../useIDPScroll';
import { IDPCustomizationContext } from './context';
import { FeatureOptionValue, ShowPriceContext } from './FeatureOptionValue';

/**
 * The counter needs both limits to be non-zero, so an option without a minimum shows its hints
 * alone. With a minimum of 1 and a maximum of 3, two units give "2/3" with the check icon, and no
 * units give "0/3" without it.
 */
function FeaturedOptionHeader({ option }: { option: MenuItemOption }) {
  const { selectedData, isClickedBtn } = use(IDPCustomizationContext);
  const { name, min_choices: minChoices, max_choices: maxChoices, freemium } = option;
  const units = [...getUnits(selectedData, option.id)];
  // A broken limit stays unmarked until isClickedBtn is set, so an untouched option doesn't open
  // with a warning.
  const isFailing = isClickedBtn && breaksLimits({ optionData: option, selectedValues: units });
  const [hint, secondHint] = MealUtil.getSelectionHint({ minChoices, maxChoices, freemium });

  return (
    <View style={styles.header}>
      <View style={sectionStyles.row}>
        <Text role="heading" numberOfLines={1} style={[sectionStyles.title, styles.name]}>
          {name}
        </Text>
        {!!minChoices && !!maxChoices && (
          <View style={styles.counter}>
            {units.length >= minChoices && units.length <= maxChoices && (
              <CheckboxActive color="Icon.Highlight" />
            )}
            <Text style={[styles.hint, isFailing && styles.warning]}>{`${units.length}/${maxChoices}`}</Text>
          </View>
        )}
      </View>
      <View style={styles.hints}>
        <View style={isFailing && styles.patch}>
          <Text role={isFailing ? 'alert' : undefined} style={[styles.hint, isFailing && styles.warning]}>
            {hint}
          </Text>
        </View>
        {!!secondHint && <Text style={styles.hint}>{`, ${secondHint}`}</Text>}
      </View>
    </View>
  );
}

/** Rows get plain values, so that a tap renders only those that change. */
function FeaturedValues({ option, quantity }: { option: MenuItemOption; quantity: number }) {
  const { isSoldOut, selectedData, setCustomizationValue } = use(IDPCustomizationContext);
  // The copies with their index are kept while the option object is the same. Made anew on each
  // render, they would give every row a changed value prop.
  const values = useMemo(() => option.values.map((value, index) => ({ ...value, index })), [option]);
  const units = getUnits(selectedData, option.id);
  // A chosen value that is out of stock, or whose dish is sold out, counts as 0 here although its
  // units stay in selectedData.
  const shownUnits = values.map((value) =>
    !isSoldOut && isInStock(value) ? countUnits(units, value.id) : 0,
  );
  // A price can depend on the whole selection, so it's looked up through a context and not passed
  // as a prop. The function changes with the selection, and a reader of the context then renders
  // again even if its own props are equal.
  const showPrice = useCallback(
    (id: string) => {
      const isSelected = !isSoldOut && units.some((unit) => unit.id === id && isInStock(unit));
      return MealUtil.getShowPrice({ id, option, isSelected, selectedData, isSoldOut });
    },
    [option, units, selectedData, isSoldOut],
  );

  // The first row has nothing before it, so shownUnits[-1] is undefined and previousSelected is
  // false. With shownUnits of [0, 2, 0], only the third row gets true.
  return (
    <ShowPriceContext value={showPrice}>
      {values.map((value, index) => (
        <FeatureOptionValue
          key={value.id}
          {...{ option, value, quantity, isSoldOut }}
          selectedQty={shownUnits[index] ?? 0}
          previousSelected={!!shownUnits[index - 1]}
          onTap={setCustomizationValue}
        />
      ))}
    </ShowPriceContext>
  );
}

interface FeaturedOptionsProps {
  options: readonly MenuItemOption[];
  /** How many of the dish are ordered, where the context has another number. */
  quantity?: number;
}

/** An open block for each option. */
export function FeaturedOptions({ options, quantity }: FeaturedOptionsProps) {
  const context = use(IDPCustomizationContext);
  // A ref is enough, because a new position changes nothing that is drawn here.
  const offsets = useRef<SectionOffsets>({});
  const report = (optionId: string, y: number) => {
    // A new object is made for each report, so one handed out earlier isn't changed. Blocks at 0
    // and 240 send first one entry, then both.
    offsets.current = { ...offsets.current, [optionId]: { y } };
    context.setNavOffset(offsets.current);
  };

  return options.map((option, index) => (
    <PositionedView
      key={option.id}
      style={[styles.block, index === options.length - 1 && styles.lastBlock]}
      onPosition={(y) => report(option.id, y)}
    >
      <FeaturedOptionHeader option={option} />
      <FeaturedValues option={option} quantity={quantity ?? context.quantity} />
    </PositionedView>
  ));
}

const styles = StyleSheet.create({
  block: { backgroundColor: Color.Surface.Subdued },
  lastBlock: { paddingBottom: scale(24) },
  header: { paddingHorizontal: CommonStyles.padding, paddingTop: scale(28), paddingBottom: scale(14) },
  name: { flexShrink: 1 },
  counter: { flexDirection: 'row', alignItems: 'center', gap: scale(4), marginVertical: scale(-1) },
  hints: { flexDirection: 'row', marginTop: scale(4) },
  hint: { ...FontStyle.ParagraphXSmall, color: Color.Text.Subdued },
  warning: { color: Color.Text.Warning },
  patch: { paddingHorizontal: scale(6), borderRadius: scale(2), backgroundColor: Color.Surface.Critical },
});
