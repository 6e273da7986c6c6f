/*
 * Draws one restaurant's cart lines with their options, warnings, subtotal and delete button. Each
 * cart entry is first reduced to the menu item or bundle it holds, entries with neither are
 * dropped, and the rest become CartLine rows. A row shows at most one status, picked by a fixed
 * order of checks, with notes on missing ingredients kept separate. Pressing a row calls the
 * parent's modify, whereas the delete button dispatches to the shopCart module directly.
 */
import { Image, Pressable, StyleSheet, TouchableOpacity, View } from 'react-native';
import { CircleCount, testID, Text } from '@/component';
import { HighLightItemDescription } from '@/component/Text/HighLightItemDescription';
import { actionsOf, dispatch } from '@/framework';
import { MealUtil } from '@/module/meal';
import { Resources } from '@/resources';
import type { OutOfStockIngredient } from '@/service/api/records/dish';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import type { Maybe } from '@/shared/format/Maybe';
import { guarded } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import { ItemTypeView, MenuItemSubTypeView } from '@/shared/vocabulary';
import { needsConfirming } from '../inventory';
import { isMenuLine, nameOf } from '../lines';
import { ShopCartUtil } from '../ShopCartUtil';
import type { CartItemRecord, CartLineRecord } from '../type';

/**
 * The index tells the receiver which restaurant the line was listed under, so it can look that
 * restaurant up in its own list.
 */
export type ModifyLine = (line: CartLineRecord, restaurantIndex: number) => void;

interface RestaurantCartItemsProps {
  cartItems: Maybe<readonly CartItemRecord[]>;
  modify: ModifyLine;
  alcoholUnsupport?: boolean;
  restaurantIndex: number;
}

interface CartLineProps {
  line: CartLineRecord;
  alcoholUnsupport?: boolean;
  onPress: () => void;
}

/**
 * The type decides, not which field is filled: a BUNDLE_ITEM entry yields bundle_item even if
 * menu_item is set too. Any other type gives null.
 */
function shownLineOf({ type, menu_item, bundle_item }: CartItemRecord): Maybe<CartLineRecord> {
  if (type === ItemTypeView.MENU_ITEM) return menu_item;
  return type === ItemTypeView.BUNDLE_ITEM ? bundle_item : null;
}

/**
 * The first match wins. A sold-out alcoholic line in a cart where alcohol is unsupported reads
 * 'Not available', not 'Sold out'. The line's own inventory message comes last and may be missing,
 * in which case no warning appears.
 */
function statusTextOf({ line, alcoholUnsupport }: CartLineProps): Maybe<string> {
  // A menu line is judged by its sub type, while a bundle carries a ready-made flag for its
  // contents.
  const hasAlcohol = isMenuLine(line)
    ? line.sub_type === MenuItemSubTypeView.ALCOHOLIC_BEVERAGE
    : line.has_alcohol_item;
  if (alcoholUnsupport && hasAlcohol) return 'Not available';
  if (ShopCartUtil.isCartItemSoldOut(line)) return 'Sold out';
  return needsConfirming(line) ? 'Confirm dish selections' : line.inventory_insufficient_error_msg;
}

/**
 * Missing or empty text draws nothing, so callers can pass a status without checking it. The test
 * ids keep the same ending whatever the text says, and are left off when no testName is given.
 */
const Warning = ({ text, testName }: { text: Maybe<string>; testName?: string }) =>
  text ? (
    <View style={styles.warning}>
      <Image
        {...(testName && testID(`${testName}_sold_out_icon`))}
        source={Resources.icons.cart.warning}
        style={styles.warningIcon}
      />
      <Text {...(testName && testID(`${testName}_sold_out_text`))} style={styles.warningText}>
        {text}
      </Text>
    </View>
  ) : null;

/**
 * Drawing nothing for missing text also avoids the gap that the style's top margin would leave.
 */
const Description = ({ text, testId }: { text: Maybe<string>; testId?: string }) =>
  text ? (
    <HighLightItemDescription
      description={text}
      testId={testId}
      style={styles.description}
      boldStyle={styles.bold}
    />
  ) : null;

