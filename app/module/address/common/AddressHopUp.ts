/*
 * Decides from the cart's restaurant check whether to open a sheet after an address was searched,
 * saved or changed, and where its buttons lead. problemOf reduces the flags of the check to one
 * problem, a title function turns that into text, and showSheet opens the modal with a retry and a
 * continue action. The entry points differ in their titles, in the way to another address and in
 * the page that continuing leads to. Nothing is kept between calls.
 */
import { ActionSheet } from '@/component';
import { actionsOf, dispatch } from '@/framework';
import { ShopCartUtil } from '@/module/cart';
import type { RestaurantCheckRecord } from '@/service/api/records/cart';
import { nicknameOf } from '@/service/api/records/restaurant';
import { Navigation } from '@/service/Navigation';
import type { Maybe } from '@/shared/format/Maybe';
import { FormatUtil } from '@/shared/FormatUtil';
import { GlobalUtil } from '@/shared/GlobalUtil';
import { PromptConfig } from '@/shared/PromptConfig';
import { AddressEditType, AddressSource } from '@/shared/vocabulary';
import type { AddressRouteParams, CheckOrChangeAddressResponse } from './type';

type Check = RestaurantCheckRecord;
type Source = Maybe<AddressSource>;

/** What keeps the restaurants in the cart from serving another address. */
type Problem = 'notExisted' | 'unavailable' | 'diningOptionUnavailable';

/**
 * The Record over Problem makes the compiler ask for a title for each problem, so a new problem
 * can't be added without a text in both tables.
 */
type Titles = Readonly<Record<Problem, (check: Check) => string>>;

interface FormResult {
  response: CheckOrChangeAddressResponse;
  routeParams: AddressRouteParams;
}

interface OtherKitchen {
  hdr_name: string;
  same_brand_restaurant_id_in_new_location_if_sro?: Maybe<string>;
  restaurantBrandName?: Maybe<string>;
  onPrimaryPress: () => void;
  onSecondaryPress: () => void;
}

const UNAVAILABLE_RESTAURANT = 'UNAVAILABLE_RESTAURANT_HOPUP';

/** With several problems, the first in this order is shown. */
function problemOf(check: Maybe<Check>): Problem | null {
  // Optional chaining lets a missing check run through to null, so callers see no check and no
  // problem as the same answer.
  if (check?.any_restaurant_not_existed) return 'notExisted';
  if (check?.any_restaurant_unavailable) return 'unavailable';
  return check?.any_restaurant_dining_option_unavailable ? 'diningOptionUnavailable' : null;
}

/**
 * The fallback keeps the titles readable without a name: 'Unfortunately, this restaurant is now
 * closed…'. A nickname such as 'the Lantern' comes out as 'The Lantern'.
 */
const nameIn = (check: Check): string =>
  FormatUtil.capitalize(nicknameOf(check.restaurant_name_view)) ?? 'this restaurant';

const closedTitle = (check: Check): string =>
  check.is_multi_restaurant
    ? PromptConfig.MULTIPLE_CLOSED_RESTAURANT_TITLE
    : `Unfortunately, ${nameIn(check)} is now closed or unable to take orders`;

const optionTitle = ({ cart_dining_option }: Check): string =>
  `Unfortunately, there are items in your order that are only available for ${FormatUtil.stringToLowerCase(cart_dining_option)} at this location`;

/**
 * Several restaurants are handled first, since one name wouldn't fit them. For a category that
 * checkIsMP accepts, a missing restaurant is described as closed: 'TOLVIK_LOCAL' with 'the
 * Lantern' gives 'Unfortunately, The Lantern is now closed or unable to take orders'.
 */
function missingTitle(check: Check): string {
  if (check.is_multi_restaurant) return PromptConfig.MULTIPLE_UNAVAILABLE_RESTAURANT_TITLE;
  return GlobalUtil.checkIsMP(check.cart_brand_category)
    ? closedTitle(check)
    : `Unfortunately, ${nameIn(check)} is not available at this address`;
}

/**
 * The arrow functions look the methods up when a title is needed, so ShopCartUtil needn't be ready
 * while this module loads, and each method runs with ShopCartUtil as its receiver.
 */
const cartTitles: Titles = {
  notExisted: (check) => ShopCartUtil.getNotExistedTitle(check),
  unavailable: (check) => ShopCartUtil.getNotAvailableTitle(check),
  diningOptionUnavailable: (check) => ShopCartUtil.getDiningOptionUnavailableTitle(check),
};

const checkoutTitles: Titles = {
  notExisted: missingTitle,
  unavailable: closedTitle,
  diningOptionUnavailable: optionTitle,
};

interface Sheet {
  title: string;
  onRetry: () => void;
  onContinue: () => void;
  pageTestID?: string;
}

const showSheet = ({ title, onRetry, onContinue, pageTestID }: Sheet): void =>
  Navigation.modal(ActionSheet, {
    title,
    primaryText: PromptConfig.TRY_ANOTHER_ADDRESS,
    onPrimaryPress: onRetry,
    secondaryText: PromptConfig.DINING_OPTION_UN_FULFILLMENT_SEC_TITLE,
    onSecondaryPress: onContinue,
    pageTestID,
  });

/**
 * The four retry actions wrap their dispatch in a function, so the module's actions are looked up
 * when the button is pressed and not when this module loads.
 */
const showAddressList = () => dispatch(actionsOf('checkout').onAddressList());
const searchForCart = () => dispatch(actionsOf('shopCart').switchToAddAddress());
const searchForForm = () => dispatch(actionsOf('addressEdit').goSearchPlace());
const focusSearch = () => dispatch(actionsOf('addressSearch').handleKeyboardShow());

