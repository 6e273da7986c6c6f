/*
 * Renders the legal sentence under a purchase, with a pressable link to the terms and the renewal
 * rate of the selected plan.
 */
import { StyleSheet } from 'react-native';
import { Text } from '@/component';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { capitalizeFirst } from '@/shared/format/text';
import type { MembershipPriceRecord } from '../type';
import { membershipStyles as common } from './styles';

interface RenewalTermsProps {
  /**
   * While undefined, the optional chaining leaves price and interval blank instead of throwing, so
   * capitalizeFirst has to accept undefined.
   */
  plan: MembershipPriceRecord | undefined;
  /** Follows the renewal's sentence. */
  children?: string;
  onTermsPress: () => void;
}

/**
 * The interval is lowercased for running text, so 'MONTH' reads as '/month'. The children come
 * with their own leading space, which avoids a stray one when there are none.
 */
export const RenewalTerms = ({ plan, children, onTermsPress }: RenewalTermsProps) => (
  <Text style={styles.terms}>
    By joining Tolvik+, you agree to the{' '}
    <Text role="link" style={common.link} onPress={onTermsPress}>
      Tolvik+ Terms and Conditions.
    </Text>{' '}
    You’ll auto-renew onto the {capitalizeFirst(plan?.recurrence_interval)} plan at the standard{' '}
    {plan?.recurrence_interval?.toLowerCase()} rate (currently {plan?.formatted_discounted_price}/
    {plan?.interval?.toLowerCase()} + tax).{children && ` ${children}`}
  </Text>
);

const styles = StyleSheet.create({
  terms: {
    ...FontStyle.ParagraphXXSmall,
    paddingHorizontal: CommonStyles.padding,
    color: Color.Text.Subdued,
  },
});
