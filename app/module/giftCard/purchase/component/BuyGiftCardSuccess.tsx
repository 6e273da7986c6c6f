/*
 * Confirms the purchase and offers two ways on: buying another gift card or going to the
 * restaurants tab. It reads nothing from the module, so it can be shown whatever state the
 * purchase left behind.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button, Text } from '@/component';
import { AnimationPlayer } from '@/platform/view/AnimationPlayer';
import { Navigation } from '@/service/Navigation';
import { TabsType } from '@/service/navigation/TabsType';
import { PromptConfig } from '@/shared/PromptConfig';
import { scale } from '@/shared/scale';
import { GiftCardScreen } from '../../common/GiftCardScreen';
import { giftCardStyles as common } from '../../common/styles';
import { GiftCardEvent } from '../GiftCardEvent';
import { giftSent } from './giftSent';

/**
 * The non-empty source makes the buy page's event report a visit after a purchase. No activeIndex
 * is passed, so that page starts at the first design, which counts as preselected.
 */
const buyAnother = () =>
  Navigation.replace('BuyGiftCard', { source: 'buyAnotherCard', isPreSelectCard: true });

export function BuyGiftCardSuccess() {
  // The empty dependency list logs the view once per mount, not on each render.
  useEffect(() => GiftCardEvent.successPageViewed(), []);
  return (
    <GiftCardScreen
      title={PromptConfig.BUY_A_GIFT_CARD}
      iconType="close"
      footer={
        <>
          <Button type="primary" onPress={buyAnother}>
            BUY ANOTHER GIFT CARD
          </Button>
          <Button type="plain" onPress={() => Navigation.switchToHomepage({ routeName: TabsType.RLP })}>
            EXPLORE RESTAURANTS
          </Button>
        </>
      }
    >
      <View style={[common.inset, styles.content]}>
        <AnimationPlayer autoPlay loop={false} document={giftSent} style={styles.animation} />
        <Text role="heading" style={common.heading}>
          Your gift card has been purchased
        </Text>
        <Text style={common.lead}>Thank you for sharing Tolvik.</Text>
      </View>
    </GiftCardScreen>
  );
}

/**
 * The content fills the space above the footer, which lets it centre the animation and the text
 * vertically.
 */
const styles = StyleSheet.create({
  content: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: scale(12) },
  animation: { width: scale(305), height: scale(226) },
});
