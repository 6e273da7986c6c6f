/*
 * Fills the shared brand sheet with fixed copy: badge, title, introduction, three points, and a
 * footnote passed as the sheet's child. It holds no state, and the caller's onDismiss goes
 * straight through to the sheet.
 */
import { StyleSheet } from 'react-native';
import { Text } from '@/component';
import { CommonIcon } from '@/component/icon/CommonIcon';
import { Resources } from '@/resources';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';
import { BrandInfoSheet } from './BrandInfoSheet';

/**
 * A point's text may be a string or an element, which lets one phrase carry a heavier font. The
 * asterisk in the last point refers to the footnote below the list, so a change to one needs a
 * look at the other.
 */
const points = [
  { key: 'selection', text: 'Award-winning chefs and restaurants hand-selected by our team' },
  {
    key: 'combination',
    text: (
      <>
        Combine as many restaurants as you want in a{' '}
        <Text style={FontStyle.ParagraphSmallMed}>multi-restaurant order</Text> with no extra fees or delivery
        time
      </>
    ),
  },
  { key: 'time', text: 'Delivery in 35 mins or less on average*' },
];

/** Explains our own restaurants. */
export const SignatureInfoModal = ({ onDismiss }: { onDismiss: () => void }) => (
  <BrandInfoSheet
    badge={<CommonIcon xml={Resources.svg.marketPlace.signatureBadge} width={72} height={72} />}
    title="SIGNATURE RESTAURANT"
    introduction="Our Signature collection of restaurant partners"
    points={points}
    onDismiss={onDismiss}
  >
    <Text style={styles.footnote}>
      *Based on actual deliveries made from Tolvik food hall locations in 2024.
    </Text>
  </BrandInfoSheet>
);

const styles = StyleSheet.create({
  footnote: { ...FontStyle.ParagraphXXSmall, marginTop: scale(12), color: CommonStyles.Text.Subtle },
});
