/*
 * Builds the cart page: scrolling content with lines, upsell, options, promotion and amounts,
 * above a footer with the checkout button. ShopCartFC reads the cart from module state and chooses
 * between the empty page, a bare frame and the full page. The parts below it receive the cart as a
 * prop and send changes back as dispatched shopCart actions, so they keep no copy of the cart.
 * Loading statuses tell the donation and utensils controls when their own change is being saved.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { DonationTooltipSource } from '@/analytics/TooltipEvent';
import { Button, DonationView } from '@/component';
import { AddQuibToastRoutePage } from '@/component/QuibToastInPage/messages';
import { QuibToastInPage } from '@/component/QuibToastInPage/QuibToastInPage';
import { dispatch, getRootState, useLoadingStatus, useModuleState } from '@/framework';
import { Navigation } from '@/service/Navigation';
import { CommonStyles } from '@/shared/CommonStyles';
import { GlobalUtil } from '@/shared/GlobalUtil';
import { guarded } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import { SupportSource, TolvikDiningOptionView } from '@/shared/vocabulary';
import { AmountView } from '../../component/AmountView';
import { CheckoutClosingHours } from '../../component/CheckoutClosingHours';
import { FoodMinimumBanner } from '../../component/FoodMinimumBanner';
import { MembershipOffer } from '../../component/MembershipOffer';
import { CartScreen, NoShopCart } from '../../component/NoShopCart';
import { AddPromo } from '../../promo/component/AddPromo';
import { PromoUtil } from '../../promo/PromoUtil';
import { allLinesOf } from '../lines';
import { handleModifyItem } from '../navigation';
import { shopCartModule } from '../ShopCartModule';
import { AddItemSource, type CartDataRecord, UPDATE_DONATION, UPDATE_UTENSILS } from '../type';
import { DiningOptionArea } from './DiningOptionToggle';
import { NeedUtensils } from './NeedUtensils';
import { OrderSummary } from './OrderSummary';
import { Upsell } from './Upsell';

const actions = shopCartModule.getActions();

/**
 * The restaurant is read from state at the moment of the press, so the page need not follow the
 * detail module to pass on its current value.
 */
const addItem = () =>
  dispatch(actions.addItem(getRootState().app.detail.restaurantInfo, AddItemSource.SHOP_CART));

const goToSupport = () => Navigation.switch('Support', { source: SupportSource.CART });

/**
 * Derives the applied code from the cart's promotion instead of storing it. The onResponse
 * callback is handed on to the action, which is how the outcome of applying a code can get back to
 * AddPromo.
 */
const AddPromoByShopCart = ({ promotion }: Pick<CartDataRecord, 'promotion'>) => (
  <AddPromo
    code={PromoUtil.appliedCodeOf(promotion)}
    applyCode={(code, onResponse) => dispatch(actions.applyPromotionCode(code, onResponse))}
    removeCode={() => dispatch(actions.removePromotionCode())}
    innerTestId="shop_cart_page"
  />
);

/**
 * Expects a cart with at least one line, which ShopCartFC checks before rendering this.
 */
function CartContent({ cart, isToSpot }: { cart: CartDataRecord; isToSpot: boolean }) {
  const { userInfo } = useModuleState('user', ['userInfo']);
  // Donation and utensils have separate loading names, so saving one does not put the other's
  // control into its saving state. Each name has to be the one its action loads under.
  const isSavingDonation = useLoadingStatus(UPDATE_DONATION);
  const isSavingUtensils = useLoadingStatus(UPDATE_UTENSILS);
  const { dining_option: diningOption, formatted_brand_category: brandCategory, promotion } = cart;
  // An hdr_info record without an id counts as not HDR.
  const isHDR = Boolean(cart.hdr_info?.id);

  // The dining option area needs two things: isToSpot must be false, and the cart must be HDR or
  // have a brand category that checkIsMP accepts. OrderSummary reports a restaurant by position,
  // which is turned back into a record here before handleModifyItem is called. The promotion field
  // appears only when userInfo is set, and the donation only when the cart names an organization.
  return (
    <ScrollView contentContainerStyle={styles.content}>
      {!cart.allow_alcohol && <FoodMinimumBanner alcoholConfiguration={cart.alcohol_configuration} />}
      {!isToSpot && (isHDR || GlobalUtil.checkIsMP(cart.brand_category)) && (
        <DiningOptionArea diningOption={diningOption} options={cart.fulfillment_options} />
      )}
      <OrderSummary
        cartData={cart}
        modifyItem={(line, index) =>
          handleModifyItem({ line, cart, restaurant: cart.cart_restaurants[index] })
        }
        addItem={addItem}
      />
      <Upsell cartData={cart} />
      <NeedUtensils
        needUtensils={cart.need_utensils}
        isSaving={isSavingUtensils}
        updateNeedUtensils={(needUtensils) => dispatch(actions.updateNeedUtensils(needUtensils))}
      />
      {cart.donation_organization && (
        <DonationView
          source={DonationTooltipSource.CART}
          showedDonationTip={cart.showed_donation_tip}
          checkboxSelected={cart.has_donation}
          isSaving={isSavingDonation}
          formatBrandCategory={brandCategory}
          donation_organization={cart.donation_organization}
          diningOption={diningOption}
          onCheckboxClick={(hasDonation) => dispatch(actions.updateDonation(hasDonation))}
        />
      )}
      {userInfo && <AddPromoByShopCart promotion={promotion} />}
      <AmountView
        price_summary={cart.price_summary}
        hasAlcoholItem={cart.has_alcohol_item}
        formatBrandCategory={brandCategory}
        isHDR={isHDR}
        eligible_membership_product={cart.eligible_membership_product}
        diningOption={diningOption}
        expiresDate={promotion?.promotion_code_expires_date}
        promotion_description={promotion?.promotion_description}
      />
    </ScrollView>
  );
}

