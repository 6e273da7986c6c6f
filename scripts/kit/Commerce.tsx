/*
 * Shows the parts used around paying: donation boxes, payment marks, cart bars and still maps.
 * Donations, CartBanners and CheckoutMaps each keep a small state of their own, so pressing in one
 * sample leaves the others alone. Commerce merely puts them in order, with the payment marks,
 * which have no state, between them.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button, CheckoutMapView, CommonCartBanner, DonationView, PaymentIcon } from '@/component';
import { scale } from '@/shared/scale';
import { Sample } from './Sample';

/**
 * Each text is both the input of PaymentIcon and the React key, so no entry may appear twice.
 */
const payments = [
  'Visa *4242',
  'Discover',
  'Amex',
  'Mastercard',
  'Apple Pay',
  'Google Pay',
  'Gift Card',
  'Diners',
];

const foodBank = {
  organization_name: 'Port Alder Community Pantry',
  organization_url: 'https://pantry.example',
};

function Donations() {
  const [donates, setDonates] = useState(false);
  // Both views get the same props, so ticking one ticks the other, and they differ in
  // showedDonationTip alone. "as const" keeps source as the literal 'Cart' instead of a plain
  // string.
  const choice = {
    source: 'Cart',
    checkboxSelected: donates,
    onCheckboxClick: setDonates,
    donation_organization: foodBank,
  } as const;
  return (
    <Sample isWide name="Donation: with its receiver, without">
      <DonationView {...choice} />
      <DonationView {...choice} showedDonationTip />
    </Sample>
  );
}

function CartBanners() {
  // Pressing the first bar adds one item, from 3 to 4; pressing the second sets the count to 0,
  // which shows the first bar with an empty cart. The subtotals are fixed texts and do not follow.
  const [count, setCount] = useState(3);
  return (
    <Sample isWide name="Cart bars: press one to add an item">
      <View style={styles.bars}>
        <CommonCartBanner
          title="VIEW ORDER"
          subtitle="Yarrowby"
          itemCount={count}
          formattedSubtotal="$71.00"
          onPress={() => setCount(count + 1)}
        />
      </View>
      <View style={styles.bars}>
        <CommonCartBanner
          title="CONFIRM UPDATES"
          subtitle="Unsaved changes to your meals of the second week"
          itemCount={28}
          formattedSubtotal="$1,071.00"
          onPress={() => setCount(0)}
        />
      </View>
    </Sample>
  );
}

function CheckoutMaps() {
  // Used as the key of the view around the maps. A new number makes React discard all three maps
  // and mount fresh ones, so their loading can be watched again. The first map's own press does
  // the same as the button.
  const [visit, setVisit] = useState(0);
  const place = { latitude: 40.7454, longitude: -74.0321 };
  return (
    <Sample name="Still maps: delivery, marketplace pickup, no coordinate">
      <View key={visit} style={styles.maps}>
        <CheckoutMapView currentCoordinate={place} style={styles.map} onPress={() => setVisit(visit + 1)} />
        <CheckoutMapView isMPOrder isPickup currentCoordinate={place} style={styles.map} />
        <CheckoutMapView currentCoordinate={{ latitude: 0, longitude: 0 }} style={styles.map} />
      </View>
      <Button type="plain" style={styles.reload} onPress={() => setVisit(visit + 1)}>
        Load again
      </Button>
    </Sample>
  );
}

export const Commerce = () => (
  <>
    <Donations />
    <Sample name="Payment marks">
      <View style={styles.marks}>
        {payments.map((payment) => (
          <PaymentIcon key={payment} paymentInfo={payment} />
        ))}
      </View>
    </Sample>
    <CartBanners />
    <CheckoutMaps />
  </>
);

const styles = StyleSheet.create({
  bars: { height: scale(68) },
  marks: { flexDirection: 'row', flexWrap: 'wrap', gap: scale(12) },
  maps: { gap: scale(12) },
  map: { width: '100%' },
  reload: { width: '100%' },
});
