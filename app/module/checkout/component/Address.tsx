/*
 * Shows where the order goes: a pickup place or a delivery address, each with a map when its
 * coordinate is known. The dining option decides between the two, and both take name, address and
 * coordinate from CheckoutUtil.getAddressInfoData. Presses change nothing locally; they dispatch
 * checkout actions, and the section redraws when it is given a new summary. An organisation's
 * delivery point is drawn with its own test ids and instructions, and without any way to change
 * it.
 */
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { CheckoutMapView, Chevron16, PickupTip, testID, Text } from '@/component';
import { CommonIcon } from '@/component/icon/CommonIcon';
import { dispatch } from '@/framework';
import { Resources } from '@/resources';
import type { AddressRecord } from '@/service/api/records/address';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { FormatUtil } from '@/shared/FormatUtil';
import { scale } from '@/shared/scale';
import { type AddressInfoData, CheckoutUtil, isPickup, isTolvikSpot } from '../CheckoutUtil';
import { checkoutActions } from '../index';
import type { CheckoutDataRecord } from '../type';
import { sectionStyles } from './sectionStyles';

/**
 * Both variants take the same props, so Address can pass its own straight on.
 */
interface AddressProps {
  checkoutData: CheckoutDataRecord;
}

/**
 * These three are defined once at module level because they need nothing from the props, which
 * also keeps the handlers identical between renders.
 */
const switchPickAddress = () => dispatch(checkoutActions.switchPickAddress());
const openAddressList = () => dispatch(checkoutActions.onAddressList());
const editAddress = () => dispatch(checkoutActions.onEditAddress());

/**
 * The row can be pressed only when the order is not an MP order; its chevron is hidden by the same
 * test, so it never hints at a choice that is disabled. The hint to go to the restaurant takes the
 * divider's place for MP orders.
 */
function PickupAddress({ checkoutData }: AddressProps) {
  const { currentCoordinate, name, formattedAddress, isMPOrder } =
    CheckoutUtil.getAddressInfoData(checkoutData);
  // Without a kitchen there is no name or address to show. An MP order passes, since its place
  // comes from the restaurant, and if that has no location only the map is left out.
  if (!isMPOrder && !checkoutData.hdr_info) return null;

  return (
    <>
      {currentCoordinate && (
        <CheckoutMapView
          isPickup
          isMPOrder={isMPOrder}
          currentCoordinate={currentCoordinate}
          style={styles.map}
          onPress={switchPickAddress}
        />
      )}
      <TouchableOpacity
        {...testID('switch_pickup_address_on_checkout_page')}
        accessibilityRole="button"
        disabled={isMPOrder}
        style={[sectionStyles.section, sectionStyles.row]}
        onPress={switchPickAddress}
      >
        <View style={styles.texts}>
          <Text style={[sectionStyles.title, styles.eyebrow]}>PICKING UP AT</Text>
          <Text style={styles.name}>{name}</Text>
          <Text style={sectionStyles.note}>{formattedAddress}</Text>
        </View>
        {!isMPOrder && <Chevron16 />}
      </TouchableOpacity>
      {isMPOrder ? (
        <View style={styles.hint}>
          <PickupTip />
          <Text style={styles.hintText}>Go to this restaurant to pick up your order</Text>
        </View>
      ) : (
        <View style={sectionStyles.divider} />
      )}
    </>
  );
}

/**
 * Covers three cases in order: no address yet, an address without a name, and one with a name
 * above it.
 */
function AddressLines({ address, info }: { address: AddressRecord | null; info: AddressInfoData }) {
  const { name, formattedAddress } = info;
  if (!address) return <Text style={[styles.name, styles.link]}>Add an address</Text>;
  // The address moves up into the name's style, as an empty first line would otherwise stand above
  // it.
  if (!name) return <Text style={styles.name}>{formattedAddress}</Text>;
  // Only an organisation's address gets the test ids and the two-line limit. One named by its
  // alias has a name too, but gets neither, so its text may wrap freely.
  const spotLine = (id: string) => (address.corporate_client_name ? { ...testID(id), numberOfLines: 2 } : {});
  return (
    <>
      <Text {...spotLine('spot_client_name_on_checkout_page')} style={styles.name}>
        {name}
      </Text>
      <Text {...spotLine('spot_delivery_address_on_checkout_page')} style={sectionStyles.note}>
        {formattedAddress}
      </Text>
    </>
  );
}

