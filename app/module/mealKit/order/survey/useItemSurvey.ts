/*
 * Keeps the state of a dish survey: the loaded data, the active position and the answers by dish
 * id. Moving forward saves the active dish and, unless it is the last, advances without waiting.
 * The last save refreshes the order and leads to the thank-you popup. Navigating back changes the
 * position alone, so answers are kept.
 */
import { useEffect, useState } from 'react';
import { dispatch } from '@/framework';
import { Navigation } from '@/service/Navigation';
import { type RouteVisit, topRouteVisit } from '@/service/navigation/topRouteVisit';
import type { YKOrderRatingQuestionKey } from '@/shared/vocabulary';
import { YKOrderConfirmActions, YKOrderSurveyActions, YKSSRDPActions } from '../../common/actions';
import type { YKItemAnswers, YKOrderItemRatingRecord, YKOrderSurveyItemsParams } from '../type';
import { ThankHopup } from './component/ThankHopup';
import { YKOrderSurveyEvent } from './YKOrderSurveyEvent';
import { YKOrderSurveyUtil } from './YKOrderSurveyUtil';

/** Undefined for a dish without any answer. */
function earlierAnswersOf(dish: YKOrderItemRatingRecord, defaultRating?: string): YKItemAnswers | undefined {
  const answers = dish.order_item_rating_questions.flatMap(({ question_key, question_value }) => {
    // The tapped star wins over the saved one: with defaultRating "4" and a saved "2", the survey
    // starts at "4". Other questions keep their saved value, and empty ones are dropped.
    const value = (question_key === 'ORDER_ITEM_STAR_RATING' && defaultRating) || question_value;
    return value ? [[question_key, value] as const] : [];
  });
  return answers.length > 0 ? Object.fromEntries(answers) : undefined;
}

function finish(
  { data, pageSource, orderItemId }: YKOrderSurveyItemsParams,
  answers: YKItemAnswers | undefined,
  page: RouteVisit,
): void {
  dispatch(YKOrderConfirmActions.onRefresh());
  // The customer left while the last save was running. The popup would appear over an unrelated
  // page, so a refresh flag is set instead.
  if (page.isOver) {
    dispatch(YKSSRDPActions.setForceRefreshFlag());
    return;
  }
  page.close();
  Navigation.modalV2(ThankHopup, {
    type: 'order-items',
    pageSource,
    orderId: data.order_id,
    orderNumber: data.order_number,
    itemQuestionValues: answers,
    itemId: orderItemId,
  });
}

const startSurvey = ({ data, defaultRating }: YKOrderSurveyItemsParams) => ({
  data,
  activeIndex: 0,
  answers: Object.fromEntries(
    data.order_item_ratings.map((dish) => [dish.item_id, earlierAnswersOf(dish, defaultRating)]),
  ),
});

export function useItemSurvey(params: YKOrderSurveyItemsParams) {
  const { data, pageSource } = params;
  const dishes = data.order_item_ratings;
  // Passed as a function so that the answers are built on the first render and not on each one.
  const [survey, setSurvey] = useState(() => startSurvey(params));
  // A survey that lies in the stack is returned to for another dish.
  if (survey.data !== data) setSurvey(startSurvey(params));
  const { activeIndex, answers } = survey;
  const goTo = (index: number) => setSurvey((current) => ({ ...current, activeIndex: index }));
  const activeItem = dishes[activeIndex];
  const activeItemSurvey = activeItem && answers[activeItem.item_id];
  // Also true for an empty list, where the active index 0 is compared with -1.
  const lastItem = activeIndex >= dishes.length - 1;
  const stars = activeItemSurvey?.ORDER_ITEM_STAR_RATING;

  // Reports a view whenever the active dish changes, including on the way back.
  useEffect(() => {
    if (activeItem) YKOrderSurveyEvent.itemReview({ data, pageSource, itemData: activeItem });
  }, [data, pageSource, activeItem]);

  function goNext(): void {
    if (!activeItem) return;
    // A skipped dish sends no submit event. Where answers exist, the button has required stars, so
    // "4" is reported as "4.0".
    if (activeItemSurvey) {
      YKOrderSurveyEvent.itemReview({
        data,
        pageSource,
        itemData: activeItem,
        isSubmit: true,
        rating: `${stars}.0`,
      });
    }
    // Taken before the save starts; asked for in the callback, it could be a page opened in the
    // meantime.
    const page = topRouteVisit();
    dispatch(
      YKOrderSurveyActions.saveYKOrderItemSurvey({
        lastItem,
        orderId: data.order_id,
        request: {
          question_template_id: data.question_template_id,
          item_id: activeItem.item_id,
          item_rating_results: YKOrderSurveyUtil.getRatingResult(activeItem, activeItemSurvey),
        },
        successCallback: lastItem ? () => finish(params, activeItemSurvey, page) : undefined,
      }),
    );
    if (!lastItem) goTo(activeIndex + 1);
  }

  // Builds on the current state rather than the rendered one, so that two quick changes to a dish
  // both survive.
  function onChange(key: YKOrderRatingQuestionKey, value: string): void {
    const id = activeItem?.item_id;
    if (!id) return;
    setSurvey((current) => ({
      ...current,
      answers: { ...current.answers, [id]: { ...current.answers[id], [key]: value } },
    }));
  }

  // A dish without answers can be skipped, unless it is the last. Once it has any answer, stars
  // are required: a thumb alone gives a disabled "Next", and a thumb with "4" enables it.
  return {
    activeIndex,
    activeItem,
    activeItemSurvey,
    rightText: lastItem ? 'Submit' : activeItemSurvey ? 'Next' : 'Skip',
    rightTextDisabled: !stars && (lastItem || !!activeItemSurvey),
    goBack: () => goTo(Math.max(0, activeIndex - 1)),
    goNext,
    onChange,
  };
}
