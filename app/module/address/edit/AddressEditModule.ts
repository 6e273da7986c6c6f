/*
 * Holds the address being edited and runs the flow from opening the form to saving and leaving it.
 * Entering copies the route's address into the state, the field actions replace that copy, and a
 * save sends it to the backend. After a successful save, the form type, the route's flags and
 * whether the visit is over decide what is logged, refreshed, closed and reloaded. A failed save
 * goes to the module of the page that opened the form, or to sheets chosen here. The route
 * parameters kept in the state steer these steps, so entering has to come first.
 */
import { leaveChangedForm } from '@/component/HopUp/sheets';
import {
  actionsOf,
  call,
  delay,
  dispatch,
  Module,
  type Operation,
  put,
  register,
  type Visit,
} from '@/framework';
import { DeviceEvents } from '@/platform/DeviceEvents';
import { dismissKeyboard } from '@/platform/native/keyboard';
import { isIos } from '@/platform/os';
import type { AddressRecord } from '@/service/api/records/address';
import { ErrorCode } from '@/service/ErrorCode';
import { handleErrorByCode } from '@/service/handleErrorByCode';
import { WithLoadingMask } from '@/service/loadingMask';
import { Navigation } from '@/service/Navigation';
import { type RouteVisit, visitOfPage } from '@/service/navigation/topRouteVisit';
import { SessionService } from '@/service/SessionService';
import { EventKeysConfig } from '@/shared/EventKeysConfig';
import { AddressEditType, AddressSource, MobileDropOffTypeView, type Nickname } from '@/shared/vocabulary';
import { AddressEvent } from '../common/AddressEvent';
import { AddressHopUp } from '../common/AddressHopUp';
import { AddressUtil, refreshSession } from '../common/AddressUtil';
import { leaveLostCart } from '../common/navigation';
import { showSorryModal } from '../common/sheets';
import {
  type AddressChoice,
  type AddressRouteParams,
  type CheckOrChangeAddressResponse,
  initEditAddressData,
} from '../common/type';
import { AddressEditEvent } from './AddressEditEvent';
import { atPlace, hasChanged, lacksHouseNumber } from './addressForm';
import { leaveForm } from './navigation';
import { askForHouseNumber, showInvalidAddressSheet } from './sheets';

declare module '@/framework/modules' {
  interface ModuleTypes {
    addressEdit: AddressEditModule;
  }
}

interface AddressEditState {
  addressData: AddressRecord;
  type: AddressEditType;
  /**
   * Null until the form is entered; the params getter turns that into an empty object, so the
   * actions needn't check for it.
   */
  routeParams: AddressRouteParams | null;
  /** Going back from a changed form may ask whether to save it. */
  backActionFlag: boolean;
}

interface SavedAddress extends AddressChoice {
  response: CheckOrChangeAddressResponse;
}

const { Add, Edit } = AddressEditType;

const initialState: AddressEditState = {
  addressData: initEditAddressData,
  type: Add,
  routeParams: null,
  backActionFlag: true,
};

function reportSaved({ address, routeParams, response }: SavedAddress): void {
  if (routeParams.type === Edit) {
    // The response is spread last, so its fields win over those of the form.
    AddressEvent.logAddressChanged({ ...address, ...response });
  } else {
    AddressEvent.logAddressAdded({ address, response, routeParams });
  }
}

/** Runs the callback of the page that opened the form. */
function callOpener(address: AddressRecord, routeParams: AddressRouteParams): void {
  // The callbacks are optional, and a source without a case here, such as Checkout, runs none;
  // reloadOpener serves that one instead.
  switch (routeParams.source) {
    case AddressSource.AddToCart:
      routeParams.addToCartCallback?.();
      break;
    case AddressSource.ReOrder:
      routeParams.reorderCallback?.(address);
      break;
    case AddressSource.Continue_To_Checkout:
    case AddressSource.Continue_To_YK_Checkout:
      routeParams.confirmAddressCallback?.();
      break;
    default:
  }
}

