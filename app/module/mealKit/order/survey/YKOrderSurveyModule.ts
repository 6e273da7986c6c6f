/*
 * Loads rating questions, opens the matching survey and sends the answers back, in two separate
 * flows. For a delivery, the questions open a popup, and the chosen thumb comes back through
 * updateDeliverySurvey. For dishes, the questions open the YKOrderSurveyItems page, which saves
 * one dish at a time through saveYKOrderItemSurvey. The module keeps no state of its own, so
 * callers learn the outcome through the callbacks they pass.
 */
import { actionsOf, call, dispatch, Module, type Operation, put, register, requestDuring } from '@/framework';
import { orderHistoryActions, OrderReviewSource } from '@/module/order';
import { TolvikYarrowbyOrderRatingWebService as ratings } from '@/service/api/TolvikYarrowbyOrderRatingWebService';
import { ErrorCode } from '@/service/ErrorCode';
import { withLoadingMask, WithLoadingMask } from '@/service/loadingMask';
import { Navigation } from '@/service/Navigation';
import { topRouteVisit } from '@/service/navigation/topRouteVisit';
import { responseErrorCode } from '@/service/responseErrorCode';
import { PromptConfig } from '@/shared/PromptConfig';
import { YKOrderConfirmActions, YKOrderSurveyActions } from '../../common/actions';
import type {
  YKOrderSurveyItemsParams,
  YKSaveItemRatingRequest,
  YKSaveOrderRatingRequest,
  YKSurveyPageSource,
} from '../type';
import { YKDeliveryReviewHopup } from './component/YKDeliveryReviewHopup';
import { YKOrderSurveyUtil } from './YKOrderSurveyUtil';

declare module '@/framework/modules' {
  interface ModuleTypes {
    ykOrderSurvey: YKOrderSurveyModule;
  }
}

interface Save<Request> {
  orderId: string;
  request: Request;
  successCallback?: () => void;
}

/**
 * Passed as the delivery popup's onDismiss; the check for further unreviewed orders starts 300 ms
 * later.
 */
const askAboutNextOrder = () =>
  void setTimeout(
    () => dispatch(actionsOf('general').checkUnReviewList({ source: OrderReviewSource.In_App })),
    300,
  );

/** Fetches the questions about a delivered meal-kit order and saves the answers. The views hold the survey itself. */
class YKOrderSurveyModule extends Module<'ykOrderSurvey', Record<string, never>> {
  /**
   * The order is marked as shown just before the popup opens, and not at all when no questions
   * come back; that case ends quietly.
   */
  @WithLoadingMask()
  *getDeliverySurveyData(orderId: string, pageSource: YKSurveyPageSource): Operation {
    try {
      const data = yield* requestDuring(topRouteVisit(), () => ratings.getOrderRatingQuestion(orderId));
      if (!data) return;
      yield put(YKOrderSurveyActions.updateRatingShowed(orderId));
      Navigation.modal(
        YKDeliveryReviewHopup,
        { data, pageSource },
        { modalKey: 'order review', onDismiss: askAboutNextOrder },
      );
    } catch (error) {
      // An order that already has a rating is not treated as a failure: the tracking or history
      // page it was opened from is reloaded instead. Other errors are passed on.
      if (responseErrorCode(error) !== ErrorCode.ORDER_RATING_EXISTED) throw error;
      if (pageSource === 'Order Tracking') yield put(YKOrderConfirmActions.getOrderInfo({ orderId }));
      if (pageSource === 'Order History') yield put(orderHistoryActions.loadYKAllList());
    }
  }

  *updateRatingShowed(orderId: string): Operation {
    yield* call(() => ratings.updateRatingShowed(orderId));
  }

  @WithLoadingMask()
  *updateDeliverySurvey(save: Save<YKSaveOrderRatingRequest> & { errorCallback: () => void }): Operation {
    try {
      yield* call(() => ratings.saveOrderRating(save.orderId, save.request));
    } catch (error) {
      // Lets the popup clear its selected thumb before the error travels on.
      save.errorCallback();
      throw error;
    }
    // Stands outside the try, so that an error thrown by this callback can't run errorCallback for
    // an answer that was saved.
    save.successCallback?.();
  }

  @WithLoadingMask()
  *getYKOrderSurveyItems({
    orderId,
    ...params
  }: Omit<YKOrderSurveyItemsParams, 'data'> & { orderId: string }): Operation {
    // Reads the id without removing it from params, so the survey page still receives orderItemId
    // and can pass it on when it finishes.
    const { orderItemId: item_id } = params;
    const survey = yield* requestDuring(topRouteVisit(), () =>
      item_id
        ? ratings
            .getOrderItemRatingQuestion(orderId, { item_id })
            .then(YKOrderSurveyUtil.transformItemRatingData)
        : ratings.listOrderItemRatingQuestion(orderId),
    );
    if (!survey) return;
    // A dish without questions would be an empty step. Of three dishes with one lacking questions,
    // two remain; if none remain, a message is shown instead of the page.
    const dishes = survey.order_item_ratings?.filter((dish) => dish.order_item_rating_questions?.length);
    if (!dishes?.length) return Navigation.message(PromptConfig.UNKNOWN_ERROR);
    // A new object for each load, which is how useItemSurvey notices that another survey has
    // begun.
    const data = { ...survey, order_item_ratings: dishes };
    Navigation.switchV2({ name: 'YKOrderSurveyItems', params: { ...params, data }, merge: false });
  }

  /** Only the last dish is waited for; the others are saved while the customer rates the next. */
  *saveYKOrderItemSurvey(save: Save<YKSaveItemRatingRequest> & { lastItem: boolean }): Operation {
    yield* withLoadingMask(
      call(() => ratings.saveOrderItemRating(save.orderId, save.request)),
      { when: save.lastItem },
    );
    save.successCallback?.();
  }
}

register(new YKOrderSurveyModule('ykOrderSurvey', {}));
