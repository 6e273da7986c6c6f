/*
 * Draws one value of an option as a row that can be chosen, counted or sold out. The parent owns
 * the selection: the row gets its quantity as a prop and reports taps through `onTap`, where
 * `isSelected` tells whether to add a unit or take one away. `useOptionValueQty` turns the units
 * needed into a stock text and a sold-out flag, which in turn dim the row and block the plus.
 * Prices depend on a context, so they can change while the memoized row itself is not rendered
 * again.
 */
import { createContext, memo, use } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { CircleCount, PreviewImage, QuantityIcon, testID, Text } from '@/component';
import { CommonIcon } from '@/component/icon/CommonIcon';
import { ImageSkeleton } from '@/component/ItemPage';
import { SoldOutIcon } from '@/component/SoldOutIcon/SoldOutIcon';
import { commonSvg } from '@/resources/icons/commonSvg';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';
import { ItemCustomizationTypeView } from '@/shared/vocabulary';
import type { MenuItemOption, MenuItemOptionValue, ValueTap } from '../../type';
import { useOptionValueQty } from './context';

interface FeatureOptionValueProps {
  option: MenuItemOption;
  /** With its `index`. */
  value: MenuItemOptionValue;
  /** The units that are shown as chosen. */
  selectedQty: number;
  /**
   * Colours this row's top border as the lower edge of the chosen row above, which leaves its own
   * bottom border transparent.
   */
  previousSelected: boolean;
  /** The whole dish is sold out. */
  isSoldOut: boolean;
  /** Of dishes. */
  quantity: number;
  /**
   * `isSelected: false` asks for one more unit, `true` for one less. The plus therefore sends
   * `false` although the value is already chosen.
   */
  onTap: (tap: ValueTap) => void;
}

const { SINGLE_SELECT, MULTI_SELECT } = ItemCustomizationTypeView;

/**
 * Tells whether a value's price shows. The last free unit brings out every price at once, and through a context
 * that renders only these lines again, not the whole rows.
 */
export const ShowPriceContext = createContext<(valueId: string) => boolean>(() => true);

/**
 * A price shows when the context allows it and it is not zero, so a free value never reads "+" and
 * a zero amount. Without a price or a stock text, no empty line is left under the name.
 */
function Notes({ value, limitedQty }: { value: MenuItemOptionValue; limitedQty: string }) {
  const showPrice = use(ShowPriceContext)(value.id) && !!value.price;
  if (!showPrice && !limitedQty) return null;
  return (
    <View style={styles.notes}>
      {showPrice && (
        <Text {...testID(`${value.name}_option_value_price`)} style={styles.price}>
          {`+${value.formatted_price}`}
        </Text>
      )}
      {!!limitedQty && (
        <Text {...testID(`${value.name}_limited_qty_text`)} style={styles.stock}>
          {limitedQty}
        </Text>
      )}
    </View>
  );
}

/**
 * Rendered for a chosen value. Which mark it gets depends on the option's type: a check where one
 * unit is the limit, a counter where several are possible, and nothing for other types.
 */
function SelectedMark({
  option,
  value,
  selectedQty,
  onTap,
  isShort,
}: FeatureOptionValueProps & { isShort: boolean }) {
  // An option without a type counts as single select. A none-type value gets the check even in a
  // multi-select option, as there is no sense in counting it.
  if (value.is_none_type || (option.custom_type ?? SINGLE_SELECT) === SINGLE_SELECT) {
    return (
      <View {...testID(`${value.name}_selected`)}>
        <CommonIcon xml={commonSvg.checkBadge24} color="Icon.Highlight" width={24} height={24} />
      </View>
    );
  }
  if (option.custom_type !== MULTI_SELECT) return null;

  // A missing or zero `max_choices` sets no limit, which is why this is `||` and not `??`. With a
  // maximum of 3, the third unit makes the plus inactive. A stock text does so at once, whatever
  // the maximum.
  const isFull = isShort || selectedQty >= (option.max_choices || Infinity);
  // The minus is a bare icon without a handler: a tap on it lands on the row, whose `toggle` takes
  // a unit away from a chosen value. Just the plus needs its own `Pressable`.
  return (
    <View style={styles.counter}>
      <QuantityIcon type="minus" size="small" />
      <CircleCount
        num={selectedQty}
        innerTestID={value.name}
        style={styles.count}
        textStyle={styles.countText}
      />
      {/* Never `disabled`: the tap would fall through to the row and take a unit away. */}
      <Pressable
        role="button"
        aria-label={`One more ${value.name}`}
        hitSlop={CommonStyles.hitSlop20}
        onPress={() => isFull || onTap({ option, value, isSelected: false })}
      >
        <QuantityIcon type="plus" size="small" disabled={isFull} />
      </Pressable>
    </View>
  );
}

