/*
 * Draws the cart page from the `ykShopCart` module state and turns presses into dispatched
 * actions. An empty cart replaces the page by `NoShopCart`; otherwise content and footer appear
 * together, once there is a cart and no load is running. Both get the cart as a prop, and a change
 * comes back to them through the module state.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { Button, YKAmountView } from '@/component';
import { AddQuibToastRoutePage } from '@/component/QuibToastInPage/messages';
import { QuibToastInPage } from '@/component/QuibToastInPage/QuibToastInPage';
import { dispatch, useModuleState } from '@/framework';
import { AddPromo, CartScreen, NoShopCart, PromoUtil } from '@/module/cart';
import { Navigation } from '@/service/Navigation';
import { guarded } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import { SupportSource } from '@/shared/vocabulary';
import { YKShopCartAction as actions, YKRDPActions } from '../../common/actions';
import { AddItems } from '../../common/component/AddItems';
import { CartItems } from '../../common/component/CartItems';
import { OrderMinimumBanner } from '../../common/component/OrderMinimumBanner';
import { sectionStyles } from '../../common/styles';
import type { YKCartDataRecord } from '../../order/type';
import { YKShopCartEvent } from '../YKShopCartEvent';
import { ykShopCartModule } from '../YKShopCartModule';
import { CartProgram } from './CartProgram';
import { SmallOrderFeeBanner } from './SmallOrderFeeBanner';

/**
 * Outside the component because the empty page and the filled one share it.
 */
const goToSupport = () => Navigation.switch('Support', { source: SupportSource.CART });

/**
 * Opens the menu for the cart's own cycle and program, so that added dishes match what is already
 * in it. `isFromAddItems` sets this way in apart from the button of the empty cart.
 */
function addItems(cart: YKCartDataRecord): void {
  const { cycle_id: cycleId, cart_program: cartProgram } = cart;
  dispatch(YKRDPActions.getMenuDataFromShopCart({ cycleId, cartProgram, isFromAddItems: true }));
  YKShopCartEvent.logCartAddItemsClicked(cart);
}

/**
 * Hands `onResponse` on to the action, which is how `AddPromo` can hear what became of the code it
 * sent. A removal has no such callback.
 */
const AddPromoByYKShopCart = ({ promotion }: Pick<YKCartDataRecord, 'promotion'>) => (
  <AddPromo
    code={PromoUtil.appliedCodeOf(promotion)}
    innerTestId="shop_cart_page"
    applyCode={(code, onResponse) => dispatch(actions.applyPromotionCode(code, onResponse))}
    removeCode={() => dispatch(actions.removePromotionCode())}
  />
);

/**
 * The promo entry waits for `userInfo` and the amounts wait for a price summary, so either can be
 * missing while the dishes are already listed.
 */
function CartContent({ cart }: { cart: YKCartDataRecord }) {
  const { userInfo } = useModuleState('user', ['userInfo']);
  return (
    <ScrollView showsVerticalScrollIndicator={false}>
      <SmallOrderFeeBanner cart={cart} />
      {cart.cart_items.map((line) => (
        <CartItems
          key={line.id}
          item={line}
          cycleId={cart.cycle_id}
          cartProgram={cart.cart_program}
          onDeleteItem={(item, fromItemPage) => dispatch(actions.deleteItem(item, fromItemPage))}
        />
      ))}
      <AddItems style={styles.addItems} addItems={() => addItems(cart)} />
      <CartProgram cart={cart} />
      {userInfo && <AddPromoByYKShopCart promotion={cart.promotion} />}
      {cart.price_summary && (
        <YKAmountView
          cartProgram={cart.cart_program}
          priceSummary={cart.price_summary}
          promotion={cart.promotion}
          smallOrderDeliveryFeeConfiguration={cart.small_order_delivery_fee_configuration}
          style={styles.amounts}
        />
      )}
    </ScrollView>
  );
}

function CartFooter({
  cart: { price_summary: prices },
  isChecking,
}: {
  cart: YKCartDataRecord;
  /**
   * Feeds the button's `loading` alone; `disabled` doesn't depend on it.
   */
  isChecking: boolean;
}) {
  // A formatted text that is judged by being there or not: "$4.00" goes to the banner and locks
  // the button. The field has to be empty or absent once the minimum is met. Without prices the
  // button is locked too, as nothing is known about the minimum yet.
  const missing = prices?.formatted_minimum_order_amount_difference;
  return (
    <View style={sectionStyles.footer}>
      <OrderMinimumBanner differenceAmount={missing} minimumAmount={prices?.minimum_order_amount} />
      <View style={sectionStyles.buttons}>
        <Button
          type="primary"
          innerTestID="checkout button"
          disabled={!prices || !!missing}
          loading={isChecking}
          style={sectionStyles.button}
          onPress={guarded(() => dispatch(actions.checkout()))}
        >
          CONTINUE TO CHECKOUT
        </Button>
      </View>
    </View>
  );
}

function YKShopCartComponent() {
  const {
    cartData: cart,
    emptyCart,
    loading,
    checkLoading,
  } = useModuleState('ykShopCart', ['cartData', 'emptyCart', 'loading', 'checkLoading']);
  // Comes before the look at `loading`, so the empty page also stays during a load.
  if (emptyCart) {
    // The cart may be null here, hence `cart?.`. No cycle is passed, just the program if there is
    // one.
    const openMenu = () =>
      dispatch(YKRDPActions.getMenuDataFromShopCart({ cartProgram: cart?.cart_program }));
    return <NoShopCart addItem={openMenu} goToSupport={goToSupport} />;
  }
  // The frame with its way to support stays during a load; content and footer are unmounted, and
  // whatever local state they hold is lost. The toast lies outside the frame.
  return (
    <>
      <CartScreen pageTestID="YK_SHOP_CART_PAGE" showLine goToSupport={goToSupport}>
        {cart && !loading && (
          <>
            <CartContent cart={cart} />
            <CartFooter cart={cart} isChecking={checkLoading} />
          </>
        )}
      </CartScreen>
      <QuibToastInPage routeName={AddQuibToastRoutePage.CART} />
    </>
  );
}

/**
 * The plain component isn't exported, so the page can't be rendered without the lifecycle of its
 * module.
 */
export const YKShopCart = ykShopCartModule.attachLifecycle(YKShopCartComponent);

const styles = StyleSheet.create({
  addItems: { paddingVertical: scale(16) },
  amounts: { paddingHorizontal: scale(24) },
});
