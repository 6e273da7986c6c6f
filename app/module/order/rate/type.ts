import type {
  QuestionUITypeView,
  RatingQuestionKey,
  RatingQuestionView$QuestionType,
} from '@/shared/vocabulary';
import type { OrderRestaurantRecord } from '../status/type';

/** An order that still asks for a rating. */
export interface ReviewDataRecord {
  order_id: string;
  order_date: Date;
  restaurants: OrderRestaurantRecord[];
}

export interface RatingQuestionRecord {
  question_key: RatingQuestionKey;
  question_type: RatingQuestionView$QuestionType;
  question_ui_type: QuestionUITypeView;
  title: string;
  /** The answers to choose from. */
  options: string[];
}

export interface OrderItemRatingRecord {
  order_item_id: string;
  item_name: string;
  thumbnail_image_url: string | null;
  rating_questions: RatingQuestionRecord[];
}

export interface OrderRatingQuestionsRecord {
  question_template_id: string;
  order_rating_questions: RatingQuestionRecord[];
  order_item_ratings: OrderItemRatingRecord[];
}

export interface RatingAnswer {
  question_key: RatingQuestionKey;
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