/** A tap adds the value, or takes one of its units away. */
export const FeatureOptionValue = memo(function FeatureOptionValue(props: FeatureOptionValueProps) {
  const { option, value, selectedQty, isSoldOut, onTap } = props;
  const { name, image_url, index } = value;
  const isSelected = selectedQty > 0;
  // The stock has to cover all the dishes: 2 units in each of 3 dishes need 6. A quantity of 0 is
  // treated as one dish, and a value that is not chosen needs 0.
  const needed = selectedQty * (props.quantity || 1);
  const { limitedQty, valueSoldOut } = useOptionValueQty({ value, quantity: needed, isSelected });
  // Either cause blocks the row and its checkbox. The sold-out icon below is kept for the value's
  // own case, since a sold-out dish would otherwise repeat it on its rows.
  const disabled = isSoldOut || valueSoldOut;
  // Shared by the row and the checkbox around the name. The inner `Pressable` takes the touch when
  // the name is tapped, so one tap calls this once.
  const toggle = () => onTap({ option, value, isSelected });

  return (
    // On an iPhone, an accessible row would hide its plus and its texts from VoiceOver. The name stands for it instead.
    <Pressable
      {...testID(`${name}_option`)}
      accessible={false}
      focusable={false}
      disabled={disabled}
      style={({ pressed }) => [
        styles.row,
        props.previousSelected && styles.belowSelected,
        option.values.length === 1 && styles.single,
        isSelected && styles.selected,
        isSelected && index === option.values.length - 1 && styles.selectedLast,
        pressed && styles.pressed,
      ]}
      onPress={toggle}
    >
      <View style={[styles.content, disabled && styles.disabled]}>
        {!!image_url && (
          <PreviewImage
            useOriginalUrl
            showPlaceholderImg
            size="56x56"
            source={{ uri: image_url }}
            skeletonView={skeleton}
          />
        )}
        <View style={styles.texts}>
          <Pressable
            role="checkbox"
            aria-checked={isSelected}
            disabled={disabled}
            style={({ pressed }) => pressed && styles.pressed}
            onPress={toggle}
          >
            <Text style={FontStyle.ParagraphSmall}>{name}</Text>
          </Pressable>
          <Notes {...{ value, limitedQty }} />
        </View>
      </View>
      {valueSoldOut && !isSoldOut && (
        <SoldOutIcon
          size="small"
          testId={`${name}_sold_out_icon`}
          style={image_url ? styles.badgeOnImage : styles.badgeAtEnd}
        />
      )}
      {isSelected && <SelectedMark {...props} isShort={!!limitedQty} />}
    </Pressable>
  );
});

/**
 * Declared below the component but read while it renders, by which time the module has finished
 * loading.
 */
const skeleton = <ImageSkeleton size={56} />;
/**
 * The frame around a chosen row is put together from two rows. With three values and the middle
 * one chosen, row 1 draws the top and sides, and row 2 draws the lower edge as its own top border
 * through `belowSelected`. The last value, index 2 of 3, has no row after it, so `selectedLast`
 * colours its bottom border. These styles must stay after `row` in the list, because later entries
 * win.
 */
const FRAME = Color.Border.InteractiveSelected;

// Every row has all four borders, so that choosing one moves nothing.
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scale(8),
    marginHorizontal: scale(18),
    paddingHorizontal: scale(11),
    paddingVertical: scale(8),
    borderWidth: scale(1),
    borderColor: 'transparent',
    borderTopColor: Color.Border.Default,
  },
  belowSelected: { borderTopColor: FRAME },
  single: { borderBottomColor: Color.Border.Default },
  selected: {
    borderTopColor: FRAME,
    borderLeftColor: FRAME,
    borderRightColor: FRAME,
    backgroundColor: Color.Surface.Default,
  },
  selectedLast: { borderBottomColor: FRAME },
  pressed: { opacity: 0.8 },
  content: { flex: 1, minHeight: scale(44), flexDirection: 'row', alignItems: 'center', gap: scale(12) },
  disabled: { opacity: 0.5 },
  texts: { flex: 1 },
  notes: { flexDirection: 'row', flexWrap: 'wrap', columnGap: scale(8) },
  price: { ...FontStyle.ParagraphXSmall, color: Color.Text.Subdued },
  stock: { ...FontStyle.ParagraphXSmall, color: Color.Text.Highlight },
  badgeOnImage: { left: scale(5), bottom: scale(4) },
  badgeAtEnd: { position: 'relative' },
  counter: { flexDirection: 'row', alignItems: 'center', gap: scale(14) },
  count: { backgroundColor: Color.Surface.Highlight },
  countText: { color: Color.Text.OnInteractive },
});
