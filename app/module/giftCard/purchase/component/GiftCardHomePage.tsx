import { Image, StyleSheet } from 'react-native';
import { Button, Text } from '@/component';
import { dispatch, useModuleState } from '@/framework';
import { Resources } from '@/resources';
import { Zendesk } from '@/service/Zendesk';
import { guarded } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import { giftCardActions } from '../../actions';
import { ContentWithFAQ } from '../../common/ContentWithFAQ';
import { GiftCardScreen } from '../../common/GiftCardScreen';
import { giftCardStyles as common } from '../../common/styles';
import { GiftCardEvent } from '../GiftCardEvent';
import { giftCardModule } from '../GitCardModule';
import { ScrollableCard } from './ScrollableCard';

function GiftCardHomePageComponent() {
  const { userInfo } = useModuleState('user', ['userInfo']);
  const { section_id, gift_card_products, faqArticles, areArticlesMissing } = useModuleState('giftCard', [
    'section_id',
    'gift_card_products',
    'faqArticles',
    'areArticlesMissing',
  ]);
  const openHelpCenter = () => {
    if (!section_id) return;
    GiftCardEvent.clickHereFromFAQ();
    Zendesk.goToHelpCenter(userInfo, { type: 'section', ids: [section_id] });
  };

  return (
    <GiftCardScreen
      title="GIFT CARDS"
      pageTestID="GIFT_CARDS_PAGE"
      footer={
        <>
          <Button type="primary" onPress={guarded(() => dispatch(giftCardActions.linkToGiftCardPurchase()))}>
            BUY GIFT CARD
          </Button>
          <Button type="outlined" onPress={() => dispatch(giftCardActions.onRedeem())}>
            REDEEM GIFT CARD
          </Button>
        </>
      }
    >
      <ContentWithFAQ
        articles={faqArticles}
        areArticlesMissing={areArticlesMissing}
        link={
          <>
            <Text role="link" style={common.link} onPress={openHelpCenter}>
              here
            </Text>
            .
          </>
        }
      >
        <Text role="heading" style={[common.heading, common.inset, styles.text]}>
          Bring joy to someone’s dining table
        </Text>
        <Image source={Resources.imgs.giftCard.homePage} style={styles.image} />
        <Text style={[common.lead, common.inset, styles.text]}>
          A gift that never expires. Customized to their favorite Tolvik restaurant.
        </Text>
        <ScrollableCard data={gift_card_products} />
      </ContentWithFAQ>
    </GiftCardScreen>
  );
}

export const GiftCardHomePage = giftCardModule.attachLifecycle(GiftCardHomePageComponent);

const styles = StyleSheet.create({
  text: { marginVertical: scale(24) },
  image: { width: '100%', height: scale(302) },
});
