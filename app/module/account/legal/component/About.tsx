/*
 * Shows the legal menu, one row per document, and opens the chosen one as a web page in the shared
 * `CommonWebView` screen.
 */
import { StyleSheet, View } from 'react-native';
import { Screen } from '@/component';
import { Navigation } from '@/service/Navigation';
import { CommonStyles } from '@/shared/CommonStyles';
import { legalPages } from '@/shared/legalPages';
import { LinkRow } from '../../component/rows';

/**
 * The row takes `label`; all other fields go to `CommonWebView` as route params, so a field added
 * here is passed on as well. `pageTestID` replaces that screen's fallback test ID.
 */
const documents = [
  { label: 'Terms of Service', url: legalPages.terms, pageTestID: 'TERM_OF_SERVICE_PAGE' },
  { label: 'Privacy Policy', url: legalPages.privacy, pageTestID: 'PRIVACY_POLICY_PAGE' },
  {
    label: 'Third Party Software',
    url: legalPages.thirdPartySoftware,
    pageTestID: 'THIRD_PARTY_SOFTWARE_PAGE',
  },
];

/** The legal menu. */
export const About = () => (
  <Screen pageTestID="LEGAL_PAGE" headerType="LIGHT" titleConfig={{ title: 'Legal' }}>
    <View style={styles.menu}>
      {documents.map(({ label, ...page }) => (
        <LinkRow
          key={label}
          label={label}
          innerTestID={`${label.toLowerCase().replace(' ', '_')}_on_legal_page`}
          hitSlop={sideways}
          onPress={() => Navigation.switch('CommonWebView', page)}
        />
      ))}
    </View>
  </Screen>
);

/** Upwards, a row's touch area would cover a third of the row above it. */
const sideways = { ...CommonStyles.hitSlop20, top: 0 };

const styles = StyleSheet.create({ menu: { paddingHorizontal: CommonStyles.padding } });
