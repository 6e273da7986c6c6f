/*
 * Shows a banner that opens the preferences wizard. A tap dispatches getActiveSubscription with
 * openWizard as its callback, and openWizard takes the subscription it is given to the wizard's
 * route. The banner has no props, so the page around it needn't hand it a plan.
 */
import { Image, Pressable, StyleSheet, View } from 'react-native';
import { ChevronSmallIcon, Text } from '@/component';
import { dispatch } from '@/framework';
import { Resources } from '@/resources';
import { Navigation } from '@/service/Navigation';
import { Color } from '@/shared/Color';
import { FontStyle } from '@/shared/FontStyle';
import { guarded } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import { YKSSRDPActions } from '../../../common/actions';
import type { YKActiveSubscriptionRecord } from '../../type';
import { PreferencesSource, YKLandingPageEvent } from '../../YKLandingPageEvent';

/**
 * Runs as the callback of getActiveSubscription, not in the press handler itself, so it works from
 * its argument and not from what was on screen at the tap.
 */
function openWizard(activeSubscription: YKActiveSubscriptionRecord): void {
  const plan = activeSubscription.active_subscription;
  // Without a plan, or with a plan that has no menu preferences, no page opens and no view is
  // logged. The wizard's page needs the same two things to show its steps.
  if (!plan?.menu_preferences) return;
  Navigation.switch('YKRDPUpdateYourPreferences', { activeSubscription });
  YKLandingPageEvent.logMenuPreferencesViewed(plan, PreferencesSource.BANNER);
}

/**
 * Leads a subscriber who hasn't set any preferences to the wizard, which starts from the plan as it is at the tap: the
 * menu stays open while the plan is changed elsewhere.
 */
export const UpdateYourPreferences = () => (
  <Pressable
    role="button"
    style={styles.banner}
    onPress={guarded(() => dispatch(YKSSRDPActions.getActiveSubscription(openWizard)))}
  >
    <Image source={Resources.imgs.yk.updatePreferencesImage} style={styles.image} />
    <View style={styles.texts}>
      <Text style={styles.title}>Update your preferences</Text>
      <Text style={FontStyle.ParagraphXSmall}>We’d love to better customize your upcoming orders</Text>
    </View>
    <ChevronSmallIcon direction="right" />
  </Pressable>
);

const styles = StyleSheet.create({
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scale(12),
    marginHorizontal: scale(24),
    marginBottom: scale(8),
    padding: scale(12),
    borderWidth: 1,
    borderRadius: scale(4),
    borderColor: Color.Border.Default,
    backgroundColor: Color.Surface.Default,
  },
  image: { width: scale(58), height: scale(65) },
  texts: { flex: 1, gap: scale(2) },
  title: { ...FontStyle.EyebrowSmallAlt, textTransform: 'uppercase' },
});
