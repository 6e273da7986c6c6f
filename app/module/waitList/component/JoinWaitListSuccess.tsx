/*
 * Shows the page that follows a successful sign-up for the wait list: a gradient behind a
 * transparent screen, a picture and two texts. The gradient fills the outer view, so the header
 * and container of `Screen` must stay transparent or they would cover it. A button at the foot
 * leads to the home page, but just for a guest who has no address line yet and whose route params
 * ask for the preview.
 */
import type { StackScreenProps } from '@react-navigation/stack';
import { Image, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Button, LinearGradientSVG, Screen, Text } from '@/component';
import { GradientType } from '@/component/LinearGradient/gradients';
import onWaitList from '@/resources/icons/ic_waitlist_success.png';
import { Navigation } from '@/service/Navigation';
import type { RouteParams } from '@/service/navigation/RouteParams';
import { SessionService } from '@/service/SessionService';
import { Color } from '@/shared/Color';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';

const title = 'You’re on the \nwaitlist!';
const text = "We'll let you know when Tolvik is\n available at your home.";

/** Confirms the place on the wait list. */
export function JoinWaitListSuccess({
  route: { params },
}: StackScreenProps<RouteParams, 'JoinWaitListSuccess'>) {
  // The button keeps at least `scale(24)` below it and more where the device's own inset is
  // larger. If `scale(24)` gives 24, an inset of 34 yields a margin of 34 and an inset of 0 yields
  // 24.
  const { bottom } = useSafeAreaInsets();

  // The address line is read while rendering and isn't state, so a later change to it shows up at
  // the next render. Missing params count as no preview.
  return (
    <View style={styles.page}>
      <LinearGradientSVG type={GradientType.Onboarding} style={StyleSheet.absoluteFill} />
      <Screen
        pageTestID="JOIN_WAITLIST_SUCCESS_PAGE"
        leftIconConfig={{ alwaysShow: true, iconColorType: 'white' }}
        statusBarConfig={{ backgroundColor: 'transparent', barStyle: 'light-content' }}
        headerViewStyles={styles.clear}
        containerStyles={styles.clear}
      >
        <View style={styles.message}>
          <Image source={onWaitList} style={styles.image} />
          <Text role="heading" style={styles.title}>
            {title}
          </Text>
          <Text style={styles.text}>{text}</Text>
        </View>
        {!SessionService.addressLine && params?.shouldShowPreview && (
          <Button
            style={[styles.preview, { marginBottom: Math.max(bottom, scale(24)) }]}
            onPress={() => Navigation.resetRoute('HomePage')}
          >
            PREVIEW RESTAURANTS
          </Button>
        )}
      </Screen>
    </View>
  );
}

/**
 * Spread after the font styles, so its colour and alignment win over theirs. `as const` keeps
 * 'center' a literal type, which the style sheet's types require.
 */
const onDark = { textAlign: 'center', color: Color.Text.OnInteractive } as const;

const styles = StyleSheet.create({
  page: { flex: 1 },
  clear: { backgroundColor: 'transparent' },
  message: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  image: { width: scale(148), height: scale(148) },
  title: { ...FontStyle.HeadingMedium, ...onDark, marginTop: scale(28) },
  text: { ...FontStyle.ParagraphSmall, ...onDark, marginTop: scale(12) },
  preview: { alignSelf: 'center' },
});
