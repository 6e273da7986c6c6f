import { StyleSheet, type StyleProp, type TextStyle } from 'react-native';
import { Text } from '@/component';
import { TermsLink, TermsSheet } from '@/component/HopUp/TermsSheet';
import { Navigation } from '@/service/Navigation';
import { Color } from '@/shared/Color';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';
import { ChallengesEvent } from '../ChallengesEvent';
import type { ChallengeView } from '../type';

interface ChallengeTextProps {
  challenge: ChallengeView;
  endText: string;
  headerStyle?: StyleProp<TextStyle>;
}

const TermsModal = ({ terms }: { terms: string }) => (
  <TermsSheet title="Terms and conditions" terms={terms} />
);

/** What open and completed challenges both say: the end, the headline, the details and the link to the terms. */
export function ChallengeText({ challenge, endText, headerStyle }: ChallengeTextProps) {
  const showTerms = () => {
    Navigation.modal(TermsModal, { terms: challenge.terms ?? '' });
    ChallengesEvent.logChallengeTermsViewed(challenge.challenge_name);
  };
  return (
    <>
      <Text style={styles.end}>{endText.toUpperCase()}</Text>
      <Text style={[styles.header, headerStyle]}>{challenge.header}</Text>
      <Text style={styles.detail}>
        {challenge.detail ? `${challenge.detail} ` : ''}
        <TermsLink onPress={showTerms} /> apply.
      </Text>
    </>
  );
}

const styles = StyleSheet.create({
  end: { ...FontStyle.EyebrowMediumAlt, color: Color.Text.Highlight },
  header: { ...FontStyle.HeadingXSmall, marginVertical: scale(8) },
  detail: { ...FontStyle.ParagraphSmall, color: Color.Text.Subdued },
});
