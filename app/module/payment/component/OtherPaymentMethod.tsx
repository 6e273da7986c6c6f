/*
 * Draws the lower part of a payment list from the payment state: the wallet if the phone supports
 * it, the gift card box if there is a balance, and the entries that open other pages. Whether the
 * wallet is marked, and what a press on it does, comes from the parent. Presses close an open card
 * row before they do anything else.
 */
import { Image, StyleSheet, TouchableOpacity, View } from 'react-native';
import { testID, Text } from '@/component';
import { useScreenFocus } from '@/component/useScreenFocus';
import { useModuleState } from '@/framework';
import { Resources } from '@/resources';
import { Navigation } from '@/service/Navigation';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { FormatUtil } from '@/shared/FormatUtil';
import { scale } from '@/shared/scale';
import { PaymentListPageSource } from '@/shared/vocabulary';
import { walletName } from '../wallet/NativePaymentUtil';
import { GiftCard } from './GiftCard';
import { PaymentListItem } from './PaymentListItem';

export interface OtherPaymentMethodProps {
  /**
   * Can be undefined; the list then behaves as in a paying flow, with the entry for adding a card.
   */
  source: PaymentListPageSource | undefined;
  isSelectNativePay: boolean;
  nativePayClick: () => void;
  /**
   * Closes the card row that is slid open in the list above; this component doesn't own the rows.
   */
  closeSwipe: () => void;
}

function AddEntry({ label, id, onPress }: { label: string; id: string; onPress: () => void }) {
  // The entry is disabled while its screen isn't on top, so a second quick press doesn't open the
  // page twice.
  const isOnTop = useScreenFocus();
  return (
    <TouchableOpacity
      {...testID(id)}
      accessibilityRole="button"
      disabled={!isOnTop}
      style={styles.entry}
      onPress={onPress}
    >
      <Image source={Resources.icons.payment.add} resizeMode="contain" style={styles.addIcon} />
      <Text style={styles.entryLabel}>{label}</Text>
    </TouchableOpacity>
  );
}

/** What follows the saved cards: the wallet, the gift-card balance, and the ways to add more. */
export function OtherPaymentMethod(props: OtherPaymentMethodProps) {
  const { source, isSelectNativePay, nativePayClick, closeSwipe } = props;
  const { isSupportNativePay, payments, giftCardData } = useModuleState('payment', [
    'isSupportNativePay',
    'payments',
    'giftCardData',
  ]);
  // The account's page has its own footer button for a new card, so the entry for it is left out
  // there.
  const isAccountPayment = source === PaymentListPageSource.ACCOUNT;
  const balance = giftCardData?.formatted_gift_card_balance ?? '';
  // The state holds the balance as a formatted text, so it has to become a number to be compared.
  // At zero the box gives way to a small gap, and the wallet's row draws the closing line that the
  // box's border would otherwise replace.
  const hasBalance = FormatUtil.formatPriceToNumber(balance) > 0;

  // The source travels along to the page that opens; AddPayment hands it on to `createCard`.
  const open = (name: 'AddPayment' | 'RedeemPage') => {
    closeSwipe();
    Navigation.switch(name, { source });
  };

  return (
    <>
      {isSupportNativePay && payments.length > 0 && <View style={CommonStyles.dividerLineStyle} />}
      {isSupportNativePay && (
        <PaymentListItem
          paymentInfo={walletName}
          isAccountPayment={isAccountPayment}
          isSelected={isSelectNativePay}
          showLine={!hasBalance}
          onPress={() => {
            closeSwipe();
            nativePayClick();
          }}
        />
      )}
      {hasBalance ? <GiftCard formattedPrice={balance} /> : <View style={styles.space} />}
      {!isAccountPayment && (
        <AddEntry
          label="Add payment method"
          id="add_payment_on_payment_list_page"
          onPress={() => open('AddPayment')}
        />
      )}
      <AddEntry
        label="Redeem Gift Card"
        id="redeem_gift_card_on_payment_list_page"
        onPress={() => open('RedeemPage')}
      />
    </>
  );
}

const styles = StyleSheet.create({
  space: { height: scale(10) },
  entry: {
    height: scale(52),
    flexDirection: 'row',
    alignItems: 'center',
    gap: scale(12),
    paddingHorizontal: CommonStyles.padding,
  },
  addIcon: { width: scale(36), height: scale(23) },
  entryLabel: { ...FontStyle.ParagraphSmallMed, color: Color.Text.Interactive },
});
