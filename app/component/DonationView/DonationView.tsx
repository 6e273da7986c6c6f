/*
 * Shows a checkbox for rounding up an order, with a help icon that opens an explanation. A tap
 * reports the wish to the parent and flips the box without waiting for the answer. The parent then
 * signals saving through `isSaving`, and when that ends the box takes over `checkboxSelected`. The
 * explanation's button goes through the same path as a tap, but can only tick the box.
 */
import { useState } from 'react';
import { Image, StyleSheet, TouchableOpacity, View } from 'react-native';
import type { DonationTooltipSource } from '@/analytics/TooltipEvent';
import { Resources } from '@/resources';
import type { DonationOrganizationRecord } from '@/service/api/records/price';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import type { Maybe } from '@/shared/format/Maybe';
import { guarded } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import type { TolvikDiningOptionView } from '@/shared/vocabulary';
import { TooltipIcon } from '../icon/TooltipIcon';
import { Text } from '../Text/Text';
import { DonationUtil } from './DonationUtil';

export interface DonationViewProps {
  source: DonationTooltipSource;
  checkboxSelected?: boolean;
  /** A change is being saved. When that ends, well or not, the box shows `checkboxSelected` again. */
  isSaving?: boolean;
  /** Hides the name of the donation's recipient. */
  showedDonationTip?: boolean;
  /**
   * Without it the help icon only reports the tap, and no sheet opens.
   */
  donation_organization?: Maybe<DonationOrganizationRecord>;
  formatBrandCategory?: Maybe<string>;
  diningOption?: Maybe<TolvikDiningOptionView>;
  /**
   * Receives the wanted state, before the box itself changes.
   */
  onCheckboxClick?: (selected: boolean) => void;
}

/** Offers to round an order's total up for the food bank. */
export function DonationView({
  checkboxSelected = false,
  isSaving = false,
  showedDonationTip = false,
  onCheckboxClick,
  ...tip
}: DonationViewProps) {
  const { checkBox, selectedCheckBox } = Resources.icons.checkBox.tolvik;
  const [isTicked, setIsTicked] = useState(checkboxSelected);
  // Undefined while saving, so that the end of saving counts as a change even if the value is the
  // same as before. After a failed save the steps are false, undefined, false; without the middle
  // one the tick would stay.
  const saved = isSaving ? undefined : checkboxSelected;
  const [lastSaved, setLastSaved] = useState(saved);
  // Sets state during rendering, so React renders again before the old tick is shown. Storing
  // `saved` first makes the next comparison equal and ends the loop. When saving begins, `saved`
  // is undefined and the tapped state is kept.
  if (saved !== lastSaved) {
    setLastSaved(saved);
    setIsTicked(saved ?? isTicked);
  }
  const choose = (selected: boolean) => {
    onCheckboxClick?.(selected);
    setIsTicked(selected);
  };
  // Runs from the explanation's button. With a ticked box it does nothing, since choosing again
  // would only repeat the request.
  const donate = () => {
    if (!isTicked) choose(true);
  };
  // `tip` holds the props not taken out above, so the recipient and the analytics details pass
  // through unchanged.
  const explain = () => DonationUtil.showDonationTipHopUp({ ...tip, callback: donate });

  return (
    <View style={styles.block}>
      <View style={styles.row}>
        <TouchableOpacity
          accessibilityRole="checkbox"
          aria-checked={isTicked}
          style={styles.choice}
          onPress={() => choose(!isTicked)}
        >
          <Image source={isTicked ? selectedCheckBox : checkBox} style={styles.box} />
          <Text style={styles.title}>Round up and support your local food bank</Text>
        </TouchableOpacity>
        <TouchableOpacity
          accessibilityRole="button"
          aria-label="About this donation"
          hitSlop={CommonStyles.hitSlop20}
          style={styles.help}
          onPress={guarded(explain)}
        >
          <TooltipIcon type="help" />
        </TouchableOpacity>
      </View>
      {!showedDonationTip && (
        <Text style={styles.receiver}>
          Round up your order total to the nearest dollar and we’ll donate the amount to{' '}
          {tip.donation_organization?.organization_name}.
        </Text>
      )}
      <View style={CommonStyles.dividerAllLineStyle} />
    </View>
  );
}

/**
 * The checkbox's width plus the title's left margin, 20 and 16 before scaling. The recipient's
 * text is indented by it to line up with the title, so it must change along with either of them.
 */
const boxAndSpace = scale(20) + scale(16);

/**
 * The recipient's negative top margin takes back half of the row's lower padding, 8 of 16 before
 * scaling.
 */
const styles = StyleSheet.create({
  block: { width: CommonStyles.width },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: scale(16),
    paddingHorizontal: CommonStyles.padding,
  },
  choice: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  box: { width: scale(20), height: scale(20) },
  title: { ...FontStyle.ParagraphSmall, flex: 1, marginLeft: scale(16) },
  help: { marginLeft: scale(16) },
  receiver: {
    ...FontStyle.ParagraphXSmall,
    marginTop: scale(-8),
    marginLeft: CommonStyles.padding + boxAndSpace,
    marginRight: CommonStyles.padding,
    marginBottom: scale(16),
    opacity: 0.6,
  },
});
