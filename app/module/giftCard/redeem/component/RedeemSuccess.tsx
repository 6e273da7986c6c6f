/*
 * Shows the result of a redemption: a text about the card, its picture, the names, the message,
 * help articles and a button that leads on. The card and the source come in as route parameters,
 * while the articles are read from the module's state. Both the button and the link dispatch
 * redeemSuccessActions, so the component itself holds no state and does no navigation.
 */
import type { StackScreenProps } from '@react-navigation/stack';
import { StyleSheet, View } from 'react-native';
import { Button, Text } from '@/component';
import { dispatch, useModuleState } from '@/framework';
import type { RouteParams } from '@/service/navigation/RouteParams';
import { guarded } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import { redeemSuccessActions } from '../../actions';
import { CardImage } from '../../common/CardImage';
import { ContentWithFAQ } from '../../common/ContentWithFAQ';
import { Detail } from '../../common/Detail';
import { GiftCardScreen } from '../../common/GiftCardScreen';
import { giftCardStyles as common } from '../../common/styles';
import { redeemedText } from '../RedeemModule';
import { redeemSuccessModule } from '../RedeemSuccessModule';
import type { GiftCardRedeemRecord, RedeemSuccessSourceType } from '../type';

/**
 * Source types without an entry, such as YKSubscribe or YKManageOrder, and a missing one get the
 * fallback label 'Explore restaurants' in the component below.
 */
const buttonLabels = new Map<RedeemSuccessSourceType | undefined, string>([
  ['Checkout', 'Return to checkout'],
  ['YKCheckout', 'Return to checkout'],
  ['Membership', 'Continue'],
]);

/**
 * The !! turns an empty text into false. React Native rejects a bare string inside a View, even an
 * empty one, so `'' && <Detail />` would be an error where `false` simply renders nothing.
 */
const CardInfo = ({ card }: { card: GiftCardRedeemRecord }) => (
  <View style={[common.inset, styles.info]}>
    <Text role="heading" style={common.heading}>
      {redeemedText(card)}
    </Text>
    {!!card.product_image_url && (
      <View style={styles.image}>
        <CardImage uri={card.product_image_url} />
      </View>
    )}
    <View style={styles.names}>
      {!!card.recipient_name && <Detail title="To" description={card.recipient_name} style={common.grow} />}
      {!!card.sender_name && <Detail title="From" description={card.sender_name} style={common.grow} />}
    </View>
    {!!card.gift_message && <Detail title="Gift Message" description={card.gift_message} />}
  </View>
);

/** The card comes from the parameters: until the page has entered, the state holds the one redeemed before. */
function RedeemSuccessComponent({ route: { params } }: StackScreenProps<RouteParams, 'RedeemSuccess'>) {
  const { list, areArticlesMissing } = useModuleState('redeemSuccessPage', ['list', 'areArticlesMissing']);
  const label = buttonLabels.get(params.sourceType) ?? 'Explore restaurants';
  // Carries no source type; the label above is the one thing here that depends on it.
  const leave = () => dispatch(redeemSuccessActions.onButton());

  return (
    <GiftCardScreen
      showLine
      title="Redeem gift card"
      pageTestID="GIFT_CARD_INFO_PAGE"
      footer={
        <Button type="primary" textTransform="none" onPress={guarded(leave)}>
          {label.toUpperCase()}
        </Button>
      }
    >
      <ContentWithFAQ
        articles={list}
        areArticlesMissing={areArticlesMissing}
        link={
          <Text
            role="link"
            style={common.link}
            onPress={() => dispatch(redeemSuccessActions.onLinkToZendesk())}
          >
            here.
          </Text>
        }
      >
        <CardInfo card={params.redeemData} />
      </ContentWithFAQ>
    </GiftCardScreen>
  );
}

/**
 * Pages must be registered with this wrapped component, since the bare function has no tie to the
 * module's lifecycle.
 */
export const RedeemSuccess = redeemSuccessModule.attachLifecycle(RedeemSuccessComponent);

/**
 * Can stand below its uses because the components read it when they render, after the module has
 * been evaluated.
 */
const styles = StyleSheet.create({
  info: { gap: scale(24), paddingTop: scale(32) },
  image: { alignItems: 'center' },
  names: { flexDirection: 'row', gap: scale(16) },
});
