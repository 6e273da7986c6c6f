/*
 * Runs the rating of an order from the first request to the thanks page. getOrderRating loads the
 * review and passes it to showTolvikReviewHopUp; the score given there goes through
 * saveOrderReviewRating to getReviewDetailData, which fills the state with question pages and
 * opens them. updateRate then saves page by page. Since the customer may leave during a request,
 * operations note the visit they began on and stop once it is over, except where a link has asked
 * for the rating. Closing the hop-up or the pages checks the queue of unrated orders again.
 */
import { HomePageViewed$PageSource, PageSources } from '@/analytics/PageSources';
import {
  actionsOf,
  call,
  delay,
  dispatch,
  Module,
  Mutex,
  type Operation,
  put,
  register,
  requestDuring,
  visitUntil,
} from '@/framework';
import { DeviceEvents } from '@/platform/DeviceEvents';
import { TolvikOrderRatingWebService } from '@/service/api/TolvikOrderRatingWebService';
import { TolvikOrderWebService } from '@/service/api/TolvikOrderWebService';
import { ErrorCode } from '@/service/ErrorCode';
import { errorRecord } from '@/service/errorRecord';
import { handleErrorByCode } from '@/service/handleErrorByCode';
import { WithLoadingMask, withLoadingMask } from '@/service/loadingMask';
import { Navigation } from '@/service/Navigation';
import { topRouteVisit } from '@/service/navigation/topRouteVisit';
import { hasErrorCode } from '@/service/responseErrorCode';
import { EventKeysConfig } from '@/shared/EventKeysConfig';
import { GlobalUtil } from '@/shared/GlobalUtil';
import { PromptConfig } from '@/shared/PromptConfig';
import { OrderRateEvent } from './OrderRateEvent';
import { hasScoreToAsk, pagesOf, type QuestionPage, resultOf } from './questionPages';
import { isReviewHopUpOnTop, showExpiredSheet, showReviewHopUp, showThanksSheet } from './sheets';
import {
  type FinishRatingParams,
  type OrderRateParams,
  OrderReview$PageSource,
  OrderReviewSource,
  type ReviewDataRecord,
  type ReviewToAsk,
} from './type';

declare module '@/framework/modules' {
  interface ModuleTypes {
    orderRate: OrderReviewModule;
  }
}

interface OrderRateState {
  /** The order that the question pages ask about. */
  orderId: string | null;
  /**
   * Goes back to the server with each answer.
   */
  templateId: string;
  pages: readonly QuestionPage[];
  /**
   * Counts from 0, as an index into pages.
   */
  pageIndex: number;
  /**
   * Set when the last page is saved; it makes onFocus leave the pages and onDestroy ask for the
   * store review.
   */
  isFinished: boolean;
  finishRatingParams: FinishRatingParams | null;
}

/**
 * With a ReviewToAsk the score question is known to be there, so saveOrderReviewRating reads it
 * without a check.
 */
interface Review {
  params: OrderRateParams;
  reviewData: ReviewToAsk;
}

interface ReviewPrompt extends Pick<OrderRateParams, 'source' | 'pageSource' | 'restaurantId'> {
  reviewData: ReviewDataRecord;
  /** The queue of unrated orders asks, not the customer. The queue is checked after every hop-up alike. */
  needCheckList?: boolean;
}

const initialState: OrderRateState = {
  orderId: null,
  templateId: '',
  pages: [],
  pageIndex: 0,
  isFinished: false,
  finishRatingParams: null,
};

const checkUnReviewList = () =>
  put(actionsOf('general').checkUnReviewList({ source: OrderReviewSource.In_App }));

function markHomePageSource({ pageSource }: OrderRateParams): void {
  if (pageSource === OrderReview$PageSource.HOME_PAGE) {
    PageSources.homePageViewedPageSource = HomePageViewed$PageSource.RATE_ORDER;
  }
}

/**
 * An expired rating is told in a sheet. For a rating that exists already, or a user conflict,
 * nothing is shown, and only a link moves on to the other unrated orders.
 */
function handleRatingError(error: unknown, { fromDeepLink, source }: OrderRateParams): void {
  const checkOtherOrders = () => {
    if (fromDeepLink) dispatch(actionsOf('general').getUnReviewList({ source }));
  };
  handleErrorByCode(error, {
    [ErrorCode.OUT_OF_RATING_TIME_FRAME]: showExpiredSheet,
    [ErrorCode.ORDER_RATING_EXISTED]: checkOtherOrders,
    [ErrorCode.CONFLICT_USER]: checkOtherOrders,
  });
}

