/*
 * Shows a page that offers a subscription at a discount: a headline, a picture, three steps that
 * explain the plan and, when there are articles, a list of questions. The caller supplies the
 * logo, the percentage and the articles, so nothing is loaded here. The percentage goes into both
 * the headline and the first step. The list of questions gets the measured height of what stands
 * above it and a callback to move the scroll view that this page owns. The button below the scroll
 * view switches to the home tab and sets the cart program.
 */
import { useRef, useState } from 'react';
import { Image, ScrollView, StyleSheet, View } from 'react-native';
import { PreviewImage, Text } from '@/component';
import { FAQ } from '@/component/FAQ/FAQ';
import { dispatch } from '@/framework';
import type { HelpArticle } from '@/platform/vendor/Zendesk';
import { Resources } from '@/resources';
import { Navigation } from '@/service/Navigation';
import { TabsType } from '@/service/navigation/TabsType';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import type { Maybe } from '@/shared/format/Maybe';
import { PromptConfig } from '@/shared/PromptConfig';
import { scale } from '@/shared/scale';
import { YKRDPActions } from '../../../common/actions';
import { pageStyles } from '../../component/pageStyles';
import { PageButton, SubscriptionScreen } from '../../component/SubscriptionScreen';

interface YKUnsubscribeLandingPageProps {
  featuredLogoUrl: Maybe<string>;
  /**
   * A whole percentage, as it is printed in front of "%" unchanged: 20 reads "20%", whereas 0.2
   * would read "0.2%".
   */
  subscriptionDiscount: number;
  faqArticles: readonly HelpArticle[];
}

/**
 * A text is a triple of what comes before the emphasis, the emphasis and what follows it, read by
 * position in `HowItWork`; the empty third part keeps the second step in that shape. `as const`
 * preserves the literal image names, which index the image resources.
 */
const getSteps = (discount: number) =>
  [
    {
      image: 'howItWorks1',
      size: 40,
      text: ['Get ', `${discount}% off of everything`, ' in your order, no restrictions'],
    },
    {
      image: 'howItWorks2',
      size: 29,
      text: [
        'We’ll suggest weekly items based on your preferences, and you can ',
        'add or remove anything',
        '',
      ],
    },
    {
      image: 'howItWorks3',
      size: 33,
      text: ['Skip or cancel your plan anytime, ', 'no commitment', ' needed'],
    },
  ] as const;

function gotoRDP(): void {
  Navigation.switchToHomepage({ routeName: TabsType.Yarrowby, params: { pageSource: 'YK Landing Page' } });
  dispatch(YKRDPActions.setCartProgram({ cartProgram: 'SUBSCRIBE_AND_SAVE', forceUpdate: true }));
}

/**
 * The image name doubles as the key, so no two steps may share one. Icons of 40, 29 and 33 sit in
 * holders of one size, which keeps the texts aligned on the left.
 */
const HowItWork = ({ subscriptionDiscount }: { subscriptionDiscount: number }) => (
  <View style={styles.band}>
    <Text style={styles.eyebrow}>HOW IT WORKS</Text>
    <View style={styles.steps}>
      {getSteps(subscriptionDiscount).map(({ image, size, text: [before, emphasis, after] }) => (
        <View key={image} style={styles.step}>
          <View style={styles.holder}>
            <Image source={Resources.imgs.yk[image]} style={{ width: scale(size), height: scale(size) }} />
          </View>
          <Text style={[FontStyle.ParagraphSmall, pageStyles.fill]}>
            {before}
            <Text style={FontStyle.ParagraphSmallMed}>{emphasis}</Text>
            {after}
          </Text>
        </View>
      ))}
    </View>
  </View>
);

export function YKUnsubscribeLandingPage({
  featuredLogoUrl,
  subscriptionDiscount,
  faqArticles,
}: YKUnsubscribeLandingPageProps) {
  // Null until the scroll view is mounted, hence the optional call in `onScroll`.
  const page = useRef<ScrollView>(null);
  // Stays 0 until the first layout, and follows later ones, for example when a longer headline
  // wraps onto another line.
  const [topHeight, setTopHeight] = useState(0);
  const logo = (
    <PreviewImage source={{ uri: featuredLogoUrl ?? '' }} size="86x34" resizeMode="contain" useOriginalUrl />
  );
  return (
    <SubscriptionScreen titleConfig={{ titleView: logo }}>
      <ScrollView ref={page} bounces={false} showsVerticalScrollIndicator={false}>
        <View onLayout={({ nativeEvent }) => setTopHeight(nativeEvent.layout.height)}>
          <View style={styles.band}>
            <Text role="heading" style={[pageStyles.title, styles.centered]}>
              {`Subscribe & save ${subscriptionDiscount}% on your Yarrowby order`}
            </Text>
            <Text style={[FontStyle.ParagraphSmall, styles.centered]}>
              {PromptConfig.SKIP_OR_CANCEL_ANYTIME}
            </Text>
          </View>
          <Image source={Resources.imgs.yk.mealVariety} style={styles.image} />
          <HowItWork subscriptionDiscount={subscriptionDiscount} />
        </View>
        {faqArticles.length > 0 && (
          <View style={pageStyles.content}>
            <FAQ
              header="FAQs"
              faqHeaderStyle={pageStyles.title}
              faqTitleStyle={FontStyle.ParagraphSmallMed}
              delay={0}
              articles={faqArticles}
              topHeight={topHeight}
              onScroll={(y) => page.current?.scrollTo({ y })}
            />
          </View>
        )}
      </ScrollView>
      <PageButton onPress={gotoRDP}>Build your first order</PageButton>
    </SubscriptionScreen>
  );
}

/**
 * The holder is round because its radius is half its side, 25 of 50; change them together.
 */
const styles = StyleSheet.create({
  band: { padding: scale(24), backgroundColor: Color.Surface.Yarrowby },
  centered: { textAlign: 'center' },
  image: { width: '100%', height: scale(250) },
  eyebrow: { ...FontStyle.EyebrowSmallAlt, letterSpacing: 1 },
  steps: { marginTop: scale(16), gap: scale(24) },
  step: { flexDirection: 'row', alignItems: 'center', gap: scale(20) },
  holder: {
    ...CommonStyles.shadow,
    width: scale(50),
    height: scale(50),
    borderRadius: scale(25),
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: Color.Border.Default,
    backgroundColor: Color.Surface.Default,
  },
});
