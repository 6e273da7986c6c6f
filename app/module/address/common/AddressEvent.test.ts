import { mParticleStandIn } from '@/platform/vendor/mParticleStandIn';
import { UserService } from '@/service/UserService';
import { AddressSource } from '@/shared/vocabulary';
import { homeOfMaya } from '@backend/world/address/savedAddresses';
import { AddressEvent } from './AddressEvent';

const kitchen = { id: 'kitchen-port-alder', name: 'Port Alder' };
const served = { associated_hdr_info: kitchen, address_business_support: { serviceable_by_hdr: true } };
const lastEvent = () => mParticleStandIn.events.at(-1);

beforeEach(() => {
  mParticleStandIn.user = { mpid: '1', identities: {}, attributes: {} };
  UserService.isLogin = false;
});

test('an added address is told with its place, its way in and its kitchen', () => {
  AddressEvent.logAddressAdded({
    address: { ...homeOfMaya, unit_number_or_company: null },
    response: served,
    routeParams: { source: AddressSource.Checkout },
  });
  expect(lastEvent()).toMatchObject({
    name: 'Address_Added',
    attributes: {
      Address_Type: 'Manual Entry',
      Address: `12 Harbor Street, Port Alder, NJ ${homeOfMaya.zip_code}`,
      Apt_Unit_Floor: '',
      Nickname: 'Home',
      Source: 'Tolvik Checkout',
      HDR_ID: kitchen.id,
    },
  });
});

test("a guest's address stands with the guest, and what is missing is taken away", async () => {
  mParticleStandIn.user.attributes = { Address_Line_2: 'Apt 1', Primary_HDR_Location: 'Westmere' };
  AddressEvent.logAddressChanged({ ...homeOfMaya, unit_number_or_company: null });
  await new Promise(setImmediate);
  const { attributes } = mParticleStandIn.user;
  expect(attributes).toMatchObject({ Address_City: 'Port Alder', Serviceable_By_Tolvik_HDR: 'False' });
  expect(Object.keys(attributes)).not.toContain('Address_Line_2');
  expect(Object.keys(attributes)).not.toContain('Primary_HDR_Location');
});

test('a customer who is logged in, or known to the analytics, keeps the kitchen of before', async () => {
  UserService.isLogin = true;
  AddressEvent.logAddressChanged({ ...homeOfMaya, ...served });
  await new Promise(setImmediate);
  expect(mParticleStandIn.user.attributes).toEqual({});

  UserService.isLogin = false;
  mParticleStandIn.user.identities = { 1: 'user-maya' };
  AddressEvent.logAddressChanged({ ...homeOfMaya, ...served });
  await new Promise(setImmediate);
  expect(mParticleStandIn.user.attributes).toMatchObject({ Primary_HDR_Location: 'Port Alder' });
  expect(mParticleStandIn.user.attributes).not.toHaveProperty('Primary_HDR_ID');
});

test.each([
  ['Deeplink', 'Deeplink'],
  ['Pickup List', 'Find Your Org Banner'],
  ['Address Added', 'Tolvik Spot'],
  [undefined, 'Tolvik Spot'],
] as const)('the delivery points opened from %s count as a click on %s', (pageSource, click) => {
  AddressEvent.tolvikSpotListViewed(pageSource);
  expect(lastEvent()?.attributes.Click_Source).toBe(click);
  expect(lastEvent()?.attributes.Page_Source).toBe(pageSource);
});
