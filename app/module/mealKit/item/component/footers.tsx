/*
 * Holds the bar at the bottom of the product page, which saves the choice or asks for a rating.
 * With a choice of servings it is a single button that asks for servings first; otherwise it is a
 * banner with a quantity. Both ways of saving end in commit, which picks the action from the route
 * params.
 */
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Button } from '@/component';
import { AddToCartBanner, sectionStyles } from '@/component/ItemPage';
import { actionsOf, dispatch, getRootState, showLoading } from '@/framework';
import { Navigation } from '@/service/Navigation';
import { CommonStyles } from '@/shared/CommonStyles';
import { guarded } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import { CountType } from '@/shared/vocabulary';
import { YKIDPActions, YKSSRDPActions } from '../../common/actions';
import { YK_ADD_TO_CART } from '../../menu/type';
import { getChoice, getPrices } from '../choice';
import type { RatingBannerData, YKIDPRouteParams, YKIDPState } from '../type';

interface YKIDPFooterProps {
  state: YKIDPState;
  routeParams: YKIDPRouteParams;
  /** Called instead of adding while the servings aren't chosen. */
  askForServings: () => void;
}

/**
 * Keeps clear of the home indicator without adding the two paddings up: with a bottom inset of 34
 * and a scaled padding of 24, the result is 34.
 */
function ButtonBar({ label, onPress }: { label: string; onPress: () => void }) {
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={[sectionStyles.topRule, styles.bar, { paddingBottom: Math.max(scale(24), bottom) }]}>
      <Button type="primary" textTransform="none" style={styles.button} onPress={onPress}>
        {label}
      </Button>
    </View>
  );
}

function commit({ isSS, cartItem }: YKIDPRouteParams): void {
  // Drops a press while an earlier save is still loading, so one choice isn't sent twice.
  if (showLoading(getRootState(), YK_ADD_TO_CART)) return;
  // Checked before cartItem, so in subscriber mode the choice goes to the week even if a cart item
  // is present.
  if (isSS) {
    dispatch(YKIDPActions.saveToWeek());
  } else {
    dispatch(cartItem ? YKIDPActions.updateCartItem() : YKIDPActions.addToCart());
  }
}

/**
 * A cart item takes precedence over a period item. Only the latter leaves the page from here; with
 * neither, nothing happens.
 */
function removeLine({ cartItem, periodItem }: YKIDPRouteParams): void {
  if (cartItem) {
    dispatch(actionsOf('ykShopCart').deleteItem(cartItem, true));
  } else if (periodItem) {
    dispatch(YKSSRDPActions.modifyCartItem({ periodItemId: periodItem.id }));
    Navigation.goBack();
  }
}

export function YKIDPFooter({ state, routeParams, askForServings }: YKIDPFooterProps) {
  const { response, quantity, servingsSize } = state;
  const choice = getChoice(state);
  // getPrices needs the non-null fields that getChoice checks, so without a choice both prices
  // default to 0.
  const { basePrice = 0, totalPrice = 0 } = choice ? getPrices(choice, routeParams.isSS) : {};
  // An existing line means that the page edits it rather than adds one, which decides the verb and
  // the id given to the banner.
  const line = routeParams.cartItem ?? routeParams.periodItem;

  if (response?.product_basic.can_choose_servings) {
    const verb = line ? 'Update' : 'Add';
    return servingsSize ? (
      <ButtonBar label={`${verb} — $${totalPrice.toFixed(2)}`} onPress={guarded(() => commit(routeParams))} />
    ) : (
      <ButtonBar label={verb} onPress={askForServings} />
    );
  }
  // The banner reports a direction, and the new quantity is worked out here: from 2, ADD gives 3
  // and any other direction 1.
  return (
    <AddToCartBanner
      num={quantity}
      price={basePrice}
      shopCartItemId={line?.id}
      changeNum={(direction) =>
        dispatch(YKIDPActions.setQuantity(quantity + (direction === CountType.ADD ? 1 : -1)))
      }
      removeFromCart={() => removeLine(routeParams)}
      addToCart={() => commit(routeParams)}
    />
  );
}

export const RateBanner = ({ itemId, orderId }: RatingBannerData) => (
  <ButtonBar
    label="Rate dish"
    onPress={guarded(() =>
      dispatch(
        actionsOf('ykOrderSurvey').getYKOrderSurveyItems({ orderId, orderItemId: itemId, pageSource: 'IDP' }),
      ),
    )}
  />
);

const styles = StyleSheet.create({
  bar: { paddingHorizontal: CommonStyles.padding, paddingTop: scale(16) },
  button: { width: '100%' },
});
