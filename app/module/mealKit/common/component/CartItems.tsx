/*
 * Shows one line of the cart: picture with its quantity, name, servings, customization and price.
 * Pressing the dish opens its item page with the line passed along, provided that the line can be
 * opened. Deleting is left to the caller's callback, and the component keeps no state of its own.
 */
import { Image, Pressable, StyleSheet, View } from 'react-native';
import { CircleCount, PreviewImage, Text } from '@/component';
import { Resources } from '@/resources';
import { Navigation } from '@/service/Navigation';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { guarded } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import type { TolvikYarrowbyCartProgramView } from '@/shared/vocabulary';
import type { YKCartItemRecord } from '../../order/type';
import { YKIDPPageSource } from '../sources';
import { YKCheckoutUtil } from '../YKCheckoutUtil';
import { Customization, LinePrice } from './lineParts';

interface CartItemsProps {
  item: YKCartItemRecord;
  cartProgram: TolvikYarrowbyCartProgramView;
  /** Without it the line doesn't open its item page. */
  cycleId?: string;
  /**
   * Without this callback the trash button isn't rendered. The second argument is false here
   * because the removal starts from the line and not from the item page.
   */
  onDeleteItem?: (item: YKCartItemRecord, fromItemPage: boolean) => void;
}

export function CartItems({ item: line, cartProgram, cycleId, onDeleteItem }: CartItemsProps) {
  const isUnavailable = line.status === 'UNAVAILABLE';
  // Opening needs a cycle, a cart program and an available item. The same flag disables the
  // Pressable and is checked again in open, so the two can't disagree.
  const canOpen = !!cycleId && !!cartProgram && !isUnavailable;
  const open = () =>
    canOpen &&
    Navigation.switchV2({
      name: 'YKIDP',
      merge: false,
      params: {
        cartItem: line,
        cycle_id: cycleId,
        id: line.product_id,
        cartProgram,
        pageSource: YKIDPPageSource.SHOP_CART,
        isSS: false,
        deliveryDate: null,
      },
    });

  // The trash button is a sibling of the dish's Pressable, not a child. An unavailable line is
  // therefore dimmed and can't be opened, yet can still be removed, and a press on the trash
  // doesn't open the item page.
  return (
    <View style={[styles.line, isUnavailable && styles.unavailable]}>
      <Pressable role="button" disabled={!canOpen} style={styles.dish} onPress={open}>
        <View>
          <PreviewImage source={{ uri: line.thumbnail_image?.image_url }} size="40x40" style={styles.image} />
          <CircleCount num={line.quantity} style={styles.count} />
        </View>
        <View style={styles.texts}>
          <Text style={FontStyle.ParagraphSmallMed}>{line.product_name}</Text>
          {!!line.item?.selected_servings && (
            <Text style={styles.servings}>{`${line.item.selected_servings} Servings`}</Text>
          )}
          {line.item && <Customization of={line.item} />}
          <LinePrice of={line} isSubscription={YKCheckoutUtil.isSubscribeOrder(cartProgram)} />
        </View>
      </Pressable>
      {onDeleteItem && (
        <Pressable
          role="button"
          aria-label={`Remove ${line.product_name}`}
          hitSlop={CommonStyles.hitSlop20}
          style={styles.trash}
          onPress={guarded(() => onDeleteItem(line, false))}
        >
          <Image source={Resources.icons.trash.small} />
        </Pressable>
      )}
    </View>
  );
}

/**
 * The count's negative offsets let it overhang the picture's top left corner. That is why the
 * rounded clipping sits on the image and not on the View around both.
 */
const styles = StyleSheet.create({
  line: {
    flexDirection: 'row',
    marginHorizontal: scale(24),
    paddingVertical: scale(16),
    borderBottomWidth: 1,
    borderColor: Color.Border.Default,
  },
  unavailable: { opacity: 0.3 },
  dish: { flex: 1, flexDirection: 'row', alignItems: 'flex-start', gap: scale(16) },
  image: { borderRadius: scale(4), overflow: 'hidden' },
  count: { position: 'absolute', top: scale(-8), left: scale(-8) },
  texts: { flex: 1, gap: scale(2) },
  servings: { ...FontStyle.ParagraphXSmall, color: Color.Text.Subdued },
  trash: { alignSelf: 'flex-end', marginBottom: scale(3) },
});
