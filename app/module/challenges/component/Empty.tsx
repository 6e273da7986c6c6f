import { ScrollView, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { PageSources, RestaurantListingViewed$PageSource } from '@/analytics/PageSources';
import { Button, Text } from '@/component';
import { AnimationPlayer } from '@/platform/view/AnimationPlayer';
import { Resources } from '@/resources';
import { Navigation } from '@/service/Navigation';
import { TabsType } from '@/service/navigation/TabsType';
import { Color } from '@/shared/Color';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';

function exploreRestaurants(): void {
  PageSources.rlpViewedPageSource = RestaurantListingViewed$PageSource.CHALLENGES;
  Navigation.switchToHomepage({ routeName: TabsType.RLP });
}

export function Empty() {
  const { bottom } = useSafeAreaInsets();
  return (
    <>
      <ScrollView contentContainerStyle={styles.content}>
        <Text style={styles.title}>Earn rewards by completing challenges</Text>
        <AnimationPlayer
          document={Resources.animations.challenges.blank}
          autoPlay
          loop
          style={styles.animation}
        />
        <Text style={styles.text}>There are no challenges at the moment. Please check back again soon.</Text>
      </ScrollView>
      <Button
        type="primary"
        style={[styles.button, { marginBottom: Math.max(bottom, scale(24)) }]}
        onPress={exploreRestaurants}
      >
        EXPLORE RESTAURANTS
      </Button>
    </>
  );
}

const styles = StyleSheet.create({
  content: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: scale(24),
    padding: scale(24),
  },
  title: { ...FontStyle.HeadingSmall, textAlign: 'center' },
  animation: { width: scale(326), height: scale(217) },
  text: { ...FontStyle.ParagraphSmall, color: Color.Text.Subdued, textAlign: 'center' },
  button: { width: scale(326), alignSelf: 'center' },
});
