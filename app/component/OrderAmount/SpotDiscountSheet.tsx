/*
 * Tells in a sheet how large the credit is and how often it is renewed, with a link to the terms.
 * The fields of the credit configuration come in as props, and what isn't taken out by name goes
 * on to ActionSheetV2.
 */
import { StyleSheet } from 'react-native';
import type { TolvikSpotCreditConfigurationRecord } from '@/service/api/records/price';
import { Navigation } from '@/service/Navigation';
import { Color } from '@/shared/Color';
import { FontStyle } from '@/shared/FontStyle';
import { guarded } from '@/shared/PreventDoublePress';
import type { TolvikSpotCreditConfigurationView$DiscountPeriodView } from '@/shared/vocabulary';
import { ActionSheetV2 } from '../HopUp/ActionSheetV2';
import type { HopUpHooks } from '../HopUp/closing';
import { Text } from '../Text/Text';

type SpotDiscountSheetProps = HopUpHooks & TolvikSpotCreditConfigurationRecord;

/**
 * The Record type makes a new period in the vocabulary a type error until it has a word here.
 */
const periodWords: Readonly<Record<TolvikSpotCreditConfigurationView$DiscountPeriodView, string>> = {
  DAILY: 'day',
  WEEKLY: 'week',
};

/** Explains the credits that an organisation gives its people. */
export function SpotDiscountSheet({
  discount_period,
  formatted_amount,
  terms_and_conditions_url: url,
  ...hooks
}: SpotDiscountSheetProps) {
  // The word is used twice: DAILY gives "per day" and "replenish each day". A value that the table
  // lacks at run time becomes an empty string instead of "undefined".
  const period = periodWords[discount_period] ?? '';
  const openTerms = () => Navigation.switch('CommonWebView', { url });

  return (
    <ActionSheetV2 {...hooks} title="TOLVIK SPOT DISCOUNT" pageID="SPOT_DISCOUNT_TOOLTIP_HOPUP">
      <Text style={FontStyle.ParagraphSmall}>
        Your organization has given you {formatted_amount} Tolvik credits per {period} to use at this Tolvik
        Spot location. These credits replenish each {period}.{' '}
        <Text role="link" style={styles.link} onPress={guarded(openTerms)}>
          Terms & Conditions
        </Text>{' '}
        may apply.
      </Text>
    </ActionSheetV2>
  );
}

const styles = StyleSheet.create({
  link: { ...FontStyle.ParagraphSmall, color: Color.Text.Interactive, textDecorationLine: 'underline' },
});