const SpotInstructions = ({ instructions }: { instructions: string }) => (
  <View style={styles.details}>
    <Text style={FontStyle.ParagraphXSmallMed}>Instructions</Text>
    <Text {...testID('spot_instructions_on_checkout_page')} style={sectionStyles.note}>
      {instructions}
    </Text>
  </View>
);

/**
 * Takes the address record's fields as props, which is why the caller spreads the address. For an
 * organisation's delivery point the drop-off type is ignored, even if set.
 */
function DeliveryDetails({ drop_off_type, delivery_instructions, corporate_client_id }: AddressRecord) {
  if (corporate_client_id) {
    // `!!` turns an empty string into false, which renders nothing; React Native doesn't allow a
    // bare string outside a Text.
    return !!delivery_instructions && <SpotInstructions instructions={delivery_instructions} />;
  }
  // Returning early keeps the container's top margin from leaving a gap under the address when
  // there is nothing to show.
  if (!drop_off_type && !delivery_instructions) return null;
  // The margin depends on what comes first: scale(12) when a drop-off type leads, scale(24) when
  // the instructions stand alone.
  return (
    <View style={drop_off_type ? styles.details : styles.instructionsAlone}>
      {!!drop_off_type && (
        <View style={styles.dropOff}>
          <CommonIcon xml={Resources.svg.common.dropOffIcon} width={16} height={15} />
          <Text style={FontStyle.ParagraphXSmall}>{FormatUtil.getDropOffTxt(drop_off_type)}</Text>
        </View>
      )}
      {!!delivery_instructions && (
        <Text {...testID('address_delivery_instructions')} numberOfLines={1} style={sectionStyles.note}>
          {delivery_instructions}
        </Text>
      )}
    </View>
  );
}

/** An organisation's delivery point can't be changed here. */
function DeliveryAddress({ checkoutData }: AddressProps) {
  const { address } = checkoutData;
  const info = CheckoutUtil.getAddressInfoData(checkoutData);
  // False while there is no address, because the test reads the address's organisation id. The
  // line 'Add an address' therefore stays pressable.
  const isSpot = isTolvikSpot(checkoutData);

  // isSpot has to block three ways to a change: the map's press, the text's press and the arrow.
  // Any new control that edits the address needs the same test.
  return (
    <>
      {info.currentCoordinate && (
        <CheckoutMapView
          currentCoordinate={info.currentCoordinate}
          style={styles.map}
          onPress={isSpot ? undefined : openAddressList}
        />
      )}
      <View style={[sectionStyles.section, sectionStyles.row]}>
        <TouchableOpacity
          {...testID('edit_address_on_checkout_page')}
          accessibilityRole="button"
          disabled={isSpot}
          style={styles.texts}
          onPress={editAddress}
        >
          <AddressLines address={address} info={info} />
          {address && <DeliveryDetails {...address} />}
        </TouchableOpacity>
        {!isSpot && (
          <TouchableOpacity
            accessibilityLabel="Choose another address"
            {...testID('add_address_on_checkout_page')}
            accessibilityRole="button"
            hitSlop={CommonStyles.hitSlop20}
            style={styles.arrow}
            onPress={openAddressList}
          >
            <Chevron16 />
          </TouchableOpacity>
        )}
      </View>
      <View style={sectionStyles.divider} />
    </>
  );
}

export const Address = (props: AddressProps) =>
  isPickup(props.checkoutData) ? <PickupAddress {...props} /> : <DeliveryAddress {...props} />;

const styles = StyleSheet.create({
  map: { alignSelf: 'center', marginTop: scale(8), borderRadius: scale(4) },
  texts: { flex: 1 },
  eyebrow: { marginBottom: scale(10) },
  name: FontStyle.ParagraphSmallMed,
  link: { color: Color.Text.Interactive },
  details: { marginTop: scale(12), gap: scale(4) },
  instructionsAlone: { marginTop: scale(24) },
  dropOff: { flexDirection: 'row', alignItems: 'center', gap: scale(8) },
  arrow: { alignSelf: 'stretch', justifyContent: 'center', paddingLeft: scale(16) },
  hint: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scale(8),
    paddingVertical: scale(12),
    paddingHorizontal: CommonStyles.padding,
    backgroundColor: Color.Surface.Alert,
  },
  hintText: { ...FontStyle.ParagraphXSmall, flex: 1 },
});
