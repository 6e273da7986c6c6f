/*
 * Draws the price part of the checkout: the cart lines in a foldable block, the amounts below it
 * and, for a subscription order, the savings and terms. It needs a record with prices, so the
 * caller has to make sure of them first. The figures are shown as the backend sent them, and the
 * only state kept here is whether the lines are open.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Collapse, Text, YKAmountView, YKSmallLogo } from '@/component';
import { useDeviceEvent } from '@/component/useDeviceEvent';
import { useModuleState } from '@/framework';
import { Navigation } from '@/service/Navigation';
import { Zendesk } from '@/service/Zendesk';
import { Color } from '@/shared/Color';
import { EventKeysConfig } from '@/shared/EventKeysConfig';
import { FontStyle } from '@/shared/FontStyle';
import type { Maybe } from '@/shared/format/Maybe';
import { legalPages } from '@/shared/legalPages';
import { PreventDoublePress } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import { CartItems } from '../../common/component/CartItems';
import { sectionStyles } from '../../common/styles';
import { YKCheckoutUtil } from '../../common/YKCheckoutUtil';
import type { YKPricedCheckoutRecord } from '../../order/type';

/**
 * Appears with the terms, and so for subscription orders only.
 */
const NOT_RECURRING =
  'The total for your weekly plan will depend on each order. This order amount is not a recurring charge.';
/**
 * The trailing space is needed, because the links to the terms and the FAQs follow in the same
 * paragraph.
 */
const TERMS =
  'By continuing, you agree you are purchasing a continuous subscription and will receive weekly deliveries ' +
  'billed to your designated payment method until you cancel. Pricing is based on your plan choices available ' +
  'in your Plan Settings page and is subject to change. Cancel any time by following provided instructions here. ' +
  'Any orders identified as "Processing" or "Shipped" on your Upcoming page, however, cannot be cancelled. ' +
  'For more information see our ';

/**
 * The guard keeps a quick second press from opening the web page twice.
 */
const openTerms = () =>
  PreventDoublePress.onPress(() => Navigation.switch('CommonWebView', { url: legalPages.terms }));

/**
 * The savings row is left out when there is no amount. The double negation matters: a bare empty
 * string among the children of a View would be text outside a Text, which React Native does not
 * accept.
 */
function CheckoutSSInfo({ amount, sectionId }: { amount: Maybe<string>; sectionId: Maybe<string> }) {
  const { userInfo } = useModuleState('user', ['userInfo']);
  // With a section id the help center is narrowed to that one section; without it no filter is
  // passed.
  const openFAQs = () =>
    Zendesk.goToHelpCenter(userInfo, sectionId ? { type: 'section', ids: [sectionId] } : undefined);
  return (
    <View style={[sectionStyles.section, styles.terms]}>
      {!!amount && (
        <View style={[sectionStyles.row, styles.savings]}>
          <YKSmallLogo />
          <Text style={[FontStyle.ParagraphXSmall, sectionStyles.fill]}>
            <Text style={FontStyle.ParagraphXSmallMed}>{amount}</Text> saved with Subscribe & Save
          </Text>
        </View>
      )}
      <Text style={FontStyle.ParagraphXSmall}>{NOT_RECURRING}</Text>
      <Text style={sectionStyles.note}>
        {TERMS}
        <Text role="link" style={styles.link} onPress={openTerms}>
          Terms of Use
        </Text>
        {' and '}
        <Text role="link" style={styles.link} onPress={openFAQs}>
          FAQS
        </Text>
        .
      </Text>
    </View>
  );
}

/** The lines stay folded away until the customer opens them or a price has changed. */
export function OrderSummary({ data }: { data: YKPricedCheckoutRecord }) {
  // Lives in the component, so the lines are folded again whenever the summary is mounted anew.
  const [isOpen, setIsOpen] = useState(false);
  // The event only ever opens the block. Sent while the lines are open it changes nothing, and
  // folding them is left to the customer.
  useDeviceEvent(EventKeysConfig.OPEN_CHECKOUT_SUMMARY, () => setIsOpen(true));
  // The divider stands in for the lines while they are folded; the amounts stay visible either
  // way.
  return (
    <>
      <Collapse
        open={isOpen}
        onChange={setIsOpen}
        label={<Text style={sectionStyles.eyebrow}>ORDER SUMMARY</Text>}
        labelStyle={styles.label}
      >
        {data.cart_items.map((line) => (
          <CartItems key={line.id} item={line} cartProgram={data.cart_program} />
        ))}
      </Collapse>
      {!isOpen && <View style={sectionStyles.divider} />}
      <YKAmountView
        isCheckout
        cartProgram={data.cart_program}
        priceSummary={data.price_summary}
        promotion={data.promotion}
        smallOrderDeliveryFeeConfiguration={data.small_order_delivery_fee_configuration}
        style={styles.amounts}
      />
      {YKCheckoutUtil.isSubscribeOrder(data.cart_program) && (
        <CheckoutSSInfo
          amount={data.price_summary.formatted_subscribe_and_save_amount}
          sectionId={data.section_id}
        />
      )}
    </>
  );
}

/**
 * The zero top padding of the terms takes effect because that style comes after the shared section
 * style in the array.
 */
const styles = StyleSheet.create({
  label: { paddingVertical: scale(20), paddingHorizontal: scale(24) },
  amounts: { paddingHorizontal: scale(24) },
  terms: { paddingTop: 0 },
  savings: { padding: scale(12), borderRadius: scale(4), backgroundColor: Color.Surface.Yarrowby },
  link: { ...FontStyle.ParagraphXSmall, color: Color.Text.Interactive, textDecorationLine: 'underline' },
});