/** The form in which an address is completed, edited or confirmed before it becomes the one to deliver to. */
class AddressEditModule extends Module<'addressEdit', AddressEditState> {
  override *onEnter(routeParams: AddressRouteParams = {}): Operation {
    const { address, type = Add } = routeParams;
    AddressEditEvent.formViewed(routeParams);
    // An empty value is replaced as well as a missing one, so a form opened with an address starts
    // with a drop-off choice made. Without an address, initEditAddressData is used as it is.
    const drop_off_type = address?.drop_off_type || MobileDropOffTypeView.MEET_AT_DOOR;
    this.setState({
      routeParams,
      type,
      addressData: address ? { ...address, drop_off_type } : initEditAddressData,
    });
    if (address && lacksHouseNumber(address)) {
      yield* this.checkAddressHopUp();
    }
  }

  *saveAddressCheck(): Operation {
    const { addressData } = this.state;
    dismissKeyboard();
    // Nothing is sent while the house number is missing. Delivery instructions such as "blue gate"
    // count in its place, but blanks alone don't.
    if (lacksHouseNumber(addressData)) {
      yield* this.checkAddressHopUp();
    } else if (this.params.source === AddressSource.YK_MANAGE_ORDER) {
      yield put(actionsOf('ykManageOrder').showUpdateAddressModal(addressData));
    } else {
      yield* this.changeAddress(addressData);
    }
  }

  @WithLoadingMask()
  *changeAddress(address: AddressRecord): Operation {
    // Taken before the request, so that after the wait it can tell whether the customer has left
    // this form in the meantime.
    const visit = visitOfPage('AddressEdit', this.visits.current);
    // The type comes from the state because the route may lack one; onEnter has already turned
    // that into Add.
    const routeParams = { ...this.params, type: this.state.type };
    const response = yield* this.requestChange({ address, routeParams }, visit);
    if (!response) return;
    // The backend may answer with another id. Without one in the response, the address keeps its
    // own.
    const saved = { ...address, id: response.address_id ?? address.id };
    yield* this.changeCurrentAddressSuccess({ address: saved, routeParams, response }, visit);
  }

  *changeCurrentAddressSuccess(saved: SavedAddress, visit: RouteVisit): Operation {
    const { address, routeParams, response } = saved;
    // True for Add and Confirm, and for an Edit whose route sets changeSelectedAddress. A plain
    // Edit is neither logged nor applied to the session.
    const isForSession = routeParams.changeSelectedAddress || routeParams.type !== Edit;
    if (isForSession) {
      reportSaved(saved);
      // This finishes before the form closes, so the opener's reload and callback come after the
      // session refresh.
      yield* call(refreshSession, address);
    }
    if (visit.isOver) {
      // The customer has left the form: don't navigate, but reload the opener, which may show the old address.
      if (isForSession) yield* this.reloadOpener(routeParams.source);
    } else if (isForSession && response.cart_restaurant_check) {
      // With a cart check in the response, the form isn't left here and the opener's callback
      // doesn't run; AddressHopUp takes over with the response and the route parameters.
      AddressHopUp.handleAddressUnavailable({ response, routeParams });
    } else if (isForSession) {
      // The order counts: the form is left first, then the opener is reloaded, and its callback
      // runs last.
      yield* leaveForm(routeParams);
      yield* this.reloadOpener(routeParams.source);
      callOpener(address, routeParams);
    } else if (routeParams.source === AddressSource.TolvikSpotDeepLink) {
      yield* leaveForm(routeParams);
    } else {
      visit.close();
    }
  }

  *goBack(): Operation {
    dismissKeyboard();
    if (!this.hasUnsavedChanges) {
      Navigation.goBack();
    } else if (this.state.backActionFlag) {
      // Android's back button could open the question twice.
      this.setState({ backActionFlag: isIos });
      // The callback runs outside this operation, so it dispatches the save as an action of its
      // own instead of yielding to it.
      leaveChangedForm(() => dispatch(actionsOf('addressEdit').saveAddressCheck()));
    }
  }

  *updateBackActionFlag(backActionFlag: boolean): Operation {
    this.setState({ backActionFlag });
  }

  *goSearchPlace(): Operation {
    // The search page hands its result back through this callback, which ends in setAddressData.
    const setAddressCallBack = (place: AddressRecord) =>
      dispatch(actionsOf('addressEdit').setAddressData(place));
    Navigation.switch('AddressSearch', { ...this.params, setAddressCallBack });
    // Gives the search page time to open before its input is asked to take the focus.
    yield delay(600);
    DeviceEvents.emit(EventKeysConfig.ADDRESS_LIST_INPUT_FOCUS);
  }

