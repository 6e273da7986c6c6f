/*
 * Asks subscribers about a delivered order and stores what they answer. Surveys and ratings both
 * pass through `deliveredOrder`, so neither works before the box has arrived. Answers are written
 * onto the order itself and the lines of its box, and the dish surveys read them back from there
 * to fill in their questions. Saving also requires the template id that the surveys hand out.
 */
import type {
  YKDeliverySurveyRecord,
  YKItemRatingQuestionRecord,
  YKItemSurveyRecord,
  YKOneItemSurveyRecord,
  YKOrderItemRatingRecord,
  YKSaveItemRatingRequest,
  YKSaveOrderRatingRequest,
} from '@/module/mealKit/order/type';
import { ErrorCode } from '@/service/ErrorCode';
import { BackendError } from '../../BackendError';
import type { BackendRequest } from '../../routing';
import { progressOf } from './boxes';
import type { Line } from './lines';
import { scheduleTypeOf } from './orderRecords';
import { type MealKitOrder, requireOrder } from './orders';
import { codesOf, imageOf, smallLogoUrlOf } from './productRecords';
import { BRAND_ID } from './products';

const TEMPLATE_ID = 'meal-kit-survey';

/**
 * The keys tie a question to its stored answer, and the length of this list decides in `rateDish`
 * when a rating is complete.
 */
const DISH_QUESTIONS: Omit<YKItemRatingQuestionRecord, 'question_value'>[] = [
  { question_key: 'ORDER_ITEM_STAR_RATING', question_ui_type: 'STAR_RATING', rating_max_value: 5 },
  {
    question_key: 'ORDER_ITEM_POSITIVE_OR_NEGATIVE_RATING',
    question_ui_type: 'POSITIVE_OR_NEGATIVE',
    title: 'Would you order it again?',
  },
  {
    question_key: 'ORDER_ITEM_EXPERIENCE_FEEDBACK',
    question_ui_type: 'TEXT',
    text_place_holder: 'What did you like?',
    negative_text_place_holder: 'What could be better?',
    text_max_length: 250,
  },
];

function deliveredOrder(request: BackendRequest): { order: MealKitOrder; deliveredAt: Date } {
  const order = requireOrder(request);
  // The delivery time doubles as the test for delivery: it is empty until the box has arrived.
  const deliveredAt = progressOf(order.box, request.backend.clock.now()).actual_delivery_time;
  if (!deliveredAt) throw new BackendError('VALIDATION_ERROR', 'The order has not been delivered');
  return { order, deliveredAt };
}

function answeredOrder(request: BackendRequest<{ question_template_id: string }>): MealKitOrder {
  if (request.body.question_template_id !== TEMPLATE_ID)
    throw new BackendError('VALIDATION_ERROR', 'Unknown questions');
  return deliveredOrder(request).order;
}

/** The order page names a dish by its line, and a subscriber's week by its item. */
function requireDish({ box }: MealKitOrder, itemId: string | undefined): Line {
  // The first match wins, so an item that is on two lines can only be told apart by line id.
  // Without an id nothing matches and the caller gets a 404.
  const line = box.lines.find(({ id, variant }) => id === itemId || variant.id === itemId);
  if (!line) throw new BackendError('NOT_FOUND', 'There is no such dish', 404);
  return line;
}

const surveyOf = (order: MealKitOrder) =>
  ({
    order_id: order.id,
    order_number: order.number,
    question_template_id: TEMPLATE_ID,
    brand_id: BRAND_ID,
    cycle_id: order.box.cycle.id,
    schedule_type: scheduleTypeOf(order),
  }) as const;

function dishOf(
  { address }: BackendRequest,
  { id, product, variant, rating }: Line,
): YKOrderItemRatingRecord {
  // A rating may hold stars without any answers, so the stars are filled in first as text, and a
  // stored answer to the same question replaces them. Questions without an answer get null.
  const answers = { ORDER_ITEM_STAR_RATING: rating?.stars?.toString(), ...rating?.answers };
  return {
    item_id: id,
    product_id: product.id,
    product_name: product.name,
    menu_item_id: codesOf(variant).menu_item_id,
    thumbnail_image_url: imageOf(address, variant).image_url,
    order_item_rating_questions: DISH_QUESTIONS.map((question) => ({
      ...question,
      question_value: answers[question.question_key] ?? null,
    })),
  };
}

export function deliverySurveyOf(request: BackendRequest): YKDeliverySurveyRecord {
  const { order, deliveredAt } = deliveredOrder(request);
  // A delivery is asked about once, whereas the dish surveys can be opened again and show the
  // earlier answers.
  if (order.deliveryRating) throw new BackendError(ErrorCode.ORDER_RATING_EXISTED);
  return {
    ...surveyOf(order),
    order_rating_questions: [{ title: 'How was your delivery?' }],
    actual_delivery_time: deliveredAt,
    small_logo_image_url: smallLogoUrlOf(request.address),
  };
}

export function dishSurveyOf(request: BackendRequest): YKOneItemSurveyRecord {
  const { order } = deliveredOrder(request);
  return {
    ...surveyOf(order),
    order_item_rating: dishOf(request, requireDish(order, request.query.item_id)),
  };
}

export function dishesSurveyOf(request: BackendRequest): YKItemSurveyRecord {
  const { order } = deliveredOrder(request);
  return { ...surveyOf(order), order_item_ratings: order.box.lines.map((line) => dishOf(request, line)) };
}

export function rateDelivery(request: BackendRequest<YKSaveOrderRatingRequest>): void {
  answeredOrder(request).deliveryRating = request.body.value;
}

/** A skipped dish has no stars, and Home doesn't ask about it again. */
export function rateDish(request: BackendRequest<YKSaveItemRatingRequest>): void {
  const { item_id, item_rating_results } = request.body;
  // Empty values are dropped, so they don't count as answered; a request without results gives an
  // empty list.
  const given = (item_rating_results ?? []).flatMap(({ question_key, value }) =>
    value ? [[question_key, value] as const] : [],
  );
  const answers = Object.fromEntries(given);
  // The dish's earlier rating is replaced as a whole. Stars of '4' and a comment, without the
  // question about ordering again, give 4 stars and an incomplete rating, because only 2 of 3
  // questions are answered. Without a star answer `Number` gives NaN, which becomes null.
  requireDish(answeredOrder(request), item_id).rating = {
    stars: Number(answers.ORDER_ITEM_STAR_RATING) || null,
    isComplete: given.length === DISH_QUESTIONS.length,
    answers,
  };
}