/**
 * Continue_To_Checkout and HDR lead back to the cart. Any other source, a missing one included,
 * leads to the checkout.
 */
const returnToOrder = (source: Source) => (): void =>
  Navigation.switch(
    source === AddressSource.Continue_To_Checkout || source === AddressSource.HDR ? 'ShopCart' : 'Checkout',
  );

function showUnavailable(check: Maybe<Check>, source: Source, onRetry: () => void): void {
  const problem = problemOf(check);
  // A problem already implies a check; testing both narrows the type so that the title function
  // gets a check that can't be null.
  if (check && problem) {
    const title = cartTitles[problem](check);
    showSheet({ title, onRetry, onContinue: returnToOrder(source), pageTestID: UNAVAILABLE_RESTAURANT });
  }
}

/**
 * The element type allows null and undefined, so a missing source can be passed to includes and
 * simply isn't found.
 */
const CART_SOURCES: readonly Source[] = [
  AddressSource.HDR,
  AddressSource.Continue_To_Checkout,
  AddressSource.Checkout,
];

/** Sheets for an address that the restaurants in the cart can't serve: try another address, or return to the order. */
export class AddressHopUp {
  /** After the address form was saved. */
  static handleAddressUnavailable({ response, routeParams }: FormResult): void {
    const check = response.cart_restaurant_check;
    if (!check) return;
    // For these sources the flags decide whether a sheet opens. For the others the presence of a
    // check is enough: Default with all flags false still gets the service-area sheet below.
    if (CART_SOURCES.includes(routeParams.source)) {
      AddressHopUp.handleRestaurantUnavailable({ response, routeParams });
      return;
    }
    Navigation.modal(ActionSheet, {
      title: `Looks like this address is outside of ${nameIn(check)}'s service area.`,
      description: PromptConfig.RESTAURANT_OUT_OF_SERVICE_AREA_DESCRIPTION,
      primaryText: PromptConfig.TRY_ANOTHER_ADDRESS,
      secondaryText: PromptConfig.EXPLORE_MORE,
      onSecondaryPress: () => Navigation.switchToHomepage(),
    });
  }

  static handleRestaurantUnavailable({ response, routeParams: { type, source } }: FormResult): void {
    // After an edit, trying another address leads to the address list; a missing type counts as a
    // new address and leads back to a search.
    if (type === AddressEditType.Edit) {
      showUnavailable(response.cart_restaurant_check, source, showAddressList);
    } else {
      AddressHopUp.handleRestaurantUnavailable2(response.cart_restaurant_check, source);
    }
  }

  /** From the cart's own address search. */
  static handleRestaurantUnavailable2(check: Maybe<Check>, source: Source): void {
    showUnavailable(check, source, source === AddressSource.HDR ? searchForCart : searchForForm);
  }

  /** @param keepsKeyboardAway true when there is no search field below the sheet to focus again */
  static handleSearchAddressCheckError(
    { cart_restaurant_check: check }: CheckOrChangeAddressResponse,
    source: Source,
    keepsKeyboardAway = false,
  ): void {
    const problem = problemOf(check);
    if (!check || !problem) return;
    // This switches three things: the title is built here and not by ShopCartUtil, the test id is
    // left out, and continuing doesn't run onRetry first.
    const isAboutOption = problem === 'diningOptionUnavailable';
    // showSheet requires an onRetry, so with the keyboard kept away it gets a function that does
    // nothing.
    const onRetry = keepsKeyboardAway ? () => undefined : focusSearch;
    showSheet({
      title: isAboutOption ? optionTitle(check) : cartTitles[problem](check),
      onRetry,
      onContinue: () => {
        if (!isAboutOption) onRetry();
        // The default is the reverse of returnToOrder: a source such as Default goes to the cart
        // here, but to the checkout there.
        Navigation.switch(source === AddressSource.Checkout ? 'Checkout' : 'ShopCart');
      },
      pageTestID: isAboutOption ? undefined : UNAVAILABLE_RESTAURANT,
    });
  }

  /** Called after the session's address has already changed. */
  static handleCheckoutAddressUpdateError({
    cart_restaurant_check: check,
  }: CheckOrChangeAddressResponse): void {
    const problem = problemOf(check);
    if (!check || !problem) return;
    // The new address is already in place, so continuing needs no source and goes straight to the
    // checkout, while a retry opens the address list for another change.
    showSheet({
      title: checkoutTitles[problem](check),
      onRetry: showAddressList,
      onContinue: () => Navigation.switch('Checkout'),
      pageTestID: problem === 'diningOptionUnavailable' ? undefined : UNAVAILABLE_RESTAURANT,
    });
  }

  static restaurantNotAvailableModal(props: OtherKitchen): void {
    const { hdr_name, same_brand_restaurant_id_in_new_location_if_sro, restaurantBrandName } = props;
    // The brand is named only if both the restaurant id and the brand name are filled. It brings
    // its own leading space, so the text reads 'a new Paper Lantern order' with it and 'a new
    // order' without, never with a double space.
    const brand =
      same_brand_restaurant_id_in_new_location_if_sro && restaurantBrandName ? ` ${restaurantBrandName}` : '';
    Navigation.modal(ActionSheet, {
      title: `Would you like to order from ${hdr_name} instead?`,
      description: `Since this is a different location, we’ll need you to start a new${brand} order.`,
      primaryText: PromptConfig.RESTAURANT_UNAVAILABLE_IN_CART_PRIMARY_TEXT,
      onPrimaryPress: props.onPrimaryPress,
      secondaryText: PromptConfig.TRY_ANOTHER_ADDRESS,
      onSecondaryPress: props.onSecondaryPress,
      pageTestID: UNAVAILABLE_RESTAURANT,
    });
  }
}
