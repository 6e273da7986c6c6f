/*
 * Renders the sheet that HomeModule opens as a modal when a completed challenge has not been
 * congratulated on yet. The customer can close it or go on to the restaurant listing. Neither
 * button reports the challenge as seen: that is left to the effect's cleanup, which dispatches
 * completedChallengeDataShowed when the component unmounts.
 */
import { useEffect } from 'react';
import { Image, StyleSheet, TouchableOpacity, View } from 'react-native';
import { PageSources, RestaurantListingViewed$PageSource } from '@/analytics/PageSources';
import { Button, testID, Text } from '@/component';
import { actionsOf, dispatch } from '@/framework';
import { AnimationPlayer } from '@/platform/view/AnimationPlayer';
import { Resources } from '@/resources';
import type { CompletedCongratsResponse } from '@/service/api/TolvikChallengeWebService';
import { Navigation } from '@/service/Navigation';
import { TabsType } from '@/service/navigation/TabsType';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { guarded } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';

/**
 * Required removes the optional marks of the response, so whoever opens the sheet must have
 * checked the id and filled in the credit; HomeModule uses an empty string when the credit is
 * missing.
 */
export type Congratulation = Required<CompletedCongratsResponse>;

/**
 * The page source is set before the switch, so that it is in place when the listing opens.
 */
function placeAnOrder(): void {
  PageSources.rlpViewedPageSource = RestaurantListingViewed$PageSource.CHALLENGES_CONGRATS_MODAL;
  Navigation.switchToHomepage({ routeName: TabsType.RLP });
}

/** Congratulates on a completed challenge. However it leaves the screen, it then counts as seen. */
export function ChallengesCompleted({ customer_challenge_id, formatted_earned_credit }: Congratulation) {
  // The effect does nothing on mount and returns only a cleanup, which runs on unmount, or for the
  // former id if the id changes. The dispatched action sets hasShowChallengeModal back to false;
  // while that stays true, getCompletedChallengeData opens no further congratulation.
  useEffect(
    () => () => void dispatch(actionsOf('home').completedChallengeDataShowed({ customer_challenge_id })),
    [customer_challenge_id],
  );
  return (
    <View style={styles.sheet}>
      <TouchableOpacity
        {...testID('close_button')}
        accessibilityRole="button"
        hitSlop={CommonStyles.hitSlop12}
        style={styles.close}
        onPress={guarded(Navigation.goBack)}
      >
        <Image source={Resources.screenCommonIcons.close.default} style={styles.closeIcon} />
      </TouchableOpacity>
      <AnimationPlayer
        document={Resources.animations.challenges.completed}
        autoPlay
        loop={false}
        style={styles.animation}
      />
      <Text style={styles.eyebrow}>CHALLENGE COMPLETED</Text>
      <Text style={styles.title}>{`Congrats, you just earned ${formatted_earned_credit} in credits`}</Text>
      <Text style={styles.text}>Your credits will be automatically applied to your next order.</Text>
      <Button type="primary" onPress={placeAnOrder}>
        PLACE AN ORDER
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({
  sheet: {
    paddingTop: scale(20),
    paddingBottom: scale(40),
    paddingHorizontal: CommonStyles.padding,
    backgroundColor: Color.Surface.Default,
  },
  close: { alignSelf: 'flex-end' },
  closeIcon: { width: scale(24), height: scale(24) },
  animation: { width: scale(315), height: scale(65) },
  eyebrow: {
    ...FontStyle.EyebrowMediumAlt,
    marginTop: scale(20),
    color: Color.Text.Highlight,
    textAlign: 'center',
  },
  title: { ...FontStyle.HeadingSmall, marginVertical: scale(12), textAlign: 'center' },
  text: {
    ...FontStyle.ParagraphSmall,
    marginBottom: scale(28),
    color: Color.Text.Subdued,
    textAlign: 'center',
  },
});
