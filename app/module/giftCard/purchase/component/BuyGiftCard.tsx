/*
 * Shows the page where a design is chosen and the gift's details are entered. The index of the
 * active design lives here: the card list changes it, and the form below receives the matching
 * product. The designs come from the module's state, which has to be loaded before this page can
 * show more than its title.
 */
import type { StackScreenProps } from '@react-navigation/stack';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/component';
import { KeyboardAwareScrollView } from '@/component/Keyboard/KeyboardAwareScrollView';
import { useModuleState } from '@/framework';
import type { RouteParams } from '@/service/navigation/RouteParams';
import { FontStyle } from '@/shared/FontStyle';
import { PromptConfig } from '@/shared/PromptConfig';
import { scale } from '@/shared/scale';
import { GiftCardScreen } from '../../common/GiftCardScreen';
import { giftCardStyles as common } from '../../common/styles';
import { GiftCardEvent } from '../GiftCardEvent';
import { GiftCardForm } from './GiftCardForm';
import { ScrollableCard } from './ScrollableCard';

export function BuyGiftCard({ route: { params } }: StackScreenProps<RouteParams, 'BuyGiftCard'>) {
  const { gift_card_products: designs } = useModuleState('giftCard', ['gift_card_products']);
  // The route gives just the starting design; after mounting, the list's own choice counts.
  const [activeIndex, setActiveIndex] = useState(params.activeIndex ?? 0);
  // Height of the design section, taken from its first layout that isn't zero and kept from then
  // on. The scroll view uses it as its reset position, which is where the form begins.
  const [formTop, setFormTop] = useState(0);
  // An effect event reads the current params without becoming a dependency, so the view is logged
  // on mount and not again when the params change.
  const logViewed = useEffectEvent(() => GiftCardEvent.giftCardPurchasePageViewed(params.source ?? ''));
  useEffect(() => logViewed(), []);

  // Undefined for an empty list and for an index past its end, for example index 3 with three
  // designs. The form needs a product, so the page then stops at its title. The hooks stand above
  // this return because React needs them in the same order on every render.
  const cardData = designs[activeIndex];
  if (!cardData) return <GiftCardScreen title={PromptConfig.BUY_A_GIFT_CARD} />;

  return (
    <GiftCardScreen title={PromptConfig.BUY_A_GIFT_CARD}>
      <KeyboardAwareScrollView
        showsVerticalScrollIndicator={false}
        keyboardOpeningTime={0}
        resetScrollToCoords={{ x: 0, y: formTop }}
      >
        <View
          style={styles.top}
          onLayout={({ nativeEvent: { layout } }) => setFormTop((top) => top || layout.height)}
        >
          <Text role="heading" style={[FontStyle.HeadingXSmall, common.inset]}>
            Choose a design
          </Text>
          <ScrollableCard
            showActiveUI
            data={designs}
            activeIndex={activeIndex}
            setActiveIndex={setActiveIndex}
            routeParams={params}
          />
        </View>
        <View style={common.divider} />
        <GiftCardForm
          cardData={cardData}
          activeIndex={activeIndex}
          isPreSelectCard={!!params.isPreSelectCard}
        />
      </KeyboardAwareScrollView>
    </GiftCardScreen>
  );
}

const styles = StyleSheet.create({ top: { gap: scale(16), paddingVertical: scale(24) } });
