/*
 * Sums up a switch between delivery and pickup: the destination, the fees, the adjusted total and
 * the payment methods. The costs come from the preview passed in, while the order, the new address
 * and the payment choice are read from the support state. The payment row either asks for a
 * method, shows the listed ones, or disappears.
 */
import { Fragment } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { Chevron16, Payment24, Text } from '@/component';
import { dispatch, useModuleState } from '@/framework';
import { Color } from '@/shared/Color';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';
import { TolvikDiningOptionView } from '@/shared/vocabulary';
import { AmountLine } from '../../common/component/AmountLine';
import { Paragraph } from '../../common/component/PageBody';
import { supportStyles } from '../../common/component/styles';
import { supportActions } from '../../index';
import type { ChangeDiningOptionPreviewRecord } from '../../type';
import { openAddPayment } from '../navigation';
import { paymentText } from '../payment';

/**
 * Each pair holds a label and a preview field. The field name also builds the key of the display
 * text, so `tip` is tested as `preview.tip` and shown from `preview.formatted_tip`; a new entry
 * needs both fields.
 */
const fees = [
  ['Delivery Fee', 'delivery_fee'],
  ['Service Fee', 'service_fee'],
  ['Tip', 'tip'],
  ['Taxes', 'tax'],
] as const;

/**
 * Goes through three cases in order: a charge with no method, an empty list, and a list to show.
 */
function PaymentRow({ payable }: { payable: number }) {
  const { paymentMethod, paymentMethodArr } = useModuleState('support', [
    'paymentMethod',
    'paymentMethodArr',
  ]);
  const row = [supportStyles.row, styles.payment];
  // Something is due and nobody pays yet, so the row becomes a button to add a method. This comes
  // before the empty-list check, which would otherwise hide the button.
  if (payable > 0 && !paymentMethod) {
    return (
      <TouchableOpacity accessibilityRole="button" style={row} onPress={openAddPayment}>
        <View style={supportStyles.grow}>
          <Text style={supportStyles.eyebrow}>PAYMENT METHOD</Text>
          <Text style={FontStyle.ParagraphSmall}>Add payment a method</Text>
        </View>
        <Chevron16 />
      </TouchableOpacity>
    );
  }
  // Reached with an empty list when nothing is due, for example; there is no method to name.
  if (paymentMethodArr.length === 0) return null;
  // The row can be pressed only when the method in use has expired. An expired method elsewhere in
  // the list is marked but doesn't enable it.
  return (
    <TouchableOpacity
      disabled={!paymentMethod?.is_expire}
      style={row}
      onPress={() => dispatch(supportActions.goToPaymentMethodList())}
    >
      <Payment24 />
      <Text style={[FontStyle.ParagraphSmall, supportStyles.grow]}>
        {paymentMethodArr.map((method, index) => (
          <Fragment key={index}>
            {index > 0 && ', '}
            {method.is_expire ? (
              <Text style={[FontStyle.ParagraphSmall, styles.expired]}>
                {paymentText(method)}
                <Text style={[FontStyle.ParagraphSmallMed, styles.expired]}> Expired</Text>
              </Text>
            ) : (
              paymentText(method)
            )}
          </Fragment>
        ))}
      </Text>
    </TouchableOpacity>
  );
}

/** Where the order goes after the switch, and what that costs. */
export function SwitchSummary({ preview }: { preview: ChangeDiningOptionPreviewRecord }) {
  const { activeOrderData: order, updateAddress: address } = useModuleState('support', [
    'activeOrderData',
    'updateAddress',
  ]);
  // The order still has its old dining option here, so a delivery order is one on its way to
  // pickup.
  const isToPickup = order?.dining_option === TolvikDiningOptionView.DELIVERY;
  // Missing parts are dropped before joining, so an address without a unit leaves no empty gap
  // between commas.
  const addressLine = [address?.address_name, address?.unit_number_or_company, address?.city, address?.state]
    .filter(Boolean)
    .join(', ');
  // The raw value decides whether a line appears: a fee that is 0 or null is left out, and so is
  // the rule above the lines when no fee remains.
  const changedFees = fees.filter(([, field]) => preview[field]);
  return (
    <>
      <Text style={[supportStyles.eyebrow, supportStyles.section]}>
        {isToPickup ? 'PICKUP AT' : 'DELIVERY TO'}
      </Text>
      <Text style={styles.place}>{isToPickup ? order.hdr_info?.name : addressLine}</Text>
      {changedFees.length > 0 && <View style={[supportStyles.rule, styles.rule]} />}
      {changedFees.map(([name, field]) => (
        <AmountLine key={name} name={name} amount={preview[`formatted_${field}`]} />
      ))}
      <AmountLine isTotal name="Adjusted total" amount={preview.formatted_adjust_total} />
      <PaymentRow payable={preview.payable} />
      <Paragraph>
        Your estimated {isToPickup ? 'pickup' : 'delivery'} will be updated in the order tracking page.
      </Paragraph>
    </>
  );
}

const styles = StyleSheet.create({
  place: { ...FontStyle.ParagraphSmall, marginTop: scale(8) },
  rule: { marginTop: scale(16), marginBottom: scale(4) },
  payment: {
    marginTop: scale(16),
    marginBottom: scale(8),
    padding: scale(14),
    borderRadius: scale(6),
    backgroundColor: Color.Surface.Subdued,
  },
  expired: { color: Color.Text.Warning },
});