/** Asks for an order's overall score in a hop-up, and then for the details on the question pages. */
class OrderReviewModule extends Module<'orderRate', OrderRateState> {
  /** Closing the thanks page ends the question pages beneath it. */
  override *onFocus(): Operation {
    if (this.state.isFinished) Navigation.goBack();
  }

  override *onDestroy(): Operation {
    // Read before the reset below, which clears it.
    const { isFinished } = this.state;
    this.setState(initialState);
    DeviceEvents.emit(EventKeysConfig.RATE_BANNER_SCROLL_TO_TOP);
    yield put(actionsOf('general').getRateOrders({}));
    if (isFinished) yield put(actionsOf('general').checkAppStoreReview());
    // The store review is asked for first; the queue, which may open another hop-up, follows 250
    // ms later.
    yield delay(250);
    yield checkUnReviewList();
  }

  @Mutex()
  *getOrderRating(params: OrderRateParams): Operation {
    // Taken before the request, so it is the page that the customer asked from.
    const page = topRouteVisit();
    // A link asks for a rating over whatever page is open by then.
    const opener = visitUntil(() => page.isOver && !params.fromDeepLink);
    markHomePageSource(params);
    try {
      const reviewData = yield* withLoadingMask(
        requestDuring(opener, () => TolvikOrderWebService.getOrderRatingV6(params.orderId)),
      );
      // There is no review when the opener was over before the response, and then no hop-up opens.
      if (reviewData) yield put(actionsOf('orderRate').showTolvikReviewHopUp({ ...params, reviewData }));
    } catch (error) {
      handleRatingError(error, params);
    }
  }

  *showTolvikReviewHopUp(prompt: ReviewPrompt): Operation {
    const { reviewData, source, pageSource, restaurantId } = prompt;
    // A link may ask for a rating that the queue of unrated orders has just opened.
    if (isReviewHopUpOnTop(reviewData.order_id)) return;
    if (!hasScoreToAsk(reviewData)) {
      // Nobody has pressed anything when the queue asks, so it just moves on; a customer's press
      // gets a message.
      if (prompt.needCheckList) yield checkUnReviewList();
      else Navigation.message(PromptConfig.UNKNOWN_ERROR);
      return;
    }
    const params = { orderId: reviewData.order_id, restaurantId, source, pageSource };
    OrderRateEvent.logPromptShown(params, reviewData);
    showReviewHopUp(params, reviewData);
    try {
      // The hop-up is open already, so a failure to mark it as shown is only logged.
      yield* call(() => TolvikOrderWebService.updateRatingShowed(params.orderId));
    } catch (error) {
      this.logger.warn(errorRecord(error));
    }
  }

  *onReviewHopUpClosed({ params, reviewData }: Review, hasScore: boolean): Operation {
    // Closing after a score is no dismissal.
    if (!hasScore) OrderRateEvent.logPromptDismissed(params, reviewData);
    yield delay(300);
    yield checkUnReviewList();
  }

  @Mutex()
  *saveOrderReviewRating({ params, reviewData }: Review, value: string): Operation {
    const { question_template_id, rating_question, brand_category } = reviewData;
    const request = { question_template_id, question_key: rating_question.question_key, value };
    // Once this visit is over, the operation neither shows an error nor goes on to the questions,
    // though a saved score still refreshes the orders to rate.
    const hopUp = topRouteVisit();
    try {
      yield* withLoadingMask(
        call(() => TolvikOrderRatingWebService.saveOrderRating(params.orderId, request)),
      );
    } catch (error) {
      // The first try may have saved it, and its response was lost.
      if (!hasErrorCode(error, [ErrorCode.ORDER_RATING_EXISTED])) {
        return hopUp.isOver ? undefined : handleRatingError(error, params);
      }
    }
    yield put(actionsOf('general').getRateOrders({}));
    const finishRatingParams = {
      tolvikRestaurantBrandCategory: GlobalUtil.formatBandCategory(brand_category),
    };
    if (!hopUp.isOver) yield* this.getReviewDetailData({ params, finishRatingParams });
  }

