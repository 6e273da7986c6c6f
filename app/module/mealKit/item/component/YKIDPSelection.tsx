/*
 * Draws up to two radio lists, one for servings and one for variants, through the shared
 * OptionList. No selection is kept here: a tap dispatches an action, and the new choice comes back
 * through activeItem and servingsSize. The servings list depends on the product allowing that
 * choice, the variant list on there being more than one variant.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { CheckboxActive, Text } from '@/component';
import { CommonIcon } from '@/component/icon/CommonIcon';
import { sectionStyles } from '@/component/ItemPage';
import { dispatch } from '@/framework';
import { commonSvg } from '@/resources/icons/commonSvg';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';
import { YKIDPActions } from '../../common/actions';
import type { YKProductDetailRecord, YKProductVariantRecord } from '../../common/type';
import type { YKIDPState } from '../type';

/**
 * One radio row. The caller works out isSelected from the module state, so OptionList needs to
 * know nothing of servings or variants.
 */
interface Option {
  label: string;
  price?: ReactNode;
  isSelected: boolean;
  select: () => void;
}

interface YKIDPSelectionProps extends Pick<YKIDPState, 'activeItem' | 'servingsSize'> {
  response: YKProductDetailRecord;
  isSS: boolean;
  /** The button was pressed before the servings were chosen. */
  showRequired: boolean;
}

/**
 * Each size is both the label's number and the value dispatched; getPrices later divides it by the
 * variant's serving size.
 */
const SERVINGS = [2, 4];

/**
 * isMissing changes colours and nothing else. The counter and the check mark come from the options
 * themselves, so the caller must keep isMissing false while an option is selected, or a "1/1"
 * would show in the warning colour.
 */
function OptionList({ title, options, isMissing }: { title: string; options: Option[]; isMissing: boolean }) {
  const hasChoice = options.some(({ isSelected }) => isSelected);
  // Rows draw a top border but no bottom one, so neighbours share a single line. The frame of a
  // selected row is therefore closed by the next row, which colours its own top border; the last
  // row has no successor and gets a bottom border instead. For the first row options[-1] is
  // undefined, hence the optional chaining.
  return (
    <View role="radiogroup" style={sectionStyles.topRule}>
      <View style={styles.heading}>
        <View style={sectionStyles.row}>
          <Text style={[sectionStyles.title, styles.fill]}>{title}</Text>
          {hasChoice && <CheckboxActive />}
          <Text style={[FontStyle.ParagraphXSmallMed, isMissing && styles.warning]}>
            {hasChoice ? '1/1' : '0/1'}
          </Text>
        </View>
        <Text style={[styles.required, isMissing && [styles.warning, styles.warningChip]]}>Required</Text>
      </View>
      {options.map(({ label, price, isSelected, select }, index) => (
        <Pressable
          key={index}
          role="radio"
          aria-checked={isSelected}
          style={[
            styles.option,
            options[index - 1]?.isSelected && styles.afterSelected,
            isSelected && styles.selected,
            isSelected && index === options.length - 1 && styles.lastSelected,
          ]}
          onPress={select}
        >
          <View style={styles.fill}>
            <Text style={FontStyle.ParagraphSmallMed}>{label}</Text>
            {price}
          </View>
          {isSelected && (
            <CommonIcon xml={commonSvg.checkBadge24} color="Surface.YKBlueLine" width={24} height={24} />
          )}
        </Pressable>
      ))}
    </View>
  );
}

/**
 * Without a formatted extra price nothing is shown, not even the struck-out one. Subscribers see
 * their own extra price, preceded by the regular one if it isn't 0: an additional_price of 5
 * appears as a struck-out "$5.00".
 */
function ExtraPrice({ variant, isSS }: { variant: YKProductVariantRecord; isSS: boolean }) {
  const price = isSS
    ? variant.formatted_subscribe_and_save_additional_price
    : variant.formatted_additional_price;
  return price ? (
    <View style={styles.prices}>
      {isSS && !!variant.additional_price && (
        <Text style={styles.formerPrice}>{`$${variant.additional_price.toFixed(2)}`}</Text>
      )}
      <Text style={FontStyle.ParagraphXSmall}>{price}</Text>
    </View>
  ) : null;
}

/**
 * The two lists warn at different times: servings once the button has been pressed without them,
 * variants as soon as none is active. A product with a single variant gets no list, so its
 * activeItem has to be set elsewhere.
 */
export const YKIDPSelection = ({
  response,
  servingsSize,
  activeItem,
  isSS,
  showRequired,
}: YKIDPSelectionProps) => (
  <View style={styles.selection}>
    {response.product_basic.can_choose_servings && (
      <OptionList
        title="Choose your servings"
        isMissing={showRequired && !servingsSize}
        options={SERVINGS.map((size) => ({
          label: `${size} servings`,
          isSelected: size === servingsSize,
          select: () => dispatch(YKIDPActions.setServingsSize(size)),
        }))}
      />
    )}
    {!!response.items && response.items.length > 1 && (
      <OptionList
        title="Choose an Option"
        isMissing={!activeItem}
        options={response.items.map((variant) => ({
          label: variant.customization_display_name ?? '',
          price: <ExtraPrice variant={variant} isSS={isSS} />,
          isSelected: variant.id === activeItem?.id,
          // The whole variant is dispatched, since prices, ingredients and steps are read from
          // activeItem. The selected row is found by id, so it doesn't matter whether the state
          // holds the same object.
          select: () => dispatch(YKIDPActions.setActiveItem(variant)),
        }))}
      />
    )}
  </View>
);

/**
 * The options' side padding is 1 less than the usual to make up for their border of 1, which keeps
 * the labels in line with the heading.
 */
const styles = StyleSheet.create({
  selection: { backgroundColor: Color.Surface.Subdued },
  fill: { flex: 1 },
  heading: {
    gap: scale(4),
    paddingHorizontal: CommonStyles.padding,
    paddingTop: scale(24),
    paddingBottom: scale(16),
  },
  required: { ...FontStyle.ParagraphXSmall, alignSelf: 'flex-start' },
  warning: { color: Color.Text.Warning },
  warningChip: {
    paddingHorizontal: scale(6),
    borderRadius: scale(2),
    backgroundColor: Color.Surface.Critical,
  },
  option: {
    minHeight: scale(54),
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: CommonStyles.padding - 1,
    paddingVertical: scale(8),
    borderWidth: 1,
    borderBottomWidth: 0,
    borderColor: 'transparent',
    borderTopColor: Color.Border.Default,
    backgroundColor: Color.Surface.Default,
  },
  selected: {
    borderColor: Color.Surface.YKBlueLine,
    borderTopColor: Color.Surface.YKBlueLine,
    backgroundColor: Color.Surface.YKDefault,
  },
  afterSelected: { borderTopColor: Color.Surface.YKBlueLine },
  lastSelected: { borderBottomWidth: 1 },
  prices: { flexDirection: 'row', gap: scale(6) },
  formerPrice: { ...FontStyle.ParagraphXSmall, color: Color.Text.Subtle, textDecorationLine: 'line-through' },
});