function CartLine(props: CartLineProps) {
  const { line, onPress } = props;
  const name = nameOf(line);
  const isSoldOut = ShopCartUtil.isCartItemSoldOut(line);
  const status = <Warning text={statusTextOf(props)} testName={name} />;
  // A function, because a menu line has one ingredient list and a bundle has one per choice. On a
  // sold-out line it returns false, which renders nothing, so the status stands alone.
  const ingredientNote = (ingredients: Maybe<OutOfStockIngredient[]>) =>
    !isSoldOut && <Warning text={MealUtil.getIngredientsOOS(ingredients, true)} />;

  // Setting accessible to false keeps the outer Pressable from merging its children into one
  // element, so screen readers can still reach the delete button inside. A sold-out line fades its
  // head and hides the subtotal but keeps the delete button.
  return (
    <Pressable {...testID(`${name}_cart_item`)} accessible={false} style={styles.line} onPress={onPress}>
      <View style={[styles.head, isSoldOut && styles.faded]}>
        <CircleCount num={line.quantity} innerTestID={name} />
        <Text style={styles.name}>{name}</Text>
      </View>
      <View style={styles.details}>
        {isMenuLine(line) ? (
          <>
            <Description text={line.option_value_description} testId={`${name}_option`} />
            {status}
            {ingredientNote(line.oos_ingredient_items)}
          </>
        ) : (
          <>
            {line.choice_values?.map(({ description, oos_ingredient_items }, index) => (
              <View key={index}>
                <Description text={description} />
                {ingredientNote(oos_ingredient_items)}
              </View>
            ))}
            {status}
          </>
        )}
        <View style={styles.foot}>
          {!isSoldOut && (
            <Text {...testID(`${name}_subtotal`)} style={FontStyle.ParagraphSmall}>
              {line.subtotal}
            </Text>
          )}
          <TouchableOpacity
            accessibilityLabel={`Remove ${name}`}
            {...testID(`${name}_delete_button`)}
            accessibilityRole="button"
            hitSlop={CommonStyles.hitSlop20}
            style={styles.delete}
            // The next line moves up into this one's place.
            onPress={guarded(() => dispatch(actionsOf('shopCart').deleteItem(line, false)))}
          >
            <Image source={Resources.icons.trash.small} style={styles.trash} />
          </TouchableOpacity>
        </View>
      </View>
    </Pressable>
  );
}

/**
 * Mapping a null line to an empty array filters and unwraps in one pass: three entries of which
 * one has another type give two rows. Keying by line id keeps each row tied to its line when
 * another is deleted. Missing cartItems leaves the fragment empty.
 */
export const RestaurantCartItems = ({
  cartItems,
  modify,
  alcoholUnsupport,
  restaurantIndex,
}: RestaurantCartItemsProps) => (
  <>
    {cartItems
      ?.flatMap((entry) => shownLineOf(entry) ?? [])
      .map((line) => (
        <CartLine
          key={line.id}
          line={line}
          alcoholUnsupport={alcoholUnsupport}
          onPress={() => modify(line, restaurantIndex)}
        />
      ))}
  </>
);

/**
 * The automatic left margin on the delete button pushes it to the right edge, also when no
 * subtotal stands before it.
 */
const styles = StyleSheet.create({
  line: { paddingVertical: scale(16), borderBottomWidth: 1, borderColor: Color.Border.Default },
  head: { flexDirection: 'row', alignItems: 'flex-start', gap: scale(12) },
  faded: { opacity: 0.3 },
  name: { ...CommonStyles.item_name, flex: 1 },
  details: { marginLeft: scale(36) },
  description: { ...FontStyle.ParagraphXSmall, marginTop: scale(4), color: Color.Text.Subtle },
  bold: { ...FontStyle.ParagraphXSmallMed, color: Color.Text.Subdued },
  warning: { flexDirection: 'row', gap: scale(6), marginTop: scale(6) },
  warningIcon: { width: scale(16), height: scale(16), marginTop: scale(2) },
  warningText: { ...FontStyle.ParagraphXSmall, flex: 1, color: Color.Text.Warning },
  foot: { flexDirection: 'row', alignItems: 'center', marginTop: scale(8) },
  delete: { marginLeft: 'auto' },
  trash: { width: scale(16), height: scale(16) },
});
