/*
 * Shows a sheet for an address that is not served yet and reports it when it appears. The title
 * depends on whether a kitchen is coming soon, and the pickup button appears only when pickup is
 * possible. Joining dismisses the sheet, reports the click and opens the wait list page with the
 * address; the close button only dismisses.
 */
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Button, testID, Text } from '@/component';
import { CloseButton } from '@/component/HopUp/CloseButton';
import { sheetStyles } from '@/component/HopUp/sheetStyles';
import { CommonIcon } from '@/component/icon/CommonIcon';
import { actionsOf, dispatch } from '@/framework';
import { Resources } from '@/resources';
import type { AddressRecord } from '@/service/api/records/address';
import { Navigation } from '@/service/Navigation';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { guarded } from '@/shared/PreventDoublePress';
import { PromptConfig } from '@/shared/PromptConfig';
import { scale } from '@/shared/scale';
import { TolvikDiningOptionView } from '@/shared/vocabulary';
import { AddressSearchEvent } from '../AddressSearchEvent';

interface JoinWaitListHopUpProps {
  /** Isn't served yet. */
  addressData: AddressRecord;
  /** Food can be collected nearby. */
  alludePickUp: boolean;
  /** A kitchen opens there soon. */
  isInComingSoon: boolean;
  pageTestID?: string;
  /**
   * Called both by the close button and on joining; the sheet holds no visible state of its own,
   * so the caller has to remove it.
   */
  onDismiss: () => void;
}

/**
 * Needs no address: it only tells the main module that pickup was chosen.
 */
const browsePickup = () => dispatch(actionsOf('main').onboardingClickOrder(TolvikDiningOptionView.PICKUP));

/** Invites a new customer to join the wait list, or to pick up nearby. */
export function JoinWaitListHopUp({
  addressData,
  alludePickUp,
  isInComingSoon,
  pageTestID = 'UNNAMED HOPUP',
  onDismiss,
}: JoinWaitListHopUpProps) {
  // The bottom inset is added to the sheet's padding, so a phone with an inset of 0 still keeps
  // scale(24) below the last button.
  const { bottom } = useSafeAreaInsets();
  // An effect event sees the current address without being a dependency. With the empty list
  // below, the view is reported once per mount, and a changed address does not report it again.
  const reportView = useEffectEvent(() => AddressSearchEvent.unservedAddressShown(addressData));
  useEffect(() => reportView(), []);

  const join = () => {
    // Dismissed before the navigation, so onDismiss runs while the page under the sheet is still
    // the current one. The address is held by this closure and stays usable for the report and the
    // next page.
    onDismiss();
    AddressSearchEvent.joinWaitListClicked(addressData);
    Navigation.switch('JoinWaitList', { request: addressData });
  };

  return (
    <View
      {...testID(pageTestID)}
      style={[sheetStyles.sheet, styles.sheet, { paddingBottom: bottom + scale(24) }]}
    >
      <Text role="heading" style={styles.title}>
        {isInComingSoon
          ? 'Great news, we’re coming to your area soon!'
          : PromptConfig.OUT_OF_SERVICE_AREA_ALLUDE_PICK_UP_TITLE}
      </Text>
      <Text style={styles.description}>Join the waitlist to get notified when we open near you.</Text>
      <Button type="primary" style={styles.join} onPress={guarded(join)}>
        JOIN THE WAITLIST
      </Button>
      {alludePickUp && (
        <Button type="plain" style={styles.pickup} onPress={guarded(browsePickup)}>
          BROWSE PICKUP
        </Button>
      )}
      <CloseButton
        icon={<CommonIcon xml={Resources.svg.common.close16} width={16} height={16} />}
        style={[sheetStyles.close, styles.close]}
        onPress={onDismiss}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  sheet: { paddingTop: scale(58), paddingHorizontal: CommonStyles.padding },
  close: { top: scale(12) },
  title: FontStyle.HeadingXSmall,
  description: { ...FontStyle.ParagraphSmall, marginTop: scale(12) },
  join: { width: '100%', marginTop: scale(28) },
  pickup: { width: '100%', marginTop: scale(12) },
});
