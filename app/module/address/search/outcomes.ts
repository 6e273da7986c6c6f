import type { Operation } from '@/framework';
import type { RestaurantCheckRecord } from '@/module/cart/type';
import { Navigation } from '@/service/Navigation';
import { AddressEditType, AddressSource } from '@/shared/vocabulary';
import { AddressHopUp } from '../common/AddressHopUp';
import { AddressUtil } from '../common/AddressUtil';
import type { CheckOrChangeAddressResponse } from '../common/type';
import { putKeyboardAway } from './searchSheets';
import type { SearchChoice } from './type';

/** Doesn't wait for the loading mask to go: the customer could have left by then. */
const openForm = ({ address, routeParams }: SearchChoice): void =>
  Navigation.switchWithoutWaiting('AddressEdit', {
    ...routeParams,
    address: { ...address, corporate_client_name: null, selected: false },
    type: AddressEditType.Add,
  });

/** Gives the address to the form that has opened the search, if one has. */
function handBack({ address, routeParams: { setAddressCallBack } }: SearchChoice): boolean {
  if (setAddressCallBack) {
    setAddressCallBack(address);
    Navigation.goBack();
  }
  return !!setAddressCallBack;
}

const hasProblem = (check: RestaurantCheckRecord): boolean =>
  check.any_restaurant_not_existed ||
  check.any_restaurant_unavailable ||
  check.any_restaurant_dining_option_unavailable;

function* setFromCheckout(choice: SearchChoice, answer: CheckOrChangeAddressResponse): Operation {
  const { cart_restaurant_check: check } = answer;
  if (check) {
    yield* putKeyboardAway();
  }
  if (choice.visit.isOver) {
    return;
  }
  if (check && hasProblem(check)) {
    AddressHopUp.handleSearchAddressCheckError(answer, choice.routeParams.source);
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
    Navigation.goBack();
    openForm(choice);
  }
}

/** Goes on with an address that can be delivered to. */
export function* goOnWith(choice: SearchChoice, answer: CheckOrChangeAddressResponse): Operation {
  const { source } = choice.routeParams;
  if (AddressUtil.isCheckoutSource(source)) {
    yield* setFromCheckout(choice, answer);
  } else if (source === AddressSource.HDR) {
    setFromHDR(choice, answer);
  } else {
    setFromDefault(choice);
  }
}
