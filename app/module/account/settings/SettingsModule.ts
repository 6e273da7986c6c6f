import { PushPromptEvent, PushPromptPageSource } from '@/analytics/PushPromptEvent';
import {
  call,
  Module,
  type Operation,
  register,
  requestDuring,
  SilentOnNetworkConnectionError,
  Visits,
} from '@/framework';
import { AccountWebService } from '@/service/api/AccountWebService';
import { carryOn } from '@/service/carryOn';
import { ErrorCode } from '@/service/ErrorCode';
import { withLoadingMask, WithLoadingMask } from '@/service/loadingMask';
import { Navigation } from '@/service/Navigation';
import { topRouteVisit } from '@/service/navigation/topRouteVisit';
import { NotificationUtil } from '@/service/NotificationUtil';
import { responseErrorCode } from '@/service/responseErrorCode';
import { signedInCustomer } from '@/service/unchanged';
import { isOutcomeUnknown } from '@/service/unknownOutcome';
import { UserService } from '@/service/UserService';
import { PermissionsUtil } from '@/shared/PermissionsUtil';
import { deleteAccountOnce, forgetAccount, isAccountGone } from './deletion';
import { SettingsEvent } from './SettingsEvent';
import {
  showAllowDeliveryPushSheet,
  showAllowMarketingPushModal,
  showConfirmDeletionSheet,
  showCreditsSheet,
  showDeletionErrorSheet,
  showMarketingTextSheet,
  showOrderInProgressSheet,
  showRequestReceivedSheet,
  showResendMarketingTextSheet,
  showSwitchToTextSheet,
} from './sheets';
import type { NotificationChannels, NotificationSettingsRecord } from './type';

declare module '@/framework/modules' {
  interface ModuleTypes {
    settings: SettingsModule;
  }
}

interface SettingsState {
  deliveryNotifications: NotificationChannels | null;
  marketing: NotificationChannels | null;
  /** The settings are being loaded or written. */
  fetching: boolean;
  /** The last load has brought nothing to show. */
  hasLoadFailed: boolean;
  /** When the text that confirms the marketing opt-in was last asked for; 0 for never. */
  sendMarketingTextTime: number;
}

const initialState: SettingsState = {
  deliveryNotifications: null,
  marketing: null,
  fetching: false,
  hasLoadFailed: false,
  sendMarketingTextTime: 0,
};

const MARKETING_TEXT_WAIT = 60_000;

const withDeliveryPush = (record: NotificationSettingsRecord, isOn: boolean): NotificationSettingsRecord => ({
  ...record,
  delivery_notifications: { text_message: !isOn, push_notifications: isOn },
});

const withMarketingPush = (
  record: NotificationSettingsRecord,
  isOn: boolean,
): NotificationSettingsRecord => ({
  ...record,
  marketing: { ...record.marketing, push_notifications: isOn },
});

function endDeletion(): void {
  forgetAccount();
  showRequestReceivedSheet();
}

const readPermission = () => call(PermissionsUtil.checkNotificationsPermission);

/** The notification settings, kept in step with the phone's permission, and the deletion of the account. */
class SettingsModule extends Module<'settings', SettingsState> {
  /** What the customer has left for the phone's settings to allow by push. */
  private wanted: { delivery?: boolean; marketing?: boolean } = {};
  /** The deletion was sent, and nobody knows whether it arrived. */
  private mayBeDeleted = false;
  /** A logout ends the loads under way, and so does a change, which their older responses would undo. */
  private readonly loads = new Visits();

  override *onEnter(): Operation {
    SettingsEvent.viewed();
    yield* this.getSettings();
  }

  override *onAppActive(): Operation {
    yield* this.checkNotification();
    yield* this.getSettings();
  }

  *reset(): Operation {
    this.loads.start();
    this.mayBeDeleted = false;
    this.wanted = {};
    this.setState(initialState);
  }

  *getSettings(): Operation {
    if (!UserService.isLogin) return;
    this.setState({ fetching: true, hasLoadFailed: false });
    try {
      const record = yield* requestDuring(this.loads.current, AccountWebService.settings);
      if (record) yield* this.setSettingState(record);
    } finally {
      this.setState({ fetching: false, hasLoadFailed: !this.record });
    }
  }

  /** Delivery updates can't come by push without the permission, so they are moved to text. */
  *setSettingState({ delivery_notifications, marketing }: Partial<NotificationSettingsRecord>): Operation {
    const load = this.loads.current;
    const isGranted = yield* readPermission();
    if (load.isOver) return;
    if (!delivery_notifications || !marketing) return;
    const loaded = { delivery_notifications, marketing };
    const lacksPermission = delivery_notifications.push_notifications && !isGranted;
    const record = lacksPermission ? withDeliveryPush(loaded, false) : loaded;
    this.store(record);
    if (lacksPermission) yield* this.updateSettings(record);
  }

  *updateSettings(record: NotificationSettingsRecord): Operation {
    const customer = signedInCustomer();
    this.setState({ fetching: true });
    try {
      const writing = call(() => AccountWebService.updateSettings(record));
      yield* withLoadingMask(writing, {
        immediately: true,
        when: Navigation.currentRoute?.name === 'Settings',
      });
      if (customer.isOver) return;
      this.loads.start();
      this.wanted = {};
      this.store(record);
    } finally {
      this.setState({ fetching: false });
    }
  }

