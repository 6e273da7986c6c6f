/*
 * Builds the analytics events and user attributes for adding, changing and picking a delivery
 * address. Callers hand over records, responses and enum values; the static members map them to
 * event names and attributes, with small helpers for the address line, the organisation and the
 * click source. A change of address and an address from onboarding are also written as user
 * attributes, and the change then goes on to the kitchen's attributes through introduceKitchen.
 */
import { customEvent } from '@/analytics/customEvent';
import { EventCollectService } from '@/analytics/EventCollectService';
import { harmless } from '@/analytics/harmless';
import { MParticle, UserIdentityType } from '@/platform/vendor/MParticle';
import type { AddressRecord } from '@/service/api/records/address';
import { UserService } from '@/service/UserService';
import type { Maybe } from '@/shared/format/Maybe';
import { AddAddressType, BrandCategoryType } from '@/shared/vocabulary';
import { AddressUtil } from './AddressUtil';
import {
  TolvikSpotListClickSource,
  TolvikSpotListPageSource,
  type AddressRouteParams,
  type CheckOrChangeAddressResponse,
} from './type';

/** Whether a new address is served or waits for a kitchen, as the events say it. */
export const NewAddressType = {
  WAIT_LIST: 'Waitlist',
  SERVICEABLE: 'Serviceable',
} as const;
/**
 * The type shares its name with the object, so NewAddressType.WAIT_LIST works as a value and
 * NewAddressType as the union 'Waitlist' | 'Serviceable'.
 */
export type NewAddressType = (typeof NewAddressType)[keyof typeof NewAddressType];

/**
 * Just the organisation's id is read, so a full address record fits as well as a small object with
 * that one field.
 */
type OrganisationPoint = Pick<AddressRecord, 'corporate_client_id'>;

interface AddedAddress {
  address: AddressRecord;
  response: CheckOrChangeAddressResponse;
  routeParams: Pick<AddressRouteParams, 'isLocation' | 'source'>;
}

/**
 * Both functions are taken off the service when the module loads and are called without a
 * receiver, so they must not rely on `this`, and a later replacement on the service isn't seen
 * here.
 */
const { logCustomAction, logSetUserAttribute } = EventCollectService;

/**
 * Without a name the whole line is empty, even if the city is known. A missing city or state drops
 * out with its separator: '9 Quay Road', no city, 'NJ' and '00001' give '9 Quay Road, NJ 00001'.
 */
function fullAddress({ address_name, city, state, zip_code }: AddressRecord): string {
  if (!address_name) return '';
  return `${address_name}, ${city ? `${city}, ` : ''}${state ? `${state} ` : ''}${zip_code ?? ''}`;
}

const ofOrganisation = ({ corporate_client_id }: OrganisationPoint) => ({
  Tolvik_Spot_ID: corporate_client_id,
  Brand_Category: BrandCategoryType.TOLVIK_HDR,
});

/**
 * Null, undefined and page sources other than Deeplink and PickupList all end in the last branch
 * and count as a click on TolvikSpot.
 */
function clickSourceOf(pageSource: Maybe<TolvikSpotListPageSource>): string {
  if (pageSource === TolvikSpotListPageSource.Deeplink) return 'Deeplink';
  return pageSource === TolvikSpotListPageSource.PickupList
    ? TolvikSpotListClickSource.FindYourOrgBanner
    : TolvikSpotListClickSource.TolvikSpot;
}

/** The kitchen is recorded on the customer's analytics profile once the customer is identified. */
const introduceKitchen = harmless(
  'PRIMARY_HDR',
  async ({ associated_hdr_info }: CheckOrChangeAddressResponse) => {
    const user = await MParticle.getCurrentUser();
    if (!user || user.identities?.[UserIdentityType.CustomerId]) return;
    logSetUserAttribute('Primary_HDR_ID', associated_hdr_info?.id);
    logSetUserAttribute('Primary_HDR_Name', associated_hdr_info?.name);
    logSetUserAttribute('HDR_Names_Lifetime', '{}');
  },
);

