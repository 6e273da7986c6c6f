/*
 * Derives from a checkout summary what the customer is shown: the place to deliver to or pick up
 * at, whether and when the order is scheduled, and its dishes and bundles as one flat list.
 * Nothing is kept between calls; each result comes from the arguments alone. The place is chosen
 * by dining option first and by brand category second. The time builds on two tests, one for
 * orders that can only be scheduled and one for orders that have a slot.
 */
import type { Coordinate } from '@/shared/Coordinate';
import { getTipTexts } from '@/shared/format/displayText';
import type { Maybe } from '@/shared/format/Maybe';
import { GlobalUtil } from '@/shared/GlobalUtil';
import { ScheduleErrorMessageCode, ScheduleTypeView, TolvikDiningOptionView } from '@/shared/vocabulary';
import type {
  CheckoutBundleItemRecord,
  CheckoutDataRecord,
  CheckoutMenuItemRecord,
  CheckoutRestaurantRecord,
} from './type';

export interface AddressInfoData {
  currentCoordinate: Coordinate | null;
  /** The organisation or the alias of an address, or the name of the place to pick up at. */
  name: string;
  /**
   * Empty, not null, when no place is known, so it can be rendered without a check.
   */
  formattedAddress: string;
  isMPOrder: boolean;
  /**
   * Filled only for a delivery; a pickup always has null here.
   */
  deliveryInstructions: string | null;
}

/**
 * Narrowed to the fields that are read here, so a caller can pass less than a whole summary.
 */
type Destination = Pick<CheckoutDataRecord, 'address' | 'brand_category' | 'dining_option' | 'hdr_info'> & {
  cart_restaurants: readonly Pick<CheckoutRestaurantRecord, 'address' | 'restaurant_brand_name'>[];
};

type Place = Omit<AddressInfoData, 'isMPOrder'>;

/**
 * Also spread under both pickup results, which keeps their deliveryInstructions null.
 */
const nowhere: Place = {
  currentCoordinate: null,
  name: '',
  formattedAddress: '',
  deliveryInstructions: null,
};

function placeOf(order: Destination): Place {
  const { address, hdr_info: kitchen } = order;
  // Every dining option except PICKUP counts as delivery, a missing one too. The brand category
  // isn't looked at for a delivery.
  if (!isPickup(order)) {
    if (!address) return nowhere;
    const { address_short_name, unit_number_or_company, city, state, latitude, longitude } = address;
    // `||` lets an empty organisation name fall through to the alias. Empty parts are dropped
    // before joining, so 'A', null, 'B', 'C' gives 'A, B, C' with no doubled comma.
    return {
      currentCoordinate: { latitude, longitude },
      name: address.corporate_client_name || address.address_alias_name || '',
      formattedAddress: [address_short_name, unit_number_or_company, city, state].filter(Boolean).join(', '),
      deliveryInstructions: address.delivery_instructions ?? null,
    };
  }
  if (GlobalUtil.checkIsMP(order.brand_category)) {
    // Only the first restaurant's place is used. With an empty cart `restaurant` is undefined, and
    // the fallbacks give the same values as `nowhere`.
    const [restaurant] = order.cart_restaurants;
    return {
      ...nowhere,
      currentCoordinate: restaurant?.address?.location ?? null,
      name: restaurant?.restaurant_brand_name ?? '',
      formattedAddress: restaurant?.address?.formatted_address ?? '',
    };
  }
  if (!kitchen) return nowhere;
  const { latitude, longitude, name, full_address } = kitchen;
  return { ...nowhere, currentCoordinate: { latitude, longitude }, name, formattedAddress: full_address };
}

export const CheckoutUtil = {
  formatTipTitle: (diningOption: Maybe<string>): string => getTipTexts(diningOption).title,

  formatTipModalTitle: (diningOption: Maybe<string>): string => getTipTexts(diningOption).modalTitle,

  formatTipModalDesc: (diningOption: Maybe<string>): string => getTipTexts(diningOption).description,

  // isMPOrder depends on the brand category alone, so it can be true for a delivery as well.
  getAddressInfoData: (order: Destination): AddressInfoData => ({
    ...placeOf(order),
    isMPOrder: GlobalUtil.checkIsMP(order.brand_category),
  }),

  isFullyBooked: (code: Maybe<string>): boolean =>
    code === ScheduleErrorMessageCode.TIME_SLOT_NO_LONGER_AVAILABLE,
};

export const isPickup = ({ dining_option }: Pick<CheckoutDataRecord, 'dining_option'>): boolean =>
  dining_option === TolvikDiningOptionView.PICKUP;

/** The order goes to an organisation's delivery point. */
export const isTolvikSpot = ({ address }: CheckoutDataRecord): boolean => !!address?.corporate_client_id;

export const lacksAddress = (summary: CheckoutDataRecord): boolean => !summary.address && !isPickup(summary);

/**
 * An empty or missing list gives false, and so does a list that holds SCHEDULED beside another
 * type.
 */
export const isScheduledOnly = ({ supported_schedule_types: types }: CheckoutDataRecord): boolean =>
  types?.length === 1 && types[0] === ScheduleTypeView.SCHEDULED;

/**
 * An order that can only be scheduled counts even before a slot is picked, so don't take true as
 * proof that a slot exists.
 */
export const isScheduled = (summary: CheckoutDataRecord): boolean =>
  isScheduledOnly(summary) || !!summary.schedule_option?.selected_time_slot;

/** When the order is expected: in its slot when it is scheduled, or else as estimated. */
export function getETA(summary: CheckoutDataRecord): Record<'eta' | 'min_time' | 'max_time', Date | null> {
  if (isScheduled(summary)) {
    // The slot may still be missing here; all three values are then null, and the current estimate
    // is not used in its place.
    const slot = summary.schedule_option?.selected_time_slot;
    return { eta: null, min_time: slot?.start_time ?? null, max_time: slot?.end_time ?? null };
  }
  const range = summary.current_eta_time_range;
  return { eta: range?.eta ?? null, min_time: range?.min_time ?? null, max_time: range?.max_time ?? null };
}

export type OrderItem = CheckoutMenuItemRecord | CheckoutBundleItemRecord;

/**
 * Tests that the key is present, not its value: an item with menu_item_id set to null would still
 * count as a dish.
 */
export const isDish = (item: OrderItem): item is CheckoutMenuItemRecord => 'menu_item_id' in item;

export const itemName = (item: OrderItem): string =>
  isDish(item) ? item.menu_item_name : item.bundle_item_name;

/** The dishes and bundles of one restaurant, or of all. */
export const itemsOf = (...restaurants: readonly CheckoutRestaurantRecord[]): OrderItem[] =>
  restaurants
    .flatMap(({ cart_items }) => cart_items)
    .flatMap(({ menu_item, bundle_item }) => menu_item ?? bundle_item ?? []);
