/*
 * Puts together the terms of the referral program from the offer's figures and shows them in a
 * sheet.
 */
import { TermsSheet } from '@/component/HopUp/TermsSheet';

interface ToolTipHopUpProps {
  expirationDays: number;
  minOrderValue: string;
}

export function ToolTipHopUp({ expirationDays, minOrderValue }: ToolTipHopUpProps) {
  // The two sentences with a figure turn into an empty value when that figure is missing, and the
  // filter below drops them. So 1 gives `1 day`, 30 gives `30 days`, and null leaves no sentence
  // about expiry.
  const sentences = [
    expirationDays != null &&
      `Credits expire ${expirationDays} day${expirationDays > 1 ? 's' : ''} after issuance.`,
    'Referred customers must be new customers who create a Tolvik account with a new and unique telephone number not previously associated with a Tolvik account.',
    minOrderValue &&
      `An eligible transaction order minimum subtotal of ${minOrderValue} (before taxes and fees) is required.`,
    'Earned credits appear in the referring customer’s Tolvik account within 48 hours of the completed eligible referred transaction, and are applied automatically to the referring customer’s next order on our website or in the Tolvik app.',
    'The offer is subject to availability, change and cancellation, is valid only for the recipient it was issued to, cannot be applied to donations, gift cards, memberships, alcohol, taxes or fees, and cannot be combined with other promotions, promotional codes or offers.',
  ];
  // Filtering before joining keeps words such as `false` and double spaces out of the text.
  return <TermsSheet title="Referral Program" terms={sentences.filter(Boolean).join(' ')} />;
}
