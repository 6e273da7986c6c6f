/*
 * Shows where a past order was delivered and asks where the reorder should go. Both sheets give
 * LocationSheet its texts and actions, and continuing keeps the past address. The first converts
 * through convertToCart and can offer the current address as its second choice. The MP one
 * converts through convertLocalDelivery, and its second button leads to the address list.
 */
import { StyleSheet, View } from 'react-native';
import { CheckoutMapView, Text } from '@/component';
import { actionsOf, dispatch } from '@/framework';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';
import { TolvikDiningOptionView } from '@/shared/vocabulary';
import type { LocalReorderCheckRecord, ReorderCheckRecord } from '../../type';
import { chooseDeliveryAddress, convertLocalDelivery, hdrInfoOf } from '../navigation';
import { type ConfirmLocationProps, LocationSheet } from './LocationSheet';

const TITLE = 'Confirm your delivery address';
const UPDATE_ADDRESS = 'UPDATE ADDRESS';

interface PastAddressProps {
  address: LocalReorderCheckRecord['order_address'];
  isMPOrder?: boolean;
}

/**
 * Copes with a missing address: the map then gets 0 for both coordinates and the line below the
 * label stays empty.
 */
const PastAddress = ({ address, isMPOrder }: PastAddressProps) => (
  <View style={styles.address}>
    <CheckoutMapView
      currentCoordinate={{ latitude: address?.latitude ?? 0, longitude: address?.longitude ?? 0 }}
      isMPOrder={isMPOrder}
    />
    <Text style={styles.label}>DELIVERY ADDRESS</Text>
    <Text style={FontStyle.ParagraphSmall}>{address?.address_name}</Text>
  </View>
);

export function ConfirmDeliveryLocation(props: ConfirmLocationProps<ReorderCheckRecord>) {
  const { orderId, pageSource, checkResponse, onDismiss } = props;
  const { order_address: orderAddress, current_address_or_hdr_location_not_existed: hasNoAddress } =
    checkResponse;
  // Shared by both paths, so converting at once and choosing an address first carry the same
  // order, page source and location.
  const reorder = { orderId, pageSource, hdrInfo: hdrInfoOf(checkResponse.order_hdr_info) };

  // orderAddress is the past address even when isPrevious is false; the flag tells which address
  // the conversion should use.
  const convert = (isPrevious: boolean) =>
    dispatch(
      actionsOf('cart').convertToCart({
        ...reorder,
        orderAddress,
        use_previous_address_or_hdr_location: isPrevious,
        diningOption: TolvikDiningOptionView.DELIVERY,
      }),
    );

  // One flag sets both the label and the action of the second button, and the two must stay in
  // step. When it is true, UPDATE ADDRESS opens the address list; when false, USE CURRENT ADDRESS
  // runs convert(false).
  return (
    <LocationSheet
      title={TITLE}
      pageSource={pageSource}
      secondaryText={hasNoAddress ? UPDATE_ADDRESS : 'USE CURRENT ADDRESS'}
      onContinue={() => convert(true)}
      onSecondaryPress={() => (hasNoAddress ? chooseDeliveryAddress(reorder) : convert(false))}
      onDismiss={onDismiss}
    >
      <PastAddress address={orderAddress} />
    </LocationSheet>
  );
}

/**
 * isMP travels through the address list to reorderCallback, which then picks the local conversion.
 * Without it, the order would go through convertToCart.
 */
export const MPConfirmDeliveryLocation = ({
  orderId,
  pageSource,
  checkResponse,
  onDismiss,
}: ConfirmLocationProps<LocalReorderCheckRecord>) => (
  <LocationSheet
    title={TITLE}
    pageSource={pageSource}
    secondaryText={UPDATE_ADDRESS}
    onContinue={() => convertLocalDelivery({ orderId, pageSource }, true)}
    onSecondaryPress={() => chooseDeliveryAddress({ orderId, pageSource, hdrInfo: null, isMP: true })}
    onDismiss={onDismiss}
  >
    <PastAddress isMPOrder address={checkResponse.order_address} />
  </LocationSheet>
);

const styles = StyleSheet.create({
  address: { marginTop: scale(24) },
  label: { ...FontStyle.EyebrowSmall, marginTop: scale(20), marginBottom: scale(6) },
});
