/*
 * Lets a paying flow choose a saved card or the wallet, and hands the choice back on DONE. Two
 * sets of values are kept apart: the choice on this page, made of `creditId` and
 * `isSelectNativePay`, and the method the flow already has, `credit_card` and `payment_method`.
 * Presses change the first; `handBack` gives it to the route's callback and, for some sources,
 * saves it. The second decides whether the page may be left without DONE.
 */
import type { StackScreenProps } from '@react-navigation/stack';
import { useState } from 'react';
import { View } from 'react-native';
import { Button, Screen } from '@/component';
import { useBackButton } from '@/component/useBackButton';
import { dispatch, useStoreState } from '@/framework';
import { Navigation } from '@/service/Navigation';
import type { RouteParams } from '@/service/navigation/RouteParams';
import { guarded } from '@/shared/PreventDoublePress';
import { PaymentListPageSource, PaymentMethodView } from '@/shared/vocabulary';
import { isWalletMethod, paymentActions, walletMethod, walletName } from '../index';
import { paymentModule } from '../PaymentModule';
import { showNoSelectionSheet } from '../sheets';
import type { PaymentChoice, PaymentListParams, SavedCardRecord } from '../type';
import { formStyles } from './formStyles';
import { MethodList } from './MethodList';

const { YK_CHECKOUT, YK_SUBSCRIBE, YK_MANAGE_ORDER, GIFT_CARD, MEMBERSHIP_LANDING } = PaymentListPageSource;

const isMealKitFlow = (source: PaymentListPageSource | undefined) =>
  source === YK_CHECKOUT || source === YK_SUBSCRIBE || source === YK_MANAGE_ORDER;

/**
 * Does nothing without a callback, not even going back. For a gift card the choice isn't saved in
 * the payment state, but the page still closes.
 */
function handBack(
  { creditCardId, paymentMethod, paymentInfo }: PaymentChoice,
  params: PaymentListParams,
): void {
  const { source, callback } = params;
  if (!callback) return;
  // Runs before the save and the navigation, so the flow knows the choice by the time its page is
  // back on top.
  callback(creditCardId, paymentMethod, paymentInfo ?? '');
  // The meal-kit flows store the choice and navigate by themselves.
  if (isMealKitFlow(source)) return;
  if (source !== GIFT_CARD) {
    dispatch(
      paymentActions.savePayment({ credit_card_id: creditCardId || null, payment_method: paymentMethod }),
    );
  }
  // The membership shows the wallet's sheet first, and then goes back by itself.
  if (source !== MEMBERSHIP_LANDING || !isWalletMethod(paymentMethod)) Navigation.goBack();
}

/** Where a paying flow lets the customer choose a saved card or the wallet. */
function PaymentList({ route: { params } }: StackScreenProps<RouteParams, 'PaymentList'>) {
  const { payments, hasCardList, creditId, paymentInfo, credit_card, payment_method } =
    useStoreState('payment');
  // The route sets the start only; afterwards the presses on this page decide.
  const [isSelectNativePay, setIsSelectNativePay] = useState(params.payment_method === walletMethod);
  // The wallet wins over a card: when the route starts with the wallet while `creditId` is still
  // set, no card is marked.
  const isCardSelected = ({ id }: SavedCardRecord) => id === creditId && !isSelectNativePay;
  const hasSelection = isSelectNativePay || !!creditId;

  const chooseWallet = () => {
    setIsSelectNativePay(true);
    // Clears the card, so that wallet and card are never both chosen after a press.
    dispatch(paymentActions.setCredit('', ''));
  };
  const chooseCard = (card: SavedCardRecord) => {
    // An expired card can't be chosen, yet it may already be the selected one when the page opens.
    // DONE is disabled for that case.
    if (card.is_expired) return;
    setIsSelectNativePay(false);
    dispatch(paymentActions.setCredit(card.id, card.payment_info));
  };
  const edit = () =>
    dispatch(
      isSelectNativePay
        ? paymentActions.editNativePay({ payment_method: walletMethod })
        : paymentActions.editCreditCard(creditId),
    );
  // The wallet has no card id and carries an empty one, which `handBack` turns into null when it
  // saves.
  const choice: PaymentChoice = isSelectNativePay
    ? { creditCardId: '', paymentMethod: walletMethod, paymentInfo: walletName }
    : { creditCardId: creditId, paymentMethod: PaymentMethodView.CREDIT_CARD, paymentInfo };

  // Looks at the flow's own method, not at the choice made here. If the flow's card has been
  // deleted from `payments`, it no longer counts, even when another card is marked.
  const canFlowPay = isWalletMethod(payment_method) || payments.some(({ id }) => id === credit_card?.id);
  // Leaving is also open when `hasCardList` is false, and in the meal-kit flows; otherwise the
  // arrow and the back button show the sheet instead.
  const canLeave = canFlowPay || !hasCardList || isMealKitFlow(params.source);
  const leave = canLeave ? Navigation.goBack : showNoSelectionSheet;
  useBackButton(leave);

  return (
    <Screen
      headerType="LIGHT"
      titleConfig={{ title: 'PAYMENT' }}
      leftIconConfig={{ alwaysShow: true, iconColorType: 'green', onPress: leave }}
      rightIconConfig={
        hasSelection
          ? { title: 'EDIT', testId: 'edit_button_on_payment_list_page', onPress: edit }
          : undefined
      }
      pageTestID="PAYMENT_LIST_PAGE"
    >
      <MethodList
        source={params.source}
        isCardSelected={isCardSelected}
        isSelectNativePay={isSelectNativePay}
        onCardPress={chooseCard}
        nativePayClick={chooseWallet}
      />
      <View style={formStyles.footer}>
        <Button
          type="primary"
          disabled={payments.some((card) => isCardSelected(card) && card.is_expired)}
          innerTestID="done"
          onPress={guarded(() => (hasSelection ? handBack(choice, params) : showNoSelectionSheet()))}
        >
          DONE
        </Button>
      </View>
    </Screen>
  );
}

export const PaymentListComponent = paymentModule.attachLifecycle(PaymentList, { newVisitOn: ['source'] });
