/*
 * Renders the sentence that ties pressing the join button to accepting the legal terms. Its two
 * links open their pages in the app's web view.
 */
import { Text } from '@/component';
import { Navigation } from '@/service/Navigation';
import { Color } from '@/shared/Color';
import { FontStyle } from '@/shared/FontStyle';
import { legalPages } from '@/shared/legalPages';

interface LegalLinkProps {
  url: string;
  children: string;
}

/** A link broken over two lines would be underlined beyond its words. */
const NO_BREAK = '\u00a0';

/**
 * Takes plain text as its child, since the spaces are replaced in it: "Terms of Service" gets two
 * non-breaking ones and moves to the next line as a whole.
 */
const LegalLink = ({ url, children }: LegalLinkProps) => (
  <Text
    role="link"
    style={FontStyle.InteractiveXSmallInline}
    onPress={() => Navigation.switch('CommonWebView', { url })}
  >
    {children.replaceAll(' ', NO_BREAK)}
  </Text>
);

export const LegalLine = () => (
  <Text style={{ ...FontStyle.ParagraphXSmall, color: Color.Text.Subdued }}>
    By clicking join now, you agree to our <LegalLink url={legalPages.terms}>Terms of Service</LegalLink> and{' '}
    <LegalLink url={legalPages.privacy}>Privacy Policy.</LegalLink>
  </Text>
);
