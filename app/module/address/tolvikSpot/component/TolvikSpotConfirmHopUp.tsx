/*
 * Shows a sheet that asks for a confirmation before an order can go to an organisation's delivery
 * point. chooseTolvikSpot opens it for a point with no earlier orders. Confirming closes the sheet
 * and hands the same address to onSave, which starts the delivery check; the close button and
 * "Change location" only close it.
 */
import { type ReactElement, useEffect, useEffectEvent } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Button, Clock, testID, Text, TolvikSpot, X16 } from '@/component';
import { CloseButton } from '@/component/HopUp/CloseButton';
import { sheetStyles } from '@/component/HopUp/sheetStyles';
import { Resources } from '@/resources';
import type { AddressRecord } from '@/service/api/records/address';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { guarded } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import { AddressEvent } from '../../common/AddressEvent';

interface TolvikSpotConfirmHopUpProps {
  /**
   * Its corporate_client_name is put into the question, so the sheet suits organisations' points
   * only.
   */
  address: AddressRecord;
  /**
   * Called only after a confirmation, with the address that came in unchanged.
   */
  onSave: (address: AddressRecord) => void;
  /**
   * chooseTolvikSpot passes only address and onSave, so the closing has to be supplied by whatever
   * presents the sheet.
   */
  onDismiss: () => void;
}

const Condition = ({ icon, children }: { icon: ReactElement; children: string }) => (
  <View style={styles.condition}>
    <View style={styles.icon}>{icon}</View>
    <Text style={styles.text}>{children}</Text>
  </View>
);

/** Asks whether the customer belongs to the organisation that an order would go to. */
export function TolvikSpotConfirmHopUp({ address, onSave, onDismiss }: TolvikSpotConfirmHopUpProps) {
  // The device's lower inset is added to the sheet's own 24, which keeps the last button clear of
  // the system's area. With an inset of 34 and a scale of 1 the padding is 58.
  const { bottom } = useSafeAreaInsets();
  // An effect event reads the current address without being a dependency. The effect can thus keep
  // an empty list and report one view per mount, not one per render.
  const reportView = useEffectEvent(() => AddressEvent.tolvikSpotConfirmationViewed(address));
  useEffect(() => reportView(), []);

  // The sheet goes first because onSave starts a check that may open other pages or sheets, which
  // would otherwise meet this one still open.
  const confirm = () => {
    onDismiss();
    onSave(address);
  };

  return (
    <View
      {...testID('TOLVIK_SPOT_CONFIRM_HOPUP')}
      style={[sheetStyles.sheet, styles.sheet, { paddingBottom: bottom + scale(24) }]}
    >
      <Image source={Resources.icons.tolvik.tolvikSpot90} style={styles.image} />
      <CloseButton
        icon={<X16 color="Icon.Default" />}
        hitSlop={CommonStyles.hitSlop20}
        style={styles.close}
        onPress={onDismiss}
      />
      <Text role="heading" style={styles.title}>
        {`Are you part of ${address.corporate_client_name}?`}
      </Text>
      <Condition icon={<TolvikSpot />}>
        Only people who are affiliated with this organization can order to this Tolvik Spot
      </Condition>
      <Condition icon={<Clock color="Icon.Default" />}>
        Delivery times are set by your organization and cannot be changed
      </Condition>
      <Button type="primary" innerTestID="part_of_org_btn" style={styles.confirm} onPress={guarded(confirm)}>
        I’m part of this organization
      </Button>
      <Button type="plain" innerTestID="change_location_btn" style={styles.change} onPress={onDismiss}>
        Change location
      </Button>
    </View>
  );
}

/**
 * The image's negative top margin lifts it over the sheet's upper edge: of its 90 units, 40 stand
 * above the place where it would otherwise begin.
 */
const styles = StyleSheet.create({
  sheet: { paddingHorizontal: CommonStyles.padding },
  image: { width: scale(90), height: scale(90), marginTop: scale(-40), alignSelf: 'center' },
  close: { position: 'absolute', top: scale(20), right: scale(20) },
  title: { ...FontStyle.HeadingXSmall, marginTop: scale(16), marginBottom: scale(8), textAlign: 'center' },
  condition: { marginTop: scale(16), flexDirection: 'row' },
  icon: { width: scale(20), height: scale(22), alignItems: 'center', justifyContent: 'center' },
  text: { ...FontStyle.ParagraphSmall, flex: 1, marginLeft: scale(12) },
  confirm: { width: '100%', marginTop: scale(28) },
  change: { width: '100%', marginTop: scale(12) },
});