  *getReviewDetailData(request: {
    params: OrderRateParams;
    finishRatingParams: FinishRatingParams;
  }): Operation {
    const { params, finishRatingParams } = request;
    const { orderId } = params;
    const opener = topRouteVisit();
    markHomePageSource(params);
    try {
      const questions = yield* withLoadingMask(
        requestDuring(opener, () => TolvikOrderRatingWebService.listOrderRatingQuestionV5(orderId)),
      );
      if (!questions) return;
      const templateId = questions.question_template_id;
      // Starting from initialState also clears the page index and the finished mark of an earlier
      // rating.
      this.setState({ ...initialState, orderId, templateId, pages: pagesOf(questions), finishRatingParams });
    } catch (error) {
      return handleRatingError(error, params);
    }
    yield delay(300);
    // Checked again, as the customer may have left during the delay.
    if (!opener.isOver) this.openQuestions(params);
  }

  *setAnswer(pageIndex: number, questionKey: string, value: string): Operation {
    this.setState(({ pages }) => {
      // An index beyond the pages changes nothing.
      const page = pages[pageIndex];
      if (page) page.answers[questionKey] = value;
    });
  }

  /** Saves the page that is shown and goes on. After a failure the page stays, with its answers. */
  @Mutex()
  *updateRate({ isNotReceived = false } = {}): Operation {
    // The index is kept from before the save. When the back key changes it meanwhile, the visit
    // below counts as over, and the late response can't skip a question.
    const { pages, pageIndex } = this.state;
    const page = this.visits.current;
    // Going back may also lead to the question before.
    const visit = visitUntil(() => page.isOver || pageIndex !== this.state.pageIndex);
    try {
      yield* this.savePage(isNotReceived);
    } catch (error) {
      if (visit.isOver) return;
      return handleErrorByCode(error, { [ErrorCode.OUT_OF_RATING_TIME_FRAME]: showExpiredSheet });
    }
    if (visit.isOver) return;
    // With 4 pages, index 2 leads to 3, and index 3 finishes.
    if (pageIndex + 1 < pages.length) {
      this.setState({ pageIndex: pageIndex + 1 });
    } else {
      // Comes before the sheet: when that closes, onFocus must already find the mark.
      this.setState({ isFinished: true });
      showThanksSheet();
    }
  }

  /** Leaves the pages from the first one. */
  *goToPreviousQuestion(): Operation {
    const { pageIndex } = this.state;
    // On the first page it leaves the route, but only while OrderRate is on top, so that nothing
    // lying above it is closed instead.
    if (pageIndex > 0) {
      this.setState({ pageIndex: pageIndex - 1 });
    } else if (Navigation.currentRoute?.name === 'OrderRate') {
      Navigation.goBack();
    }
  }

  /**
   * An item's answers go in one request, with null for an item that wasn't received. Answers about
   * the order go one by one; the first failure stops the rest, and the next press sends the page
   * from its start.
   */
  @WithLoadingMask()
  private *savePage(isNotReceived: boolean): Operation {
    const { orderId, templateId: question_template_id, pages, pageIndex } = this.state;
    const page = pages[pageIndex];
    if (!orderId || !page) return;
    const result = resultOf(page);
    if (page.item) {
      const { order_item_id } = page.item;
      const request = {
        question_template_id,
        order_item_id,
        item_rating_result: isNotReceived ? null : result,
      };
      yield* call(() => TolvikOrderRatingWebService.saveOrderItemRating(orderId, request));
    } else {
      for (const answer of result) {
        yield* call(() =>
          TolvikOrderRatingWebService.saveOrderRating(orderId, { question_template_id, ...answer }),
        );
      }
    }
  }

  /** The pages take the hop-up's place in one step, so that the queue can't open the next hop-up in between. */
  private openQuestions(params: OrderRateParams): void {
    // Read before navigating, which changes the top route.
    const isFromHopUp = isReviewHopUpOnTop(params.orderId);
    // Without questions the score was all there was to ask, so the hop-up makes way for the thanks
    // sheet.
    if (this.state.pages.length === 0) {
      if (isFromHopUp) Navigation.goBack();
      showThanksSheet();
    } else if (isFromHopUp) {
      Navigation.replace('OrderRate', params);
    } else {
      // Taken when getReviewDetailData was called without a hop-up, so there is none to replace.
      Navigation.switch('OrderRate', params);
    }
  }
}

export const orderRateModule = register(new OrderReviewModule('orderRate', initialState));
