/*
 * Builds the analytics events of the pickup screens: seeing the map or the list, tapping a
 * location, searching, and opening or closing a location's details. Most events pair a name with a
 * function that turns the caller's arguments into the event's fields; the tap event calls the
 * logger itself. The session's address and the store are read inside those functions, not captured
 * when the class is loaded.
 */
import { customEvent } from '@/analytics/customEvent';
import { EventCollectService } from '@/analytics/EventCollectService';
import { harmless } from '@/analytics/harmless';
import { getRootState } from '@/framework';
import type { HdrItemRecord } from '@/service/api/records/address';
import { SessionService } from '@/service/SessionService';
import { TolvikDiningOptionView } from '@/shared/vocabulary';

const { logCustomAction } = EventCollectService;

/**
 * Shared by the shown and dismissed events so that both name the page alike: true gives 'Pickup
 * Map View', false 'Pickup List Page'.
 */
const detailsPage = (isShowMap: boolean) => (isShowMap ? 'Pickup Map View' : 'Pickup List Page');

/**
 * Only these three fields of a record enter the list event; a new field of the record stays out
 * until it is added here.
 */
const asListed = ({ id, name, formatted_operation_hour }: HdrItemRecord) => ({
  HDR_ID: id,
  HDR_Name: name,
  HDR_Operation_Hours: formatted_operation_hour,
});

export class PickUpEvent {
  /**
   * A location without a distance is reported with an empty text, so the field is present either
   * way.
   */
  static readonly logPickupMapViewViewed = customEvent(
    'Pickup_MapView_Viewed',
    (location: HdrItemRecord) => ({
      HDR_Name: location.name,
      HDR_ID: location.id,
      HDR_Distance_Away: location.formatted_straight_distance_in_mile ?? '',
      Address: SessionService.eventAddress,
    }),
  );

  static readonly logPickupListViewClicked = customEvent('Pickup_ListView_Clicked', () => ({
    Address: SessionService.eventAddress,
  }));

  /**
   * The locations travel as one JSON string in the order given; an empty array gives a count of 0
   * and the text '[]'.
   */
  static readonly logPickupListViewViewed = customEvent(
    'Pickup_ListView_Viewed',
    (locations: readonly HdrItemRecord[]) => ({
      Count_HDR_Locations: locations.length,
      Location_List: JSON.stringify(locations.map(asListed)),
      Source: '',
      Address: SessionService.eventAddress,
    }),
  );

  /**
   * Address is the tapped location's own here, not the session's eventAddress as in the view
   * events. Of the session's address line only its presence is sent, as a boolean.
   */
  static readonly logPickupHDRClicked = harmless('Pickup_HDR_Clicked', (location: HdrItemRecord) => {
    // Read at the time of the tap: a stored onboarding choice of PICKUP gives the source
    // 'Onboarding', any other value 'Pickup_HDR List'.
    const isFirstRun = getRootState().app.main.onboardingClickOrder === TolvikDiningOptionView.PICKUP;
    logCustomAction('Pickup_HDR_Clicked', {
      HDR_ID: location.id,
      HDR_Name: location.name,
      Delivery_Address_Provided: !!SessionService.addressLine,
      Address: location.formatted_address ?? '',
      Address_Lat: location.location.latitude,
      Address_Long: location.location.longitude,
      Source: isFirstRun ? 'Onboarding' : 'Pickup_HDR List',
    });
  });

  /**
   * The caller does the counting. The module passes active plus coming-soon locations, so 3 and 2
   * are logged as 5, and a search without hits as 0.
   */
  static readonly logHDRSearchPerformed = customEvent(
    'HDR_Search_Performed',
    (query: string, found: number) => ({
      Search_Term: query,
      Search_Location_Count: found,
      Page_Source: 'Location List page',
      Click_Source: 'Search Button',
    }),
  );

  static readonly logDetailsShown = customEvent('Pickup_Location_Details_Shown', (isShowMap: boolean) => ({
    Page_Source: detailsPage(isShowMap),
    Click_Source: 'Pickup Info Icon',
  }));

  static readonly logDetailsDismissed = customEvent(
    'Pickup_Location_Details_Dismissed',
    (isShowMap: boolean) => ({
      Page_Source: detailsPage(isShowMap),
      Click_Source: 'Pickup Location Details Modal',
    }),
  );
}
