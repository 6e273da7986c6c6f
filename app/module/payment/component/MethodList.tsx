/*
 * Draws the saved cards as rows that slide open to a delete button, followed by OtherPaymentMethod
 * with the wallet and the entries to add more. Cards and the load error come from the payment
 * state; which row is marked and what a press does are decided by the page through its props. One
 * SwipeRows object is shared by the rows and the footer, so that a press anywhere can close an
 * open row.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, TouchableOpacity } from 'react-native';
import { testID, Text } from '@/component';
import { LoadError } from '@/component/LoadError/LoadError';
import { SwipeRow } from '@/component/SwipeRow/SwipeRow';
import { SwipeRows } from '@/component/SwipeRow/SwipeRows';
import { dispatch, useModuleState } from '@/framework';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { guarded } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import { PaymentListPageSource } from '@/shared/vocabulary';
import { paymentActions } from '../index';
import { showDeleteCardAlert } from '../sheets';
import type { SavedCardRecord } from '../type';
import { OtherPaymentMethod, type OtherPaymentMethodProps } from './OtherPaymentMethod';
import { PaymentListItem } from './PaymentListItem';

/**
 * `closeSwipe` is left out because the list supplies it from its own rows. The remaining footer
 * props are passed through untouched.
 */
interface MethodListProps extends Omit<OtherPaymentMethodProps, 'closeSwipe'> {
  isCardSelected: (card: SavedCardRecord) => boolean;
  onCardPress: (card: SavedCardRecord) => void;
}

/**
 * Deletes by the id of the row's card, whichever card is selected, and dispatches from the alert's
 * callback.
 */
const DeleteAction = ({ card }: { card: SavedCardRecord }) => (
  <TouchableOpacity
    {...testID(`${card.payment_info} delete`)}
    accessibilityRole="button"
    style={styles.delete}
    onPress={guarded(() => showDeleteCardAlert(() => dispatch(paymentActions.deleteCreditCard(card.id))))}
  >
    <Text style={CommonStyles.buttonText}>DELETE</Text>
  </TouchableOpacity>
);

/** The body of the chooser and of the account's list. A card slides to the left to be deleted. */
export function MethodList({ isCardSelected, onCardPress, ...footer }: MethodListProps) {
  // A failed load shows the retry block above the cards the state still holds. With three cards,
  // the rows at 0 and 1 get a line and the last gets none, because the wallet's part draws its own
  // divider.
  const { payments, hasLoadFailed } = useModuleState('payment', ['payments', 'hasLoadFailed']);
  // Created once, in the state's initializer. A new object on each render would lose track of the
  // row that is open.
  const [rows] = useState(() => new SwipeRows());
  const isAccountPayment = footer.source === PaymentListPageSource.ACCOUNT;

  return (
    <ScrollView>
      {hasLoadFailed && <LoadError onRetry={() => dispatch(paymentActions.getPaymentList())} />}
      {payments.map((card, at) => (
        <SwipeRow key={card.id} rows={rows} actionsWidth={scale(120)} actions={<DeleteAction card={card} />}>
          <PaymentListItem
            paymentInfo={card.payment_info}
            isExpired={card.is_expired}
            isSelected={isCardSelected(card)}
            isAccountPayment={isAccountPayment}
            showLine={at < payments.length - 1}
            paymentItemTestId={isAccountPayment ? `${card.payment_info} edit` : card.payment_info}
            onPress={guarded(() => {
              // Closes an open row first, since the press may lead to another page and the list
              // would still be open on return.
              rows.close();
              onCardPress(card);
            })}
          />
        </SwipeRow>
      ))}
      <OtherPaymentMethod {...footer} closeSwipe={rows.close} />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  delete: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: Color.Surface.Warning },
});
