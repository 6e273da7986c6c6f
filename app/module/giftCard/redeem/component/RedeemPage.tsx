import type { StackScreenProps } from '@react-navigation/stack';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button, InputV2, testID, Text } from '@/component';
import { KeyboardAwareScrollView } from '@/component/Keyboard/KeyboardAwareScrollView';
import { useKeyboard } from '@/component/Keyboard/useKeyboard';
import { LoadError } from '@/component/LoadError/LoadError';
import { dispatch, useModuleState } from '@/framework';
import { isAndroid } from '@/platform/os';
import type { RouteParams } from '@/service/navigation/RouteParams';
import { Color } from '@/shared/Color';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';
import { redeemActions } from '../../actions';
import { GiftCardScreen } from '../../common/GiftCardScreen';
import { giftCardStyles as common } from '../../common/styles';
import { redeemModule } from '../RedeemModule';

const frame = { title: 'Gift Card Balance', pageTestID: 'REDEEM_GIFT_CARD_PAGE' };
const explanation = [
  'Your gift card will be automatically applied to',
  'your next order. Available credits will be',
  'applied before your gift card balance.',
].join('\n');

const RedeemHeader = ({ balance }: { balance: string }) => (
  <View style={styles.header}>
    <View style={styles.balance}>
      <Text {...testID('total_gift_card_balance')} style={FontStyle.HeadingMedium}>
        {balance}
      </Text>
    </View>
    <Text style={styles.note}>{explanation}</Text>
  </View>
);

const RedeemCard = ({ cardNum }: { cardNum: string }) => (
  <View style={[common.inset, styles.card]}>
    <Text role="heading" style={FontStyle.HeadingXSmall}>
      Redeem a gift card
    </Text>
    <InputV2
      innerTestID="gift_card_input"
      label="Enter gift card pin"
      maxLength={200}
      returnKeyType="go"
      autoCorrect={false}
      value={cardNum}
      onChangeText={(text) => dispatch(redeemActions.onInputCardNum(text))}
    />
  </View>
);

interface RedeemFooterProps {
  hasPin: boolean;
  hasHistory: boolean;
  onRedeem: () => void;
}

function RedeemFooter({ hasPin, hasHistory, onRedeem }: RedeemFooterProps) {
  const [isKeyboardUp, setKeyboardUp] = useState(false);
  useKeyboard('keyboardDidShow', () => setKeyboardUp(true));
  useKeyboard('keyboardDidHide', () => setKeyboardUp(false));
  // An older Android shrinks the page for the keyboard, and the footer would cover the field.
  if (isAndroid && isKeyboardUp) return null;
  return (
    <>
      {hasPin && (
        <Text style={[common.inset, styles.note]}>
          By redeeming, you agree to the{' '}
          <Text
            role="link"
            style={common.link}
            onPress={() => dispatch(redeemActions.onGiftCardTermsAndConditions())}
          >
            Terms and Conditions.
          </Text>
        </Text>
      )}
      <Button type="primary" innerTestID="redeem_gift_card_button" disabled={!hasPin} onPress={onRedeem}>
        Redeem gift card
      </Button>
      {hasHistory && (
        <Button
          type="plain"
          innerTestID="view_history_button"
          onPress={() => dispatch(redeemActions.onGiftCardHistory())}
        >
          View gift card history
        </Button>
      )}
    </>
  );
}

function RedeemComponent({ route }: StackScreenProps<RouteParams, 'RedeemPage'>) {
  const { redeemData, hasLoadFailed, cardNum } = useModuleState('redeem', [
    'redeemData',
    'hasLoadFailed',
    'cardNum',
  ]);
  if (!redeemData) {
    return (
      <GiftCardScreen {...frame}>
        {hasLoadFailed && <LoadError onRetry={() => dispatch(redeemActions.getBalanceRequest())} />}
      </GiftCardScreen>
    );
  }

  return (
    <GiftCardScreen
      {...frame}
      footer={
        <RedeemFooter
          hasPin={!!cardNum}
          hasHistory={redeemData.has_redeemed_gift_card}
          onRedeem={() => dispatch(redeemActions.redeemGiftCardRequest(route.params?.source))}
        />
      }
    >
      <KeyboardAwareScrollView scrollEnabled={false}>
        <RedeemHeader balance={redeemData.formatted_gift_card_balance} />
        <View style={common.divider} />
        <RedeemCard cardNum={cardNum} />
      </KeyboardAwareScrollView>
    </GiftCardScreen>
  );
}

export const RedeemPage = redeemModule.attachLifecycle(RedeemComponent);

const styles = StyleSheet.create({
  header: { alignItems: 'center', gap: scale(16), paddingVertical: scale(32) },
  balance: {
    paddingHorizontal: scale(24),
    paddingVertical: scale(12),
    borderRadius: scale(10),
    backgroundColor: Color.Surface.Banner,
  },
  note: { ...FontStyle.ParagraphXSmall, textAlign: 'center' },
  card: { gap: scale(16), paddingTop: scale(24) },
});