export class AddressEvent {
  /**
   * The kitchen is read from the backend's response and not from the address. When the response
   * has none, its id and name are sent as empty strings.
   */
  static readonly logAddressAdded = customEvent(
    'Address_Added',
    ({ address, response, routeParams }: AddedAddress) => ({
      Address_Type: routeParams.isLocation ? AddAddressType.LOCATION_SERVICES : AddAddressType.MANUAL_ENTRY,
      Address: fullAddress(address),
      Apt_Unit_Floor: address.unit_number_or_company ?? '',
      Delivery_Instructions: address.delivery_instructions ?? '',
      Nickname: AddressUtil.getNickName(address.nickname),
      Source: AddressUtil.getAddressAddedSource(routeParams.source),
      Address_Lat: address.latitude,
      Address_Long: address.longitude,
      HDR_ID: response.associated_hdr_info?.id ?? '',
      HDR_Name: response.associated_hdr_info?.name ?? '',
    }),
  );

  /** A guest has no backend profile, so the backend can't report this to analytics. */
  static readonly logAddressChanged = harmless(
    'ADDRESS_CHANGED',
    (address: AddressRecord & CheckOrChangeAddressResponse) => {
      if (UserService.isLogin) return;
      // A missing address_business_support counts as not served: the flag becomes 'False' and the
      // kitchen's location is cleared with '', even if associated_hdr_info carries a name.
      const isServed = address.address_business_support?.serviceable_by_hdr;
      logSetUserAttribute('Address_Line_1', address.address_short_name);
      logSetUserAttribute('Address_Line_2', address.unit_number_or_company);
      logSetUserAttribute('Address_City', address.city);
      logSetUserAttribute('Address_State', address.state);
      logSetUserAttribute('Address_Zip_Code', address.zip_code);
      // As user attributes the coordinates are sent as text, while the events in this class send
      // them as they stand in the record.
      logSetUserAttribute('Address_Lat', String(address.latitude));
      logSetUserAttribute('Address_Long', String(address.longitude));
      logSetUserAttribute('Serviceable_By_Tolvik_HDR', isServed ? 'True' : 'False');
      logSetUserAttribute('Primary_HDR_Location', isServed ? address.associated_hdr_info?.name : '');
      introduceKitchen(address);
    },
  );

  static readonly waitListChangeAddressConfirmationShown = customEvent(
    'Waitlist_Change_Address_Confirmation_Shown',
    (type: NewAddressType) => ({ New_Address_Type: type }),
  );

  static readonly waitListAddressChanged = customEvent(
    'Waitlist_Address_Changed',
    (type: NewAddressType) => ({ New_Address_Type: type }),
  );

  static readonly sendOnboardingAddressAdded = harmless(
    'Onboarding_Address_Added',
    (address: AddressRecord) => {
      // Nothing in the address is read to decide this, so the call belongs to an address that
      // can't be served. The attribute takes the text 'False', the event the boolean false.
      logSetUserAttribute('Is_Serviceable', 'False');
      logCustomAction('Onboarding_Address_Added', {
        Address_Type: AddAddressType.MANUAL_ENTRY,
        Address: EventCollectService.getFullAddress(address),
        Is_Serviceable: false,
        Address_Lat: address.latitude,
        Address_Long: address.longitude,
      });
    },
  );

  /**
   * The page source is sent twice, once as it is and once as the click source derived from it:
   * PickupList gives FindYourOrgBanner.
   */
  static readonly tolvikSpotListViewed = customEvent(
    'Tolvik_Spot_List_Viewed',
    (pageSource?: Maybe<TolvikSpotListPageSource>) => ({
      Brand_Category: BrandCategoryType.TOLVIK_HDR,
      Click_Source: clickSourceOf(pageSource),
      Page_Source: pageSource,
    }),
  );

  static readonly tolvikSpotSelected = customEvent('Tolvik_Spot_Selected', (point: OrganisationPoint) =>
    ofOrganisation(point),
  );

  /**
   * The sources are fixed here, which ties this view to a choice made in the list; the two
   * selection events carry the organisation's attributes alone.
   */
  static readonly tolvikSpotConfirmationViewed = customEvent(
    'Tolvik_Spot_Confirmation_Viewed',
    (point: OrganisationPoint) => ({
      ...ofOrganisation(point),
      Click_Source: 'Location Select',
      Page_Source: 'Tolvik Spot List',
    }),
  );

  static readonly tolvikSpotConfirmationSelected = customEvent(
    'Tolvik_Spot_Confirmation_Selected',
    (point: OrganisationPoint) => ofOrganisation(point),
  );
}
