/*
 * Builds the two programme banners, each a short text with an inline link and a close button.
 * Pressing the link hands the programme name and its sheet component to explain, which opens the
 * sheet and logs the view. Closing dispatches a single action that both banners share, so no open
 * or closed state is kept here.
 */
import type { ComponentType } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Text, testID, X12 } from '@/component';
import { CommonIcon } from '@/component/icon/CommonIcon';
import { dispatch } from '@/framework';
import { Resources } from '@/resources';
import { Navigation } from '@/service/Navigation';
import { RLPEvent } from '@/service/RLPEvent';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { guarded } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import { rlpActions } from '../../index';
import { LocalInfoModal, SignatureInfoModal } from '../../sheets';

/**
 * The pair travels together from banner to link, so the logged programme and the opened sheet stay
 * matched.
 */
interface Explanation {
  program: 'Signature' | 'Local';
  sheet: ComponentType<{ onDismiss: () => void }>;
}

/**
 * Sets the stop-focus flag before the sheet is opened, then logs the view. The order matters to
 * whatever reads the flag while the sheet comes up.
 */
function explain({ program, sheet }: Explanation): void {
  dispatch(rlpActions.setStopFocus(true));
  // The sheet's type requires onDismiss, yet the props passed are empty, so supplying it is left
  // to Navigation.modal.
  Navigation.modal(sheet, {});
  RLPEvent.logSignatureAndLocalIntroduceEvent({
    Placement_Page: 'RLP',
    Placement_Program: program,
    Placement_Type: 'Hop Up',
    event: 'Viewed',
  });
}

interface BannerTextProps extends Explanation {
  lines: readonly [string, string];
}

/**
 * The two lines are joined with a line break, and the link is nested in the same text so that it
 * flows on after the second line instead of starting a row of its own. The rest props hold just
 * the programme and the sheet, which is what explain takes.
 */
const BannerText = ({ lines, ...explanation }: BannerTextProps) => (
  <Text style={styles.text}>
    {lines.join('\n')}{' '}
    <Text role="link" style={styles.link} onPress={() => explain(explanation)}>
      Learn more
    </Text>
  </Text>
);

/** Hides the banners of both kinds for good. */
const CloseBanners = ({ top }: { top: number }) => (
  <Pressable
    accessibilityLabel="Close"
    {...testID('close_button_on_rlp_local_banner')}
    role="button"
    hitSlop={CommonStyles.hitSlop12}
    style={[styles.close, { top }]}
    onPress={guarded(() => dispatch(rlpActions.dismissLocalBanner()))}
  >
    <X12 width={9.5} height={9.5} color="Icon.Grey" />
  </Pressable>
);

/**
 * The close button is placed from the top of the whole banner. Its offset of 28 is larger than the
 * 8 of the Local banner because the badge row comes before the text here.
 */
export const SignatureBanner = () => (
  <View>
    <View style={styles.badge}>
      <View style={styles.line} />
      <CommonIcon xml={Resources.svg.marketPlace.signatureBadge} width={40} height={40} />
      <View style={styles.line} />
    </View>
    <BannerText
      lines={['Combine multiple of our Signature', 'restaurants into a single delivery.']}
      program="Signature"
      sheet={SignatureInfoModal}
    />
    <View style={CommonStyles.dividerFromNewDesign} />
    <CloseBanners top={scale(28)} />
  </View>
);

export const LocalBanner = () => (
  <View>
    <View style={[CommonStyles.dividerFromNewDesign, styles.upperLine]} />
    <BannerText
      lines={['Delivery from the best local restaurants', 'in your neighborhood.']}
      program="Local"
      sheet={LocalInfoModal}
    />
    <View style={CommonStyles.dividerFromNewDesign} />
    <CloseBanners top={scale(8)} />
  </View>
);

/**
 * Both lines beside the badge have flex 1 and share the free width equally, which keeps the badge
 * in the middle.
 */
const styles = StyleSheet.create({
  badge: { flexDirection: 'row', alignItems: 'center', marginBottom: scale(4) },
  line: { ...CommonStyles.dividerFromNewDesign, flex: 1 },
  upperLine: { marginBottom: scale(12) },
  text: {
    ...FontStyle.ParagraphXSmall,
    marginHorizontal: CommonStyles.padding,
    marginBottom: scale(12),
    textAlign: 'center',
  },
  link: { ...FontStyle.ParagraphXSmallMed, color: CommonStyles.Text.Interactive },
  close: { position: 'absolute', right: scale(20) },
});
