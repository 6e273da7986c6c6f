/*
 * Decides when an order can be rated, which questions are still open, and how answers are stored.
 * Answers about the whole order are a list on its rating, while rated dishes are entries of a map
 * keyed by line id. The time checks rest on the order's progress, so a cancelled order doesn't
 * qualify. Saving an answer doesn't check the time; checkCanBeRated does that separately.
 */
import type {
  OrderRatingQuestionsRecord,
  RatingAnswer,
  RatingQuestionRecord,
} from '@/module/order/rate/type';
import { ErrorCode } from '@/service/ErrorCode';
import { RatingQuestionKey } from '@/shared/vocabulary/order';
import { BackendError } from '../../BackendError';
import { recipeUrl } from '../../images/imageUrl';
import type { Order } from './order';
import { endOf, isComplete } from './progress';

export const TEMPLATE_ID = 'order-survey-1';

const RATING_TIME = 72 * 60 * 60 * 1000;

const scoreQuestion = (
  question_key: RatingQuestionKey,
  title: string,
  ...scale_labels: [lowest: string, highest: string]
): RatingQuestionRecord => ({
  question_key,
  question_type: 'SINGLE',
  question_ui_type: 'RATING',
  title,
  options: ['1', '2', '3', '4', '5'],
  scale_labels,
});

export const overallQuestion = scoreQuestion('ORDER_RATING', 'How was your order?', 'Poor', 'Loved it');

const orderQuestions: RatingQuestionRecord[] = [
  scoreQuestion(
    'ORDER_COR_RATING',
    'How likely are you to order from us again?',
    'Not likely',
    'Very likely',
  ),
  {
    question_key: 'ORDER_EXPERIENCE_FEEDBACK',
    question_type: 'SINGLE',
    question_ui_type: 'TEXT',
    title: 'Is there anything we could do better?',
    options: [],
  },
];

const itemQuestions: RatingQuestionRecord[] = [
  scoreQuestion('ORDER_ITEM_OVERALL_RATING', 'How did you like it?', 'Not for me', 'Loved it'),
  {
    question_key: 'ORDER_ITEM_LIKE_DISLIKE_RESPONSE',
    question_type: 'MULTIPLE',
    question_ui_type: 'RATING',
    title: 'What stood out?',
    options: ['Flavor', 'Freshness', 'Temperature', 'Portion size', 'Packaging'],
  },
];

/**
 * Answers hold their value as text, so "4" becomes 4. Null means that the overall question has no
 * answer yet, which is what needsRating looks for.
 */
export function overallRatingOf({ rating }: Order): number | null {
  const overall = rating.answers.find(({ question_key }) => question_key === RatingQuestionKey.ORDER_RATING);
  return overall ? Number(overall.value) : null;
}

/**
 * The window opens when the order completes and closes 72 hours later, that moment excluded. A
 * delivery without a slot or a hold, placed at 12:00, completes at 12:04 and can be rated until
 * just before 12:04 three days later.
 */
export const canBeRated = (order: Order, now: Date): boolean =>
  isComplete(order, now) && now.getTime() - endOf(order).getTime() < RATING_TIME;

export const needsRating = (order: Order, now: Date): boolean =>
  canBeRated(order, now) && overallRatingOf(order) === null;

/**
 * Looks at the dishes alone; the overall score and the other order questions don't count here.
 */
export const isFullyRated = ({ lines, rating }: Order): boolean =>
  lines.every(({ id }) => rating.items.has(id));

export function checkCanBeRated(order: Order, now: Date): void {
  if (!canBeRated(order, now)) throw new BackendError(ErrorCode.OUT_OF_RATING_TIME_FRAME);
}

/**
 * Drops an earlier answer to the same question before adding the new one, so a question has at
 * most one answer and a customer can change a score.
 */
export function saveAnswer({ rating }: Order, answer: RatingAnswer): void {
  rating.answers = [...rating.answers.filter((one) => one.question_key !== answer.question_key), answer];
}

/** The questions that follow the overall score, without those that are answered. */
export const openQuestionsOf = ({ lines, rating }: Order, address: string): OrderRatingQuestionsRecord => ({
  question_template_id: TEMPLATE_ID,
  order_rating_questions: orderQuestions.filter(
    (question) => !rating.answers.some(({ question_key }) => question_key === question.question_key),
  ),
  order_item_ratings: lines
    .filter(({ id }) => !rating.items.has(id))
    .map(({ id, name, recipe }) => ({
      order_item_id: id,
      item_name: name,
      thumbnail_image_url: recipeUrl(address, recipe),
      rating_questions: itemQuestions,
    })),
});
