/*
 * Lets the customer switch the cart between a one-time purchase and a subscription. The marked
 * option follows the cart record, not local state, so a tap moves the mark only when a cart with
 * the new program arrives. The first wish to subscribe opens an explanation, and later ones go
 * straight to the update.
 */
import type { ReactNode } from 'react';
import { Pressable, View } from 'react-native';
import { Text } from '@/component';
import { CommonIcon } from '@/component/icon/CommonIcon';
import { dispatch, useModuleState } from '@/framework';
import { Resources } from '@/resources';
import { Navigation } from '@/service/Navigation';
import { FontStyle } from '@/shared/FontStyle';
import { guarded } from '@/shared/PreventDoublePress';
import { YKShopCartAction } from '../../common/actions';
import { sectionStyles as styles } from '../../common/styles';
import { YKCheckoutUtil } from '../../common/YKCheckoutUtil';
import type { YKCartDataRecord } from '../../order/type';
import { YKCartSubscribeHopup } from './YKCartSubscribeHopup';

/** The offer is explained once for a cart. */
let explainedCartId = '';

const buyOnce = () => dispatch(YKShopCartAction.updateProgram('ONE_TIME_PURCHASE'));
const subscribe = () => dispatch(YKShopCartAction.updateProgram('SUBSCRIBE_AND_SAVE'));

function chooseSubscription(cart: YKCartDataRecord): void {
  if (explainedCartId === cart.cart_id) {
    subscribe();
    return;
  }
  // Noted when the sheet opens, so closing it without subscribing counts as explained too. One id
  // is remembered: going from cart A to B and back to A explains the offer again.
  explainedCartId = cart.cart_id;
  Navigation.modal(YKCartSubscribeHopup, {
    discount: cart.subscribe_and_save_discount,
    imageUrl: cart.featured_logo_image_url,
    subscribe,
  });
}

/**
 * The chosen option is disabled, so a tap cannot request the program the cart already has.
 */
const Option = ({
  isChosen,
  choose,
  children,
}: {
  isChosen: boolean;
  choose: () => void;
  children: ReactNode;
}) => (
  <Pressable
    role="radio"
    aria-checked={isChosen}
    disabled={isChosen}
    style={[styles.option, isChosen && styles.selected]}
    onPress={guarded(choose)}
  >
    {children}
  </Pressable>
);

export function CartProgram({ cart }: { cart: YKCartDataRecord }) {
  const { ykCycleData } = useModuleState('ykRdp', ['ykCycleData']);
  const isSubscription = YKCheckoutUtil.isSubscribeOrder(cart.cart_program);
  // Cycle data that has not arrived counts as no subscription, so the choice appears once the data
  // is there and permits it.
  if (!ykCycleData?.enable_yk_subscription) return <View style={styles.divider} />;

  return (
    <>
      <View style={styles.divider} />
      <View style={styles.section}>
        <Text style={styles.eyebrow}>SELECT YOUR PROGRAM</Text>
        <Option isChosen={!isSubscription} choose={buyOnce}>
          <Text style={FontStyle.ParagraphSmallMed}>One-time purchase</Text>
        </Option>
        <Option isChosen={isSubscription} choose={() => chooseSubscription(cart)}>
          <View style={styles.row}>
            <CommonIcon xml={Resources.svg.yk.shopCart.sbsIcon} width={19} height={22} />
            <Text
              style={FontStyle.ParagraphSmallMed}
            >{`Subscribe and save ${cart.subscribe_and_save_discount}%`}</Text>
          </View>
          <Text style={styles.note}>Select your meals weekly, cancel anytime.</Text>
        </Option>
      </View>
      <View style={styles.divider} />
    </>
  );
}
