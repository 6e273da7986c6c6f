import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useModuleState } from '@/framework';
import { scale } from '@/shared/scale';
import { ContentCardBanner } from '../../braze/ContentCardBanner';
import { ContentCardLocation, ContentCardPage } from '../../braze/type';
import { Divider } from '../Section';
import { ChallengesBanner } from './ChallengesBanner';
import { GeneralRateBanner } from './GeneralRateBanner';
import { StartOrderModule } from './StartOrderModule';
import { TrackOrders } from './TrackOrders';

const TopCard = () => (
  <ContentCardBanner page={ContentCardPage.HOME} location={ContentCardLocation.TOP} style={styles.topCard} />
);

/** The top of the page: the ways to start an order, and what there is to follow, rate or join. */
export function Transactional() {
  const { user, general, home } = useModuleState({
    user: ['isLogin'],
    general: ['trackingBanner', 'rateOrders'],
    home: ['challengesData', 'challengeBannerOptInVisible'],
  });
  // Only the content card knows whether it shows anything.
  const [isCardBlockEmpty, setCardBlockEmpty] = useState(false);
  const isTracking = user.isLogin && general.trackingBanner.length > 0;
  const isRating = user.isLogin && general.rateOrders.length > 0;
  const mayChallenge = user.isLogin && !isTracking && !isRating && home.challengeBannerOptInVisible;

  return (
    <View>
      {isTracking && <TopCard />}
      <StartOrderModule />
      {isTracking && <TrackOrders orders={general.trackingBanner} />}
      <View onLayout={({ nativeEvent: { layout } }) => setCardBlockEmpty(layout.height === 0)}>
        {isRating && <GeneralRateBanner rateOrders={general.rateOrders} />}
        {!isTracking && <TopCard />}
        {mayChallenge && home.challengesData && <ChallengesBanner data={home.challengesData} />}
      </View>
      {isCardBlockEmpty && !isTracking ? <Divider style={styles.divider} /> : <View style={styles.gap} />}
    </View>
  );
}

const styles = StyleSheet.create({
  topCard: { marginTop: scale(16) },
  divider: { marginTop: scale(16) },
  gap: { height: scale(8) },
});