  *setAddressData(place: AddressRecord): Operation {
    // The id, the nickname and the instructions stay with the form. The check below looks at the
    // merged address, so a place without a house number raises no question if the form already has
    // instructions.
    const addressData = atPlace(this.state.addressData, place);
    this.setState({ addressData });
    if (lacksHouseNumber(addressData)) {
      yield* this.checkAddressHopUp();
    }
  }

  *changeAddressField<Field extends keyof AddressRecord>(
    field: Field,
    value: AddressRecord[Field],
  ): Operation {
    // Writes a new object, leaving the route's address untouched as the original that
    // hasUnsavedChanges compares with.
    this.setState({ addressData: { ...this.state.addressData, [field]: value } });
  }

  *onChangeNickname(choice: { title: Nickname } | null): Operation {
    // A null choice clears the nickname.
    yield* this.changeAddressField('nickname', choice?.title ?? null);
    dismissKeyboard();
  }

  *checkAddressHopUp(): Operation {
    // The visit is taken before the wait, so a question that is over by the end of the 500 ms
    // opens no sheet.
    const question = this.visits.newest('house number');
    yield delay(500);
    if (!question.isOver) {
      askForHouseNumber();
    }
  }

  private get params(): AddressRouteParams {
    return this.state.routeParams ?? {};
  }

  private get hasUnsavedChanges(): boolean {
    const { addressData, type } = this.state;
    const original = this.params.address;
    // Just an Edit form that has a short name and came with an address can count as changed. Add
    // and Confirm forms are left without a question.
    return (
      type === Edit && !!addressData.address_short_name && !!original && hasChanged(addressData, original)
    );
  }

  /** Returns null when the backend rejects the address; a customer who is still here has been told. */
  private *requestChange(
    choice: AddressChoice,
    visit: Visit,
  ): Operation<CheckOrChangeAddressResponse | null> {
    const request = AddressUtil.getAddressRequest(choice.address, choice.routeParams, true);
    try {
      // The wait has to stay inside the try, or a rejected request would skip the catch below.
      return yield* call(() => SessionService.changeAddress(request));
    } catch (error) {
      // The error sheets lead back to the form, which may be closed by now.
      if (!visit.isOver) yield* this.handleSaveError(error, choice);
      return null;
    }
  }

  private *handleSaveError(error: unknown, choice: AddressChoice): Operation {
    // The checkout modules get the error together with the choice, so they know which address was
    // refused; shopCart gets the error alone. Other sources are handled here by error code.
    const { source } = choice.routeParams;
    if (source === AddressSource.Checkout) {
      yield put(actionsOf('checkout').updateAddressErrorHandle(error, choice));
    } else if (source === AddressSource.YK_Checkout) {
      yield put(actionsOf('ykCheckout').updateAddressErrorHandle(error, choice));
    } else if (source === AddressSource.HDR) {
      yield put(actionsOf('shopCart').updateDiningOptionErrorHandler(error));
    } else {
      handleErrorByCode(error, {
        [ErrorCode.OUT_OF_SERVICE_AREA]: () => showSorryModal(),
        [ErrorCode.CART_NOT_FOUND]: leaveLostCart,
        [ErrorCode.INVALID_ADDRESS]: showInvalidAddressSheet,
      });
    }
  }

  private *reloadOpener(source: AddressSource | undefined): Operation {
    // Works through actions of the opener's module and doesn't touch the form, which is why it can
    // also run after the customer has left.
    switch (source) {
      case AddressSource.Checkout:
        yield put(actionsOf('checkout').getCheckoutData({ firstEnter: true }));
        break;
      case AddressSource.YK_Checkout:
        yield put(actionsOf('ykCheckout').getCheckoutData({ firstEnter: true }));
        break;
      case AddressSource.HDR:
        yield put(
          actionsOf('shopCart').getCartData({
            sendInventoryEvent: false,
            showLoadingImmediately: true,
            sendDiningOptionSwitchedEvent: true,
          }),
        );
        break;
      default:
    }
  }
}

/**
 * Importing this file registers the module under the name that actionsOf and useModuleState look
 * up.
 */
export const addressEditModule = register(new AddressEditModule('addressEdit', initialState));
