/*
 * Shows the gift for a last look, lets the customer change the payment method and agree to the
 * terms, and sends the order. The gift and its design come from the route and stay as they were
 * entered, while the checkout comes from the module's state, so a reload or a new payment choice
 * shows up here at once. Pressing the button dispatches placeOrder with parts of both.
 */
import type { StackScreenProps } from '@react-navigation/stack';
import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Button, CheckBox, Text } from '@/component';
import { dispatch, useLoadingStatus, useModuleState } from '@/framework';
import { PaymentMethod } from '@/module/payment';
import { Navigation } from '@/service/Navigation';
import type { RouteParams } from '@/service/navigation/RouteParams';
import { FontStyle } from '@/shared/FontStyle';
import { formatDateTime } from '@/shared/format/dateTime';
import { formatPrice } from '@/shared/format/price';
import { PromptConfig } from '@/shared/PromptConfig';
import { scale } from '@/shared/scale';
import { giftCardActions } from '../../actions';
import { CardImage } from '../../common/CardImage';
import { Detail } from '../../common/Detail';
import { GiftCardScreen } from '../../common/GiftCardScreen';
import { giftCardStyles as common } from '../../common/styles';
import { GIFT_CARD_PLACE_ORDER, type GiftCardRequest } from '../../type';
import { openPaymentList } from '../payment';

function GiftCardInfoView({ card }: { card: GiftCardRequest }) {
  // The rows appear in the order of these keys. Rows with an empty description are left out, so a
  // gift without a message, where the field is null, shows no message row.
  const details = {
    'GIFT AMOUNT': formatPrice(card.amount, false, false),
    'RECIPIENT DETAILS': `${card.recipient_name}\n${card.recipient_email}`,
    'GIFT MESSAGE': card.gift_card_message,
    FROM: card.sender_name,
    'SEND DATE': formatDateTime(card.send_date, 'm/d/yy'),
  };
  return (
    <View style={[common.inset, styles.details]}>
      {Object.entries(details).map(
        ([name, description]) =>
          !!description && <Detail key={name} title={name} description={description} />,
      )}
    </View>
  );
}

export function GiftCardCheckout({ route }: StackScreenProps<RouteParams, 'GiftCardCheckout'>) {
  const { checkoutData } = useModuleState('giftCard', ['checkoutData']);
  // Reloading the checkout uses the same loading key, so the button also shows as busy while a new
  // checkout is on its way.
  const isPlacing = useLoadingStatus(GIFT_CARD_PLACE_ORDER);
  // Held by the page alone, so opening the checkout anew asks for the agreement again.
  const [hasAgreed, setAgreed] = useState(false);
  const page = useRef<ScrollView>(null);
  // Comes after the hooks, whose order must not depend on whether a checkout is there.
  if (!checkoutData) return <GiftCardScreen title={PromptConfig.BUY_A_GIFT_CARD} />;

  const { request: gift_card, cardData, activeIndex, isPreSelectCard } = route.params;
  const { checkout_id, payment_method, credit_card, terms_and_conditions_url: url } = checkoutData;
  // Without the agreement the button looks disabled but still responds: it scrolls down to the
  // checkbox instead of ordering. It is really disabled only when there is no payment method, the
  // same condition under which placeOrder would return without doing anything.
  const buy = () => {
    if (!hasAgreed) return page.current?.scrollToEnd();
    // The id is taken from the checkout on display, so after a reload the order refers to the new
    // one. The const assertion keeps agree_terms as the literal true, which holds because of the
    // check above.
    const request = { gift_card, checkout_id, agree_terms: true } as const;
    dispatch(giftCardActions.placeOrder({ request, activeIndex, isPreSelectCard }));
  };

  return (
    <GiftCardScreen
      title={PromptConfig.BUY_A_GIFT_CARD}
      footer={
        <Button
          type="primary"
          innerTestID="buy_gift_card_button"
          disabled={!payment_method}
          showDisabledStyle={!hasAgreed}
          loading={isPlacing}
          onPress={buy}
        >
          BUY GIFT CARD
        </Button>
      }
    >
      <ScrollView ref={page} showsVerticalScrollIndicator={false}>
        <View style={[common.inset, styles.top]}>
          <Text role="heading" style={FontStyle.HeadingXSmall}>
            Confirm details
          </Text>
          <CardImage uri={cardData.image_url} />
        </View>
        <GiftCardInfoView card={gift_card} />
        <View style={common.divider} />
        <PaymentMethod
          payment_method={payment_method}
          credit_card={credit_card}
          onPress={() => openPaymentList(checkoutData)}
        />
        <View style={common.divider} />
        <View style={[common.inset, styles.terms]}>
          <CheckBox innerTestID="terms" selected={hasAgreed} onPress={setAgreed} />
          <Text style={[FontStyle.ParagraphSmall, common.grow]}>
            I agree to the{' '}
            <Text role="link" style={common.link} onPress={() => Navigation.switch('CommonWebView', { url })}>
              Terms and Conditions
            </Text>
          </Text>
        </View>
      </ScrollView>
    </GiftCardScreen>
  );
}

const styles = StyleSheet.create({
  top: { gap: scale(16), paddingTop: scale(24) },
  details: { gap: scale(20), paddingVertical: scale(24) },
  terms: { flexDirection: 'row', alignItems: 'center', gap: scale(12), paddingVertical: scale(24) },
});
