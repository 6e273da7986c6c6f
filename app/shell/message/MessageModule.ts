/*
 * Asks the backend at a fixed interval for messages about the session and reloads whatever they
 * name. The timer only dispatches the pull action; the pull then handles its messages one after
 * another, by type. A flag marks the first pull, during which a deleted cart is reloaded without a
 * sheet.
 */
import { PageSources, RestaurantListingViewed$PageSource } from '@/analytics/PageSources';
import { ActionSheet } from '@/component';
import { actionsOf, call, dispatch, Module, type Operation, put, register } from '@/framework';
import { type ServerMessage, TolvikMessageWebService } from '@/service/api/TolvikMessageWebService';
import { carryOn } from '@/service/carryOn';
import { errorRecord } from '@/service/errorRecord';
import { Navigation } from '@/service/Navigation';
import { TabsType } from '@/service/navigation/TabsType';
import { SessionService } from '@/service/SessionService';
import { FormatUtil } from '@/shared/FormatUtil';
import { PromptConfig } from '@/shared/PromptConfig';
import { TolvikMessageType } from '@/shared/vocabulary';

declare module '@/framework/modules' {
  interface ModuleTypes {
    notificationMessage: MessageModule;
  }
}

const PERIOD = 5_000;

function goToRestaurants(): void {
  // Set before the switch, so the source is in place when the list opens.
  PageSources.rlpViewedPageSource = RestaurantListingViewed$PageSource.ERROR_MESSAGE;
  Navigation.switchToHomepage({ routeName: TabsType.RLP });
}

function showCartDeletedSheet({
  restaurantNickname,
  is_restaurant_existed,
}: ServerMessage['data'] & {}): void {
  // A missing or empty nickname falls back to the general wording.
  const name = FormatUtil.capitalize(restaurantNickname) || 'this restaurant';
  const title =
    is_restaurant_existed === 'true'
      ? `Unfortunately, ${name} is now closed or unable to take orders`
      : `Unfortunately, ${name} is not available at this address`;
  Navigation.modal(ActionSheet, {
    title,
    primaryText: PromptConfig.BROWSE_RESTAURANTS,
    onPrimaryPress: goToRestaurants,
    pageTestID: 'UNAVAILABLE_RESTAURANT_HOPUP',
  });
}

/** Pulls what the backend has changed in this session, and reloads it. */
class MessageModule extends Module<'notificationMessage', object> {
  private firstEnter = true;
  private messageInterval: ReturnType<typeof setInterval> | undefined;

  *setMessageInterval(): Operation {
    // Stops an earlier timer first, so repeated starts never leave two running. Clearing undefined
    // does nothing.
    clearInterval(this.messageInterval);
    this.messageInterval = setInterval(
      () => dispatch(actionsOf('notificationMessage').getNotificationMessage()),
      PERIOD,
    );
  }

  *clearMessageInterval(): Operation {
    clearInterval(this.messageInterval);
    this.messageInterval = undefined;
  }

  *getNotificationMessage(): Operation {
    try {
      const { messages } = yield* call(() => TolvikMessageWebService.pull());
      for (const message of messages) {
        yield* this.handleMessage(message);
      }
    } catch (error) {
      // The error ends here, so a failed pull does not stop the timer and the next period tries
      // again.
      this.logger.warn(errorRecord(error));
    } finally {
      // Set only after all messages are handled, so every deletion in the first pull stays silent.
      // A failed first pull counts as the first too.
      this.firstEnter = false;
    }
  }

  private *handleMessage({ type, data }: ServerMessage): Operation {
    switch (type) {
      case TolvikMessageType.CART_DELETED_BY_SERVER:
        // The old summary is cleared before the new one is requested, so the deleted cart does not
        // stay in the state meanwhile.
        yield put(actionsOf('cart').clearCartSummary());
        yield put(actionsOf('cart').getCartSummary());
        if (!this.firstEnter) {
          showCartDeletedSheet(data ?? {});
        }
        break;
      case TolvikMessageType.SESSION_ADDRESS_UPDATED:
        // Not awaited, so the messages after it do not wait for the address.
        void carryOn('REFRESH_ADDRESS', () => SessionService.refreshAddress());
        break;
      case TolvikMessageType.MEMBERSHIP_STATUS_UPDATED:
        yield put(actionsOf('profile').getProfile());
        yield put(actionsOf('user').getAccountMembership({ source: 'default' }));
        break;
      case TolvikMessageType.CUSTOMER_PROFILES_UPDATED:
        yield put(actionsOf('profile').getProfile());
        break;
      // Unknown types are skipped, so the backend may send new ones without breaking the pull.
      default:
    }
  }
}

register(new MessageModule('notificationMessage', {}));
