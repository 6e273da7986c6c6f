/*
 * Lays out the welcome page as a video on top and a panel with logo, words and two buttons below.
 * It takes the label and the press handlers for itself and hands the remaining props to the video,
 * so the parent hears directly from the video when it is ready or has failed.
 */
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Button, Text } from '@/component';
import { SvgMarkup } from '@/component/icon/SvgMarkup';
import { tolvikLogSVG } from '@/resources/icons/featureSvg';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';
import { WelcomeVideo } from './WelcomeVideo';
import type { WelcomeViewProps } from './WelcomeViewProps';

const title = 'Multiple Restaurants.\nOne delivery';
const text =
  'Order from a collection of award-winning\nchefs and restaurants from across the\ncountry, all in one place.';

/** The welcome page with its video above the words. */
export function ImageScreen({ label, onStart, onLogin, ...video }: WelcomeViewProps) {
  // The larger of inset and minimum is used, not their sum: if `scale(12)` gives 12, an inset of
  // 34 pads the panel by 34 and an inset of 0 by 12.
  const { bottom } = useSafeAreaInsets();

  return (
    <View style={styles.page}>
      <WelcomeVideo {...video} style={styles.video} />
      <View style={[styles.panel, { paddingBottom: Math.max(bottom, scale(12)) }]}>
        <SvgMarkup xml={tolvikLogSVG} width={scale(196)} height={scale(86)} />
        <Text role="heading" style={styles.title}>
          {title}
        </Text>
        <Text style={styles.text}>{text}</Text>
        <Button type="primary" innerTestID="get started button" style={styles.start} onPress={onStart}>
          {label}
        </Button>
        <Button type="plain" innerTestID="login_button_on_welcome_page" onPress={onLogin}>
          LOGIN
        </Button>
      </View>
    </View>
  );
}

/**
 * Used for the panel's corners and, negated, as the video's bottom margin. The video thereby
 * reaches under the panel by just the height of the curve, and its picture shows in the corners
 * instead of the page's background. The two must stay equal, and the panel must come after the
 * video to be drawn over it.
 */
const radius = scale(28);

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Color.Background.Default },
  video: { flex: 1, marginBottom: -radius, backgroundColor: Color.Background.Subdued },
  panel: {
    alignItems: 'center',
    paddingTop: scale(28),
    paddingHorizontal: CommonStyles.padding,
    borderTopLeftRadius: radius,
    borderTopRightRadius: radius,
    backgroundColor: Color.Background.Default,
  },
  title: { ...FontStyle.HeadingSmall, marginTop: scale(20), textAlign: 'center' },
  text: {
    ...FontStyle.ParagraphSmall,
    marginTop: scale(12),
    textAlign: 'center',
    color: Color.Text.Subdued,
  },
  start: { marginTop: scale(28) },
});
