// What a new customer is asked after the first order: how they heard of us, and for a password.
import type { AttributionAnswerRequest, AttributionQuestionRecord } from '@/module/order/status/type';
import { BackendError } from '../BackendError';
import type { BackendRequest, Routes } from '../routing';
import { accountOf } from '../session';
import { mealKitOrdersOf } from '../world/mealKit/orders';
import { ordersOf } from '../world/order/orders';

/**
 * The names double as the answers' identifiers: saveAnswer accepts a choice only if it equals one
 * of them, so rewording one here changes what clients must send.
 */
const question: AttributionQuestionRecord = {
  selectors: [
    ...['A friend or relative', 'Social media', 'A search engine', 'Mail or a flyer'].map((name) => ({
      name,
      value_type: 'SELECT',
      prompt: null,
    })),
    { name: 'Other', value_type: 'INPUT', prompt: 'Tell us where' },
  ],
};

/** The ids of the customers who have been asked. */
const createAsked = () => ({ attribution: new Set<string>(), password: new Set<string>() });

/**
 * Derived from the store, so a new topic needs only another set in createAsked.
 */
type Topic = keyof ReturnType<typeof createAsked>;

const wasAsked = (request: BackendRequest, topic: Topic): boolean =>
  request.backend.data(createAsked)[topic].has(accountOf(request).info.user_id);

/**
 * Sets ignore duplicates, so marking a customer twice changes nothing.
 */
function markAsked(request: BackendRequest, topic: Topic): void {
  request.backend.data(createAsked)[topic].add(accountOf(request).info.user_id);
}

/**
 * Meal kit orders count like restaurant orders: one of each makes two, and the customer is past
 * the first order.
 */
const allOrdersOf = (request: BackendRequest) => [...ordersOf(request), ...mealKitOrdersOf(request)];

function saveAnswer(request: BackendRequest<AttributionAnswerRequest>): void {
  const { order_id, options } = request.body;
  // Searches only the customer's own orders, so another customer's order id is reported as not
  // found.
  if (!allOrdersOf(request).some(({ id }) => id === order_id))
    throw new BackendError('NOT_FOUND', 'There is no such order', 404);
  const isOffered = (choice: string) => question.selectors.some(({ name }) => name === choice);
  // The length is tested separately because every() is true for an empty list. One unknown answer
  // rejects the whole request.
  if (options.length === 0 || !options.every(({ choose }) => isOffered(choose)))
    throw new BackendError('VALIDATION_ERROR', 'Choose at least one of the answers');
  // Reached only by a valid answer, so a rejected one leaves the question open.
  markAsked(request, 'attribution');
}

/**
 * The question needs exactly one order, so it is refused with none and again from the second on.
 * The popup route marks the customer without an answer, which keeps a dismissed question from
 * returning.
 */
export const firstOrderRoutes = {
  'GET /order/general/can-answer-first-order-question': (request) => ({
    can_answer_first_place_order_question:
      allOrdersOf(request).length === 1 && !wasAsked(request, 'attribution'),
  }),
  'GET /order/question-after-first-place': () => question,
  'POST /order/question-after-first-place/popup': (request) => markAsked(request, 'attribution'),
  'POST /v2/order/question-after-first-place': saveAnswer,

  'GET /order/user/show-complete-account-hop-up': (request) => ({
    should_show_hop_up: !accountOf(request).info.user_completed && !wasAsked(request, 'password'),
  }),
  'PUT /order/user/show-complete-account-hop-up': (request) => markAsked(request, 'password'),
} satisfies Routes;
