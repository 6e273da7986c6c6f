/*
 * Decides which blocks stand at the top of the home page and in what order, from the login state,
 * the tracked orders, the orders to rate and the challenge data. The content card sits above the
 * order tiles while something is tracked and below them otherwise. The flags computed first also
 * choose the ending: a small gap after any extra block, a divider when there is none.
 */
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
  const [hasCard, setHasCard] = useState(false);
  // Every personal block depends on isLogin as well, so orders still in the store are not shown to
  // someone who is logged out.
  const isTracking = user.isLogin && general.trackingBanner.length > 0;
  const isRating = user.isLogin && general.rateOrders.length > 0;
  // The challenge has the lowest priority: a single order to track or rate hides it.
  const mayChallenge = user.isLogin && !isTracking && !isRating && home.challengeBannerOptInVisible;
  const challenge = mayChallenge && home.challengesData?.open_challenge ? home.challengesData : null;

  // The card is measured only in its lower position. Its wrapper has no height while the card
  // renders nothing, so hasCard stays false and the divider is used; once the card takes up space,
  // onLayout switches to the gap. In the upper position isTracking already selects the gap.
  return (
    <View>
      {isTracking && <TopCard />}
      <StartOrderModule />
      {isTracking && <TrackOrders orders={general.trackingBanner} />}
      {isRating && <GeneralRateBanner rateOrders={general.rateOrders} />}
      {!isTracking && (
        <View onLayout={({ nativeEvent: { layout } }) => setHasCard(layout.height > 0)}>
          <TopCard />
        </View>
      )}
      {challenge && <ChallengesBanner data={challenge} />}
      {isTracking || isRating || hasCard || challenge ? (
        <View style={styles.gap} />
      ) : (
        <Divider style={styles.divider} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  topCard: { marginTop: scale(16) },
  divider: { marginTop: scale(16) },
  gap: { height: scale(8) },
});
