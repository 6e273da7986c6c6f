import { InstabugService } from '@/analytics/InstabugService';
import { allergensSvg } from '@/component';
import {
  actionsOf,
  call,
  dispatchSilently,
  Loading,
  Module,
  type Operation,
  put,
  register,
  requestDuring,
} from '@/framework';
import { userStorage } from '@/platform/storage';
import { StorageKey } from '@/platform/StorageKey';
import { AccountWebService } from '@/service/api/AccountWebService';
import type { PhoneData, UserInfoRecord } from '@/service/api/records/customer';
import type { ItemAllergen } from '@/service/api/records/dish';
import { TolvikAllergenWebService } from '@/service/api/TolvikAllergenWebService';
import { TolvikUserWebService } from '@/service/api/TolvikUserWebService';
import { withLoadingMask, WithLoadingMask } from '@/service/loadingMask';
import { Navigation } from '@/service/Navigation';
import { topRouteVisit } from '@/service/navigation/topRouteVisit';
import { signedInCustomer } from '@/service/unchanged';
import { change } from '@/service/unknownOutcome';
import { UserService } from '@/service/UserService';
import { MONTHS } from '@/shared/format/calendar';
import { profileActions, userActions } from '../index';
import { changeOf, getUpdateProfileRequest } from './editableFields';
import {
  handleChangePasswordError,
  handleSendCodeError,
  handleUpdatePhoneError,
  handleUpdateProfileError,
} from './errors';
import { ProfileEvent } from './ProfileEvent';
import { DietaryRestrictionsSource, type EditableKey, LOADING_SET_PROFILE } from './type';

declare module '@/framework/modules' {
  interface ModuleTypes {
    profile: ProfileModule;
  }
}

interface ProfileState {
  /** The customer's record as the edit pages read it. */
  userInfo: UserInfoRecord | null;
  /** The customer's dietary restrictions. */
  allergens: ItemAllergen[] | null;
  /** The backend has confirmed `allergens` since the dietary page opened. A save before that could drop some. */
  areAllergensFresh: boolean;
  /** What the customer can choose from. */
  allergenList: ItemAllergen[];
  /** The dietary page couldn't load what it needs. */
  hasAllergenLoadFailed: boolean;
  /** A name, birthday, e-mail or password is being saved. */
  loading: boolean;
}

const initialState: ProfileState = {
  userInfo: null,
  allergens: null,
  areAllergensFresh: false,
  allergenList: [],
  hasAllergenLoadFailed: false,
  loading: false,
};

interface PasswordChange {
  oldPassword: string;
  newPassword: string;
  /** Called with the error message when the old password is wrong. */
  errorCallBack: (text: string) => void;
}

const storedAllergens = () => userStorage.getObject<ItemAllergen[]>(StorageKey.ACCOUNT_ALLERGENS);

const withLowerCaseEmail = (record: UserInfoRecord) => ({
  ...record,
  email: record.email?.toLowerCase() ?? '',
});

/** Loads and changes the profile and the dietary restrictions; every change is written through to `user`. */
class ProfileModule extends Module<'profile', ProfileState> {
  override *onEnter({ pageSource }: { pageSource?: string } = {}): Operation {
    if (this.customer) {
      this.setState({ userInfo: withLowerCaseEmail(this.customer), allergens: storedAllergens() });
    }
    ProfileEvent.viewed(pageSource);
    yield* this.getProfile();
  }

  *reset(): Operation {
    this.setState(initialState);
  }

  /** `force` is for the login, which tells analytics about the customer itself. */
  *getProfile(force = false): Operation {
    if (UserService.isLogin || force) yield* withLoadingMask(this.loadProfile(!force));
  }

  /** `formatBirthday` turns the backend's month number into the month's name. */
  *setProfile(record: UserInfoRecord, formatBirthday: boolean, syncIdentity: boolean): Operation {
    const change = withLowerCaseEmail(record);
    if (formatBirthday) change.birthday_month = MONTHS[Number(record.birthday_month) - 1] ?? null;
    this.setState({ userInfo: { ...this.customer, ...change } });
    yield put(userActions.setUserInfo(change, syncIdentity));
  }

  /** Does nothing before the first profile has loaded, which brings the flag along. */
  *updateSubscribeFlag(isSubscribed: boolean): Operation {
    if (!this.customer || !this.state.userInfo) return;
    yield* this.setProfile({ ...this.customer, has_active_yk_subscription: isSubscribed }, false, false);
  }

  *getAccountAllergens(withMask = false): Operation {
    if (!UserService.isLogin) return;
    const takeTurn = this.visits.inOrder('allergens');
    const loading = requestDuring(signedInCustomer(), AccountWebService.listAccountAllergen);
    const response = yield* withLoadingMask(loading, { when: withMask });
    if (!response || !takeTurn()) return;
    const allergens = response.allergens ?? [];
    this.setState({ allergens, areAllergensFresh: true });
    userStorage.setObject(StorageKey.ACCOUNT_ALLERGENS, allergens);
  }

  /** Loads the dietary restrictions page. */
  *getAllergensList({ source }: { source?: DietaryRestrictionsSource }): Operation {
    this.setState({ areAllergensFresh: false, hasAllergenLoadFailed: false });
    try {
      const { allergens } = yield* call(() => TolvikAllergenWebService.listVisibleAllergen());
      const allergenList = (allergens ?? []).filter(({ name }) => Object.hasOwn(allergensSvg, name));
      this.setState({
        allergenList,
        allergens: storedAllergens(),
        areAllergensFresh: false,
        hasAllergenLoadFailed: allergenList.length === 0,
      });
      yield* this.getAccountAllergens(true);
    } catch (error) {
      this.setState({ hasAllergenLoadFailed: true });
      throw error;
    }
    ProfileEvent.dietaryPreferencesViewed(source ?? DietaryRestrictionsSource.ACCOUNT, this.state.allergens);
  }

