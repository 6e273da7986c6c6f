import type {
  QuestionUITypeView,
  RatingQuestionKey,
  RatingQuestionView$QuestionType,
  TolvikDiningOptionView,
  TolvikRestaurantBrandCategoryView,
} from '@/shared/vocabulary';
import type { OrderRestaurantRecord } from '../common/type';

/** What led the customer to a rating. */
export const OrderReviewSource = {
  In_App: 'In App',
  Email: 'Email',
  Push_Notification: 'Push Notification',
  RLP_Banner: 'RLP Banner',
  Order_Receipt: 'Order Receipt',
  Order_History: 'Order History',
} as const;
export type OrderReviewSource = (typeof OrderReviewSource)[keyof typeof OrderReviewSource];

export const OrderReview$PageSource = {
  DEEP_LINK: 'Deeplink',
  HOME_PAGE: 'Home Page',
  ORDER_RECEIPT_PAGE: 'Order Receipt Page',
  ORDER_HISTORY_PAGE: 'Order History Page',
} as const;
export type OrderReview$PageSource = (typeof OrderReview$PageSource)[keyof typeof OrderReview$PageSource];

export type OrderRateParams = {
  orderId: string;
  restaurantId?: string;
  source: OrderReviewSource;
  pageSource?: OrderReview$PageSource;
  fromDeepLink?: boolean;
};

export interface FinishRatingParams {
  /** The order's brand category as analytics events name it. */
  tolvikRestaurantBrandCategory: string;
}

/** An order that still asks for a rating. */
export interface ReviewDataRecord {
  order_id: string;
  order_number: string;
  order_date?: Date | null;
  brand_category: TolvikRestaurantBrandCategoryView;
  dining_option: TolvikDiningOptionView;
  restaurants?: OrderRestaurantRecord[] | null;
  question_template_id: string;
  /** Asks for the overall score. */
  rating_question?: RatingQuestionRecord | null;
}

/** One whose score can be asked for. */
export type ReviewToAsk = ReviewDataRecord & { rating_question: RatingQuestionRecord };

export interface RatingQuestionRecord {
  question_key: RatingQuestionKey;
  question_type: RatingQuestionView$QuestionType;
  question_ui_type: QuestionUITypeView;
  title: string;
  /** The answers to choose from. */
  options?: string[] | null;
  /** What the lowest and the highest score mean. */
  scale_labels?: [lowest: string, highest: string] | null;
}

export interface OrderItemRatingRecord {
  order_item_id: string;
  item_name: string;
  thumbnail_image_url: string | null;
  rating_questions?: RatingQuestionRecord[] | null;
}

export interface OrderRatingQuestionsRecord {
  question_template_id: string;
  order_rating_questions?: RatingQuestionRecord[] | null;
  order_item_ratings?: OrderItemRatingRecord[] | null;
}

export interface RatingAnswer {
  question_key: RatingQuestionKey;
  /** Several choices are joined by commas; null for a skipped question. */
  value: string | null;
}

export interface SaveOrderRatingRequest extends RatingAnswer {
  question_template_id: string;
}

export interface SaveOrderItemRatingRequest {
  question_template_id: string;
  order_item_id: string;
  /** Null when the item wasn't received. */
  item_rating_result: RatingAnswer[] | null;
}
