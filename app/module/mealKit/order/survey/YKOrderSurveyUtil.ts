import type {
  YKItemAnswers,
  YKItemSurveyRecord,
  YKOneItemSurveyRecord,
  YKOrderItemRatingRecord,
  YKSaveItemRatingRequest,
} from '../type';

/** Despite its name, true for a poor rating: three stars or fewer. */
function isUserLikeThisDish(answers: YKItemAnswers | undefined): boolean {
  const stars = answers?.ORDER_ITEM_STAR_RATING;
  return !!stars && Number(stars) <= 3;
}

/** Null for a dish that was skipped. */
const getRatingResult = (
  dish: YKOrderItemRatingRecord,
  answers: YKItemAnswers | undefined,
): YKSaveItemRatingRequest['item_rating_results'] =>
  answers
    ? dish.order_item_rating_questions.map(({ question_key }) => ({
        question_key,
        value: answers[question_key] || null,
      }))
    : null;

const transformItemRatingData = ({
  order_item_rating: dish,
  ...survey
}: YKOneItemSurveyRecord): YKItemSurveyRecord => ({
  ...survey,
  order_item_ratings: dish ? [dish] : [],
});

export const YKOrderSurveyUtil = { isUserLikeThisDish, getRatingResult, transformItemRatingData };
