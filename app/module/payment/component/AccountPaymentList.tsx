/*
 * Shows the account's payment methods. A press on a card or on the wallet dispatches its edit
 * action here, where PaymentList would choose it. The marked row is the default one: `is_default`
 * decides for a card, and `nativePayIsDefault` from the payment state for the wallet. MethodList
 * draws the rows and handles deleting.
 */
import { View } from 'react-native';
import { Button, Screen } from '@/component';
import { dispatch, useModuleState } from '@/framework';
import { Navigation } from '@/service/Navigation';
import { PaymentListPageSource } from '@/shared/vocabulary';
import { paymentActions, walletMethod } from '../index';
import { paymentModule } from '../PaymentModule';
import { formStyles } from './formStyles';
import { MethodList } from './MethodList';

const wallet = { payment_method: walletMethod };

/**
 * The source ACCOUNT makes the list leave out its own entry "Add payment method"; the footer
 * button takes that place.
 */
function AccountPaymentList() {
  const { nativePayIsDefault } = useModuleState('payment', ['nativePayIsDefault']);

  return (
    <Screen
      headerType="LIGHT"
      titleConfig={{ title: 'PAYMENT' }}
      leftIconConfig={{ alwaysShow: true }}
      pageTestID="ACCOUNT_PAYMENT_LIST_PAGE"
    >
      <MethodList
        source={PaymentListPageSource.ACCOUNT}
        isCardSelected={(card) => card.is_default}
        isSelectNativePay={nativePayIsDefault}
        onCardPress={(card) => dispatch(paymentActions.editCreditCard(card.id))}
        nativePayClick={() => dispatch(paymentActions.editNativePay(wallet))}
      />
      <View style={formStyles.footer}>
        <Button
          type="primary"
          innerTestID="add_payment_on_account_payment_list_page"
          onPress={() => Navigation.switch('AddPayment')}
        >
          ADD PAYMENT METHOD
        </Button>
      </View>
    </Screen>
  );
}

export const AccountPaymentListComponent = paymentModule.attachLifecycle(AccountPaymentList, {
  newVisitOn: ['source'],
});
