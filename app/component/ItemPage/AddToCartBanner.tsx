/*
 * Renders the bottom bar of an item's screen in one of two forms. While a dish is being built it
 * holds a single button that finishes that step; otherwise it holds the main button, usually with
 * a quantity stepper and a bubble about low stock. The quantity belongs to the parent: the bar
 * receives `num` and remembers just the last one, to notice when it changes.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { MealHopUpSource } from '@/module/meal/sources';
import { CommonStyles } from '@/shared/CommonStyles';
import type { Maybe } from '@/shared/format/Maybe';
import { guarded, ignoreSecondTap } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import { showItemStock } from '@/shared/showItemStock';
import { Button } from '../Button/Button';
import { Popover } from '../Popover/Popover';
import { MealQuantity, type MealQuantityProps } from './MealQuantity';

export interface AddToCartBannerProps extends Omit<MealQuantityProps, 'isModifying'> {
  /** Of one dish, in dollars. */
  price: number;
  addToCart: () => void;
  disabled?: boolean;
  itemSoldOut?: boolean;
  /**
   * When set, the button says "UPDATE" and the stepper is told that it modifies an existing line.
   */
  shopCartItemId?: Maybe<string>;
  isFromCart?: boolean;
  /** The screen changes a dish that was chosen before. */
  isUpdate?: boolean;
  /** A dish is being built: the bar holds "Done" alone, which calls `handleCompleted`. */
  needCustomizeBYOItem?: boolean;
  handleCompleted?: () => void;
  /**
   * Added without scaling, both to the bar's padding and to the bubble's offset, so that the two
   * move together.
   */
  insetBottom?: number;
  /**
   * "Dish Pairing" and "Bundle Item" leave out the stepper and its bubble.
   */
  menuSource?: MealHopUpSource;
}

/**
 * The order of the checks matters: sold out wins over everything, and a bundle item shows no
 * price. Otherwise the total is the price times the quantity, so 3 dishes at 9.99 give "$29.97".
 */
function getLabel(props: AddToCartBannerProps): string {
  if (props.itemSoldOut) return 'SOLD OUT';
  if (props.menuSource === 'Bundle Item') return 'Select';
  const verb = props.shopCartItemId || props.isFromCart || props.isUpdate ? 'UPDATE' : 'ADD';
  return `${verb} — $${(props.price * props.num).toFixed(2)}`;
}

/** The bubble comes with the bar and with a change of the quantity, not when only the stock changes. */
function useStockBubble({ num, maxQty, addedInCartQty = 0, itemSoldOut }: AddToCartBannerProps) {
  // With a stock of 5 and 3 in the cart, 2 are left, so a quantity of 2 is at the limit and 1
  // isn't. Without a `maxQty` the limit is infinite and never reached.
  const isAtLimit = !itemSoldOut && (maxQty ?? Infinity) - addedInCartQty <= num;
  const [isShown, setShown] = useState(isAtLimit);
  const [lastNum, setLastNum] = useState(num);
  // Setting state during render makes React render again before it shows anything, so the bubble
  // never lags behind the quantity. `lastNum` must be updated here, or this would loop.
  if (num !== lastNum) {
    setLastNum(num);
    setShown(isAtLimit);
  }
  return {
    text: isShown ? showItemStock(maxQty, addedInCartQty, num, true) : '',
    // The bubble stays away until the quantity next changes to one at the limit.
    hide: () => setShown(false),
  };
}

/** The footer of an item's screen: the quantity and the main button. */
export function AddToCartBanner(props: AddToCartBannerProps) {
  const { disabled, insetBottom = 0, menuSource } = props;
  // Must stay above the early return below, since hooks have to run on every render in the same
  // order.
  const bubble = useStockBubble(props);
  const hasStepper = menuSource !== 'Dish Pairing' && menuSource !== 'Bundle Item';
  const bar = [styles.bar, { paddingBottom: scale(24) + insetBottom }];

  if (props.needCustomizeBYOItem) {
    return (
      <View style={bar}>
        <Button
          type="primary"
          disabled={disabled}
          style={styles.button}
          onPress={() => {
            // The stepper and the add button take this one's place.
            ignoreSecondTap();
            props.handleCompleted?.();
          }}
        >
          {props.itemSoldOut ? 'Sold out' : 'Done'}
        </Button>
      </View>
    );
  }
  return (
    <View style={bar}>
      {hasStepper && !!bubble.text && (
        <Popover
          content={bubble.text}
          position={{ left: scale(30), bottom: scale(85) + insetBottom }}
          trianglePosition={{ left: scale(36) }}
          callback={bubble.hide}
        />
      )}
      {hasStepper && <MealQuantity {...props} isModifying={!!props.shopCartItemId} />}
      <Button
        type="primary"
        innerTestID="take it button"
        disabled={disabled}
        style={[styles.button, hasStepper && styles.narrowButton]}
        onPress={guarded(props.addToCart)}
      >
        {getLabel(props)}
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingTop: scale(17),
    paddingLeft: scale(22),
    paddingRight: CommonStyles.padding,
    borderTopWidth: 1,
    borderTopColor: CommonStyles.color.warmWhite,
    backgroundColor: CommonStyles.color.brightWhite,
  },
  button: { height: scale(52), marginLeft: 'auto' },
  narrowButton: { width: scale(185) },
});
