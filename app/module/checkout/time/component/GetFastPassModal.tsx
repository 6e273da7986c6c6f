/*
 * Offers the membership to a customer who has just pressed the paid Fast Pass. Joining closes the
 * modal and opens the choice of plans, while both the skip button and the close button call
 * onDismiss, with which the order goes on with the paid Fast Pass. The price comes from the
 * product, and the footnote from the user module.
 */
import { StyleSheet, View } from 'react-native';
import { Button, MemberSmallLogo, testID, Text, X16 } from '@/component';
import { CloseButton } from '@/component/HopUp/CloseButton';
import { sheetStyles } from '@/component/HopUp/sheetStyles';
import { actionsOf, dispatch, useModuleState } from '@/framework';
import { Navigation } from '@/service/Navigation';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';
import type { CheckoutMembershipProductRecord } from '../../type';

interface GetFastPassModalProps {
  product: CheckoutMembershipProductRecord;
  pageTestID?: string;
  /** Goes on with the paid Fast Pass. */
  onDismiss: () => void;
}

export function GetFastPassModal({
  product,
  pageTestID = 'UNNAMED HOPUP',
  onDismiss,
}: GetFastPassModalProps) {
  // The footnote belongs to the user's membership data and may be absent. The asterisk in the text
  // and the note below both depend on it, so neither appears without the other.
  const footnote = useModuleState('user', ['membership']).membership?.asterisk_text;
  const { membership_price: price, address_name, hdr_id, hdr_name, delivery_zone_name } = product;

  // Goes back first, while this modal is still the top route; after the plans had opened, goBack
  // could close them instead. The address, restaurant and zone fields are passed on from the
  // product, so the choice of plans works with the same place as this offer.
  const join = () => {
    Navigation.goBack();
    dispatch(
      actionsOf('membership').showChooseAPlanHopup({ address_name, hdr_id, hdr_name, delivery_zone_name }),
    );
  };

  return (
    <View {...testID(pageTestID)} style={[sheetStyles.sheet, styles.sheet]}>
      <MemberSmallLogo width={60} height={60} />
      <Text role="heading" style={styles.title}>
        Get Fast Pass on all Signature orders with Tolvik+
      </Text>
      <Text style={styles.text}>
        Membership includes Fast Pass and no delivery fees{footnote ? '*' : ''} for just{' '}
        {price?.formatted_discounted_price}/{price?.interval.toLowerCase()}.
      </Text>
      {!!footnote && <Text style={styles.footnote}>{footnote}</Text>}
      <Button type="primary" textTransform="none" style={styles.join} onPress={join}>
        Join Tolvik+
      </Button>
      <Button onPress={onDismiss}>SKIP FOR NOW</Button>
      <CloseButton icon={<X16 />} hitSlop={CommonStyles.hitSlop12} style={styles.close} onPress={onDismiss} />
    </View>
  );
}

const styles = StyleSheet.create({
  sheet: {
    alignItems: 'center',
    gap: scale(12),
    paddingTop: scale(40),
    paddingHorizontal: CommonStyles.padding,
    paddingBottom: scale(24),
  },
  title: { ...CommonStyles.heading3, textAlign: 'center' },
  text: { ...FontStyle.ParagraphSmall, textAlign: 'center' },
  footnote: { ...FontStyle.ParagraphXXSmall, color: Color.Text.Subtle, textAlign: 'center' },
  join: { marginTop: scale(12) },
  close: { position: 'absolute', top: scale(24), right: scale(24) },
});