function CartFooter({ cart, isChecking }: { cart: CartDataRecord; isChecking: boolean }) {
  const { price_summary: prices, eligible_membership_product: offer } = cart;
  // Serves as both flag and label: a value of $5.00 disables the button and makes it read ADD
  // $5.00 TO MEET, with MINIMUM ORDER SIZE on a second line. When it is empty or absent the usual
  // label stays.
  const missing = prices?.formatted_minimum_difference;
  // Three conditions disable checkout: no price summary, an unmet minimum, or allow_alcohol being
  // false. Only the unmet minimum changes the label, so for the other two the button still reads
  // CONTINUE TO CHECKOUT.
  return (
    <View style={styles.footer}>
      {offer && (
        <MembershipOffer
          offer={offer}
          brandCategory={cart.formatted_brand_category}
          innerTestID="shop_cart_page"
        />
      )}
      <View style={styles.buttonArea}>
        <Button
          type="primary"
          innerTestID="checkout button"
          disabled={!prices || Boolean(missing) || !cart.allow_alcohol}
          loading={isChecking}
          style={styles.button}
          txtStyle={styles.label}
          onPress={guarded(() => dispatch(actions.checkoutClick()))}
        >
          {missing ? `ADD ${missing} TO MEET \n MINIMUM ORDER SIZE` : 'CONTINUE TO CHECKOUT'}
        </Button>
      </View>
    </View>
  );
}

function ShopCartFC() {
  const { shopCart, main } = useModuleState({
    shopCart: ['noCartData', 'loading', 'checkLoading', 'cartData'],
    main: ['tolvikSpotClientName'],
  });
  const { noCartData, loading, checkLoading, cartData: cart } = shopCart;
  // Checked before anything else, so the empty page wins even if a cart is still in state.
  if (noCartData) {
    return <NoShopCart addItem={addItem} goToSupport={goToSupport} />;
  }
  // Holds for delivery only: with a client name set, a pickup cart still gives false. A missing
  // cart also gives false, since undefined does not equal DELIVERY.
  const isToSpot =
    Boolean(main.tolvikSpotClientName) && cart?.dining_option === TolvikDiningOptionView.DELIVERY;
  // While loading is true the content and footer are taken out and only the frame remains, with
  // the closing hours if there is a cart. This unmounts CartContent, so state held inside it, such
  // as the utensils switch's wanted value, starts afresh. A cart with restaurants but no lines is
  // treated the same way.
  return (
    <>
      <CartScreen
        pageTestID="SHOP_CART_PAGE"
        showLine={Boolean(cart?.hdr_info?.id)}
        goToSupport={goToSupport}
      >
        {cart && !isToSpot && <CheckoutClosingHours cart_restaurants={cart.cart_restaurants} />}
        {cart && !loading && allLinesOf(cart).length > 0 && (
          <>
            <CartContent cart={cart} isToSpot={isToSpot} />
            <CartFooter cart={cart} isChecking={checkLoading} />
          </>
        )}
      </CartScreen>
      <QuibToastInPage routeName={AddQuibToastRoutePage.CART} />
    </>
  );
}

/**
 * Pages should render this export, since the bare ShopCartFC is not tied to the module's
 * lifecycle.
 */
export const ShopCart = shopCartModule.attachLifecycle(ShopCartFC);

/**
 * The bottom padding under the button grows from 20 to 34 when IS_BANGSSCREEN is set. The label is
 * centred because the minimum order text runs over two lines.
 */
const styles = StyleSheet.create({
  content: { paddingBottom: scale(32) },
  footer: { backgroundColor: CommonStyles.color.brightWhite, ...CommonStyles.shadowBlack10 },
  buttonArea: {
    paddingTop: scale(16),
    paddingBottom: scale(CommonStyles.IS_BANGSSCREEN ? 34 : 20),
    paddingHorizontal: CommonStyles.padding24,
  },
  button: { width: '100%' },
  label: { textAlign: 'center' },
});
