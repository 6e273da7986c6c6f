/*
 * Shows an offer's own terms in a sheet and ends them with a tappable address of the general
 * terms. The close button in the bar goes back one step in the navigation, while the link moves on
 * to the web view page. `TermsLink` wraps its handler in `guarded`, so callers pass a plain
 * function.
 */
import { ScrollView, StyleSheet, type StyleProp, type TextStyle, View } from 'react-native';
import { commonSvg } from '@/resources/icons/commonSvg';
import { Navigation } from '@/service/Navigation';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { legalPages } from '@/shared/legalPages';
import { guarded } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import { CommonIcon } from '../icon/CommonIcon';
import { Text } from '../Text/Text';
import { HopUpBar } from './HopUpBar';
import { sheetStyles } from './sheetStyles';

interface TermsLinkProps {
  onPress: () => void;
  /**
   * Applied after the link's own style, so a caller can override its font or color.
   */
  style?: StyleProp<TextStyle>;
  children?: string;
}

/** A link inside a paragraph. */
export const TermsLink = ({ onPress, style, children = 'Terms and conditions' }: TermsLinkProps) => (
  <Text role="link" style={[styles.link, style]} onPress={guarded(onPress)}>
    {children}
  </Text>
);

/**
 * The page opened here and the address printed in the sheet both come from `legalPages.terms`, so
 * they can't differ.
 */
const openTermsPage = () => Navigation.switch('CommonWebView', { url: legalPages.terms });

/** The terms of an offer, followed by a link to the company's own. */
export const TermsSheet = ({ title, terms }: { title: string; terms: string }) => (
  <View style={[sheetStyles.sheet, styles.sheet]}>
    <HopUpBar
      title={title}
      titleStyle={styles.title}
      closeTestID="close_button"
      closeIcon={<CommonIcon xml={commonSvg.close16} width={16} height={16} />}
      onClosePress={Navigation.goBack}
    />
    <ScrollView contentContainerStyle={styles.content}>
      <Text style={FontStyle.ParagraphSmall}>
        {terms} Subject to terms and conditions at{' '}
        <TermsLink onPress={openTermsPage}>{legalPages.terms}</TermsLink>.
      </Text>
    </ScrollView>
  </View>
);

/**
 * `sheet` adds a height limit to the shared sheet style; longer terms scroll inside it while the
 * bar stays in place.
 */
const styles = StyleSheet.create({
  sheet: { maxHeight: CommonStyles.modalMaxHeight },
  title: { textTransform: 'uppercase' },
  content: { paddingTop: scale(24), paddingBottom: scale(40), paddingHorizontal: CommonStyles.padding },
  link: { ...FontStyle.ParagraphSmall, color: Color.Text.Interactive, textDecorationLine: 'underline' },
});
