/*
 * Shows where a past order was picked up and converts it into a pickup cart. Continuing uses that
 * location and also makes it the app's current one. The second button uses the current location,
 * or opens the address list when the check found none. The past location comes from the check's
 * response, while the current one is read from the root state at the moment of the press.
 */
import { StyleSheet, View } from 'react-native';
import { PreviewImage, Text } from '@/component';
import { actionsOf, dispatch, getRootState } from '@/framework';
import { Resources } from '@/resources';
import type { HdrItemRecord } from '@/service/api/records/address';
import { Color } from '@/shared/Color';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';
import { LocationTypeAJAXView, TolvikDiningOptionView } from '@/shared/vocabulary';
import type { ReorderCheckRecord, ReorderHdrInfo, ReorderHdrRecord } from '../../type';
import { choosePickupLocation } from '../navigation';
import { type ConfirmLocationProps, LocationSheet } from './LocationSheet';

/**
 * Builds the full record that the main state holds from the few fields a past order has. The flat
 * longitude and latitude move into location, and details the order doesn't carry, such as opening
 * hours and distance, are left empty or null.
 */
const pickupLocationOf = (hdr: ReorderHdrRecord): HdrItemRecord => ({
  id: hdr.id,
  name: hdr.name,
  formatted_address: hdr.formatted_address,
  logo_image_url: hdr.logo_image_url,
  location: { longitude: hdr.longitude, latitude: hdr.latitude },
  detail_image_url: hdr.detail_image_key,
  location_type: LocationTypeAJAXView.TOLVIK,
  formatted_address_line1: '',
  formatted_address_line2: '',
  delivery_zone_name: '',
  contact_number: '',
  formatted_operation_hour: null,
  formatted_straight_distance_in_mile: null,
  straight_distance_in_mile: null,
  location_detail: '',
  is_recent_pickup_order_hdr: false,
  open_date: null,
  already_enrolled: false,
});

export function ConfirmPickUpLocation(props: ConfirmLocationProps<ReorderCheckRecord>) {
  const { orderId, pageSource, checkResponse, onDismiss } = props;
  const { order_hdr_info: previous, current_address_or_hdr_location_not_existed: hasNoLocation } =
    checkResponse;

  // hdrInfo names the location and isPrevious says whether it is the past order's. orderAddress is
  // null because a pickup has no delivery address.
  const convert = (hdrInfo: ReorderHdrInfo | null, isPrevious: boolean) =>
    dispatch(
      actionsOf('cart').convertToCart({
        orderId,
        pageSource,
        hdrInfo,
        use_previous_address_or_hdr_location: isPrevious,
        diningOption: TolvikDiningOptionView.PICKUP,
        orderAddress: null,
      }),
    );
  // The past location can be missing. The conversion is then still sent, with a null hdrInfo and
  // the flag set to true, but the app's current location is left untouched, since there is no
  // record to build.
  const pickUpAtPrevious = () => {
    convert(previous, true);
    if (previous) dispatch(actionsOf('main').setCurrentHDRItem(pickupLocationOf(previous)));
  };
  const pickUpAtCurrent = () => {
    // Read here and not while rendering, because the component doesn't subscribe to the state and
    // a value from the render could be out of date.
    const current = getRootState().app.main.currentHdrItem;
    convert({ id: current?.id ?? '', name: current?.name ?? '' }, false);
  };

  // hasNoLocation sets the second button's label and its action, so change both together. The
  // address list gets the same orderId and pageSource that the sheet was opened with.
  return (
    <LocationSheet
      title="Confirm your pickup location"
      pageSource={pageSource}
      secondaryText={hasNoLocation ? 'SELECT ANOTHER LOCATION' : 'USE CURRENT LOCATION'}
      onContinue={pickUpAtPrevious}
      onSecondaryPress={hasNoLocation ? () => choosePickupLocation(props) : pickUpAtCurrent}
      onDismiss={onDismiss}
    >
      <View style={styles.location}>
        <PreviewImage
          source={{ uri: previous?.logo_image_url }}
          size="80x80"
          showPlaceholderImg
          failedImage={Resources.imgs.hdr.logo}
          style={styles.logo}
        />
        <View style={styles.texts}>
          <Text numberOfLines={2} style={FontStyle.ParagraphSmallMed}>
            {previous?.name}
          </Text>
          <Text style={styles.address}>{previous?.formatted_address}</Text>
        </View>
      </View>
    </LocationSheet>
  );
}

/**
 * flex: 1 on texts gives them the width that the logo leaves, so a long name wraps to its two
 * lines instead of running out of the row.
 */
const styles = StyleSheet.create({
  location: { flexDirection: 'row', alignItems: 'center', gap: scale(16), marginTop: scale(24) },
  logo: { borderRadius: scale(4), overflow: 'hidden' },
  texts: { flex: 1, gap: scale(2) },
  address: { ...FontStyle.ParagraphXSmall, color: Color.Text.Subtle },
});
