import { dispatch, type Operation } from '@/framework';
import type { AddressRecord } from '@/service/api/records/address';
import type { RestaurantCheckRecord } from '@/service/api/records/cart';
import { Navigation } from '@/service/Navigation';
import { AddressEditType, AddressSource } from '@/shared/vocabulary';
import { AddressEvent } from '../common/AddressEvent';
import { AddressHopUp } from '../common/AddressHopUp';
import { AddressUtil } from '../common/AddressUtil';
import {
  type AddressRouteParams,
  type CheckOrChangeAddressResponse,
  TolvikSpotListPageSource,
} from '../common/type';
import { addressSearchActions } from '../index';
import { TolvikSpotConfirmHopUp } from '../tolvikSpot/component/TolvikSpotConfirmHopUp';
import { chooseTolvikSpot } from '../tolvikSpot/navigation';
import { putKeyboardAway } from './sheets';
import type { SearchChoice } from './type';

/** Doesn't wait for the loading mask to go: the customer could have left by then. */
const openForm = ({ address, routeParams }: SearchChoice): void =>
  Navigation.switchWithoutWaiting('AddressEdit', {
    ...routeParams,
    address: { ...address, corporate_client_name: null, selected: false },
    type: AddressEditType.Add,
  });

/** Passes the address to the form that opened the search. Returns false when no form did. */
function handBack({ address, routeParams: { setAddressCallBack }, visit }: SearchChoice): boolean {
  if (setAddressCallBack) {
    setAddressCallBack(address);
    visit.close();
  }
  return !!setAddressCallBack;
}

const hasProblem = (check: RestaurantCheckRecord): boolean =>
  check.any_restaurant_not_existed ||
  check.any_restaurant_unavailable ||
  check.any_restaurant_dining_option_unavailable;

function* setFromCheckout(choice: SearchChoice, response: CheckOrChangeAddressResponse): Operation {
  const { cart_restaurant_check: check } = response;
  if (check) {
    yield* putKeyboardAway();
  }
  if (choice.visit.isOver) {
    return;
  }
  if (check && hasProblem(check)) {
    AddressHopUp.handleSearchAddressCheckError(response, choice.routeParams.source);
  } else if (!handBack(choice)) {
    openForm(choice);
  }
}

function setFromHDR(choice: SearchChoice, { cart_restaurant_check }: CheckOrChangeAddressResponse): void {
  if (cart_restaurant_check) {
    AddressHopUp.handleRestaurantUnavailable2(cart_restaurant_check, AddressSource.HDR);
  } else {
    openForm(choice);
  }
}

function setFromDefault(choice: SearchChoice): void {
  if (!handBack(choice)) {
    // The form takes the place of the search.
    choice.visit.close();
    openForm(choice);
  }
}

/** Navigates on from an address that passed the check, depending on `source`. */
export function* goOnFromSearch(choice: SearchChoice, response: CheckOrChangeAddressResponse): Operation {
  const { source } = choice.routeParams;
  if (AddressUtil.isCheckoutSource(source)) {
    yield* setFromCheckout(choice, response);
  } else if (source === AddressSource.HDR) {
    setFromHDR(choice, response);
  } else {
    setFromDefault(choice);
  }
}

/** For a meal kit, an organisation's point is an ordinary address once the customer confirms belonging to it. */
function choosePointForMealKit(point: AddressRecord): void {
  AddressEvent.tolvikSpotSelected(point);
  Navigation.modalV2(TolvikSpotConfirmHopUp, {
    address: point,
    onSave: (item) => dispatch(addressSearchActions.selectAddress({ item })),
  });
}

export function choosePoint(point: AddressRecord, params: AddressRouteParams): void {
  if (AddressUtil.isMealKitSource(params.source)) {
    choosePointForMealKit(point);
  } else {
    chooseTolvikSpot(point, { ...params, pageSource: TolvikSpotListPageSource.AddressAdded });
  }
}