  @WithLoadingMask({ immediately: true })
  *updateAllergens(allergens: ItemAllergen[], source?: DietaryRestrictionsSource): Operation {
    const customer = signedInCustomer();
    const page = topRouteVisit();
    yield put(actionsOf('home').manuallyClosedAllergensHomeBanner());
    yield* call(() => TolvikAllergenWebService.update({ allergen_names: allergens.map(({ name }) => name) }));
    if (customer.isOver) return;
    // Any list that was asked for before the save is out of date.
    this.visits.inOrder('allergens')();
    const former = this.state.allergens;
    this.setState({ allergens });
    dispatchSilently(profileActions.getAccountAllergens());
    // A link may have led here from a dish, which marks what the customer can't eat.
    if (Navigation.isInStack('Meal')) dispatchSilently(actionsOf('meal').refreshMealData());
    if (Navigation.isInStack('BundleDetail')) dispatchSilently(actionsOf('bundleDetail').refreshData());
    page.close();
    ProfileEvent.dietaryPreferencesSaved(allergens, former, source);
  }

  /** A new phone number isn't saved yet: it is sent a code first. */
  @Loading(LOADING_SET_PROFILE)
  *updateProfile(key: EditableKey, value: string, value2: string): Operation {
    const page = topRouteVisit();
    try {
      yield* key === 'phone'
        ? this.sendSMSCodeFromUpdatePhone({ country_calling_code: value, phone: value2 })
        : this.whileSaving(this.saveField(key, value, value2));
    } catch (error) {
      if (!page.isOver) handleUpdateProfileError(error);
    }
  }

  *updateEmail(email: string): Operation {
    yield* call(() => AccountWebService.updateEmail({ email }));
    ProfileEvent.updated('email');
  }

  *sendSMSCodeFromUpdatePhone(phoneData: PhoneData): Operation {
    yield* this.sendSMSCode(phoneData, false);
  }

  *updatePhoneResendCode(phoneData: PhoneData): Operation {
    yield* this.sendSMSCode(phoneData, true);
  }

  @WithLoadingMask({ immediately: true })
  *sendSMSCode(phoneData: PhoneData, isResend: boolean): Operation {
    const page = topRouteVisit();
    try {
      yield* requestDuring(page, () => TolvikUserWebService.sendSMSVerificationCodeToChangePhone(phoneData));
      if (!page.isOver) Navigation.switch('UpdatePhoneByCode', { phoneData });
    } catch (error) {
      handleSendCodeError(error, isResend);
    }
  }

  @WithLoadingMask()
  *updatePhone({ request, code }: { request: PhoneData; code: string }): Operation {
    const customer = signedInCustomer();
    const page = topRouteVisit();
    try {
      const update = getUpdateProfileRequest({ ...request, sms_code: code });
      const send = () => AccountWebService.updateProfileV2(update);
      yield* change(customer, send, () => dispatchSilently(profileActions.getProfile()));
      if (customer.isOver) return;
      ProfileEvent.updated('phone');
      yield* this.setProfile({ ...this.customer, ...request }, false, true);
      if (!page.isOver) Navigation.switch('Profile');
    } catch (error) {
      if (!page.isOver) handleUpdatePhoneError(error, request);
    }
  }

  *changePassword({ oldPassword, newPassword, errorCallBack }: PasswordChange): Operation {
    const request = { old_password: oldPassword, new_password: newPassword };
    const page = topRouteVisit();
    try {
      yield* this.whileSaving(call(() => TolvikUserWebService.changePassword(request)));
      if (!page.isOver) Navigation.switch('Profile');
    } catch (error) {
      if (!page.isOver) handleChangePasswordError(error, errorCallBack);
    }
  }

  /** Changes start from this record: other features write to it too, so this module's copy may be behind. */
  private get customer(): UserInfoRecord | null {
    return this.rootState.app.user.userInfo;
  }

  private *loadProfile(syncIdentity: boolean): Operation {
    const record = yield* requestDuring(signedInCustomer(), AccountWebService.getProfile);
    if (!record) return;
    yield* this.setProfile(record, true, syncIdentity);
    yield* this.getAccountAllergens();
  }

  private *saveField(key: Exclude<EditableKey, 'phone'>, value: string, value2: string): Operation {
    const customer = signedInCustomer();
    const page = topRouteVisit();
    let change: UserInfoRecord = { email: value };
    if (key === 'email') {
      yield* this.updateEmail(value);
    } else {
      const fields = changeOf(key, value, value2);
      yield* call(() => AccountWebService.updateProfileV2(getUpdateProfileRequest(fields)));
      ProfileEvent.updated(key);
      change = fields;
    }
    if (customer.isOver) return;
    yield* this.setProfile({ ...this.customer, ...change }, key === 'birthday', true);
    if (key === 'email') InstabugService.setUserInfo();
    page.close();
  }

  private *whileSaving(operation: Operation<unknown>): Operation {
    Navigation.showCoverLayer();
    this.setState({ loading: true });
    try {
      yield* operation;
    } finally {
      this.setState({ loading: false });
      Navigation.hideCoverLayer();
    }
  }
}

export const profileModule = register(new ProfileModule('profile', initialState));
