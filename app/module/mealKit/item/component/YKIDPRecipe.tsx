/*
 * Lists the preparation steps from the route params, with an optional picture, a counter, a title
 * and the instruction of each. Instructions are HTML, so every step gets its own HtmlView with
 * shared styles and slider files, while the rest is native text.
 */
import type { StackScreenProps } from '@react-navigation/stack';
import { ScrollView, StyleSheet, View } from 'react-native';
import { PreviewImage, Screen, Text } from '@/component';
import { inlineBodyStyle } from '@/component/WebView/inlineBodyStyle';
import { openLinkIn, reportLinks } from '@/component/WebView/links';
import { HtmlView } from '@/platform/view/HtmlView';
import type { RouteParams } from '@/service/navigation/RouteParams';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';

/**
 * The order counts: strong appears in both rules, and the later one overrides the font family and
 * weight while size, line height and colour still come from the first.
 */
const CSS = `${inlineBodyStyle}
  p, div, strong {
    font-family: BasisGrotesqueProRegular; font-size: 16px; font-style: normal; font-weight: 400;
    line-height: 22px; color: ${Color.Text.Default};
  }
  strong { font-family: BasisGrotesqueProBold; font-weight: 500; }
`;

/** An instruction may hold a slider of images. */
const SLIDER_FILES = ['glide.min.js', 'glide.core.css'];

/**
 * The 48 is the list's side padding of 24 taken twice, so a change to that padding must be matched
 * here or the content no longer fits its column. The instruction goes in as markup, unescaped, so
 * its own tags take effect.
 */
const Instruction = ({ html }: { html: string }) => (
  <HtmlView
    html={`<body><div style="width: ${CommonStyles.width - scale(48)}px">${html}</div></body>`}
    css={CSS}
    appFiles={SLIDER_FILES}
    isInteractive
    script={reportLinks}
    style={styles.instruction}
    onMessage={openLinkIn}
  />
);

export function YKIDPRecipe({ route }: StackScreenProps<RouteParams, 'YKIDPRecipe'>) {
  const { title, prepareSteps: steps } = route.params;
  // The counter is left out for a single step; the second of three reads "STEP 2 OF 3". A step
  // without an instruction passes an empty string, so the HtmlView is rendered all the same.
  return (
    <Screen titleConfig={{ title }}>
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.steps}>
        {steps.map((step, index) => (
          <View key={index}>
            {!!step.image?.image_url && (
              <PreviewImage source={{ uri: step.image.image_url }} size="327x210" style={styles.image} />
            )}
            {steps.length > 1 && (
              <Text style={FontStyle.EyebrowSmallAlt}>
                {`STEP ${index + 1} `}
                <Text style={styles.total}>{`OF ${steps.length}`}</Text>
              </Text>
            )}
            <Text role="heading" style={styles.title}>
              {step.title}
            </Text>
            <Instruction html={step.instruction ?? ''} />
          </View>
        ))}
      </ScrollView>
    </Screen>
  );
}

const styles = StyleSheet.create({
  steps: { gap: scale(32), paddingHorizontal: scale(24), paddingTop: scale(16), paddingBottom: scale(40) },
  image: { marginBottom: scale(16) },
  total: { ...FontStyle.EyebrowSmallAlt, color: Color.Text.Subtle },
  title: { ...FontStyle.HeadingXXSmall, marginTop: scale(4) },
  // Android can crash while a page with a fully opaque web view slides in.
  instruction: { opacity: 0.99 },
});