  *updateDelivery(channel: keyof NotificationChannels): Operation {
    const isPush = channel === 'push_notifications';
    const isGranted = isPush && (yield* this.askForPermissionOnce());
    if (!this.record) return;
    const record = withDeliveryPush(this.record, isPush);
    if (!isPush) {
      showSwitchToTextSheet(record);
    } else if (isGranted) {
      yield* this.updateSettings(record);
    } else {
      showAllowDeliveryPushSheet((goesToSettings) => {
        this.wanted.delivery = goesToSettings;
      });
    }
  }

  *updateMarketing(isOn: boolean): Operation {
    const isGranted = yield* this.askForPermissionOnce();
    if (!this.record) return;
    if (!isOn || isGranted) {
      yield* this.updateSettings(withMarketingPush(this.record, isOn));
    } else {
      showAllowMarketingPushModal((goesToSettings) => {
        this.wanted.marketing = goesToSettings;
      });
    }
  }

  *requestNotifications(): Operation {
    PushPromptEvent.logPushPrimerShown(PushPromptPageSource.Settings);
    const isGranted = yield* call(PermissionsUtil.requestNotificationsPermission, []);
    NotificationUtil.setUpRemoteNotifications();
    PushPromptEvent.logPushPrimerSelection(PushPromptPageSource.Settings, isGranted);
  }

  /** Only the customer's reply to a text turns it on; the switch follows at a later load. */
  *updateMarketingTextMessage(isOn: boolean): Operation {
    if (!isOn) {
      yield* this.stopMarketingTexts();
    } else if (Date.now() - this.state.sendMarketingTextTime > MARKETING_TEXT_WAIT) {
      showMarketingTextSheet();
    } else {
      showResendMarketingTextSheet();
    }
  }

  *sendMarketingText(): Operation {
    void carryOn('MARKETING_TEXT', () =>
      AccountWebService.updateMarketingText({ marketing_text_message: true }),
    );
    this.setState({ sendMarketingTextTime: Date.now() });
  }

  /** Follows what the customer has changed in the phone's settings: one change for each return, delivery first. */
  *checkNotification(): Operation {
    const isGranted = (yield* readPermission()) === true;
    const { record } = this;
    if (!record) return;
    const deliveryChanges = record.delivery_notifications.push_notifications
      ? !isGranted
      : isGranted && this.wanted.delivery;
    if (deliveryChanges) {
      yield* this.updateSettings(withDeliveryPush(record, isGranted));
    } else if (!record.marketing.push_notifications && isGranted && this.wanted.marketing) {
      yield* this.updateSettings(withMarketingPush(record, true));
    }
  }

  /** Runs every few seconds while the permission is missing. */
  @SilentOnNetworkConnectionError()
  *checkByGlobal(): Operation {
    const { record } = this;
    if (!record?.delivery_notifications.push_notifications || this.state.fetching) return;
    yield* this.updateSettings(withDeliveryPush(record, false));
  }

  *deleteAccountConfirmHoPup(): Operation {
    showConfirmDeletionSheet();
  }

  @WithLoadingMask()
  *deleteAccountCheck(): Operation {
    try {
      if (this.mayBeDeleted && (yield* call(isAccountGone, this.email))) return endDeletion();
      // Whoever goes back meanwhile has thought better of it.
      const check = yield* requestDuring(topRouteVisit(), AccountWebService.checkDeleteAccount);
      if (!check) return;
      if (check.has_order_in_progress) {
        showOrderInProgressSheet();
      } else if (check.has_credit_available) {
        showCreditsSheet(check.total_credit);
      } else {
        yield* this.deleteAccountAction();
      }
    } catch {
      showDeletionErrorSheet();
    }
  }

  @WithLoadingMask()
  *deleteAccountAction(): Operation {
    try {
      yield* call(deleteAccountOnce, this.email);
    } catch (error) {
      this.mayBeDeleted = isOutcomeUnknown(error);
      if (responseErrorCode(error) === ErrorCode.ACCOUNT_HAS_ORDER_IN_PROGRESS) {
        showOrderInProgressSheet();
      } else {
        showDeletionErrorSheet();
      }
      return;
    }
    endDeletion();
  }

  private get email(): string {
    return this.rootState.app.user.userInfo?.email ?? '';
  }

  /** Null until the settings have loaded. */
  private get record(): NotificationSettingsRecord | null {
    const { deliveryNotifications: delivery_notifications, marketing } = this.state;
    return delivery_notifications && marketing ? { delivery_notifications, marketing } : null;
  }

  private store({ delivery_notifications, marketing }: NotificationSettingsRecord): void {
    this.setState({ deliveryNotifications: delivery_notifications, marketing });
  }

  /** Shows the phone's prompt unless it was shown before, and returns whether notifications are allowed. */
  private *askForPermissionOnce(): Operation<boolean> {
    if ((yield* readPermission()) === undefined) yield* this.requestNotifications();
    return (yield* readPermission()) === true;
  }

  @WithLoadingMask({ immediately: true })
  private *stopMarketingTexts(): Operation {
    const customer = signedInCustomer();
    yield* call(() => AccountWebService.updateMarketingText({ marketing_text_message: false }));
    const { marketing } = this.state;
    if (customer.isOver || !marketing) return;
    this.loads.start();
    this.setState({ marketing: { ...marketing, text_message: false }, sendMarketingTextTime: 0 });
  }
}

export const settingsModule = register(new SettingsModule('settings', initialState));
