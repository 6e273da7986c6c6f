import { QuestionUITypeView, RatingQuestionView$QuestionType } from '@/shared/vocabulary';
import type {
  OrderItemRatingRecord,
  OrderRatingQuestionsRecord,
  RatingQuestionRecord,
  ReviewDataRecord,
  ReviewToAsk,
} from './type';

/** One question about the order, or all questions about one of its items. */
export interface QuestionPage {
  questions: RatingQuestionRecord[];
  item?: OrderItemRatingRecord;
  /** By question key. */
  answers: Readonly<Record<string, string | undefined>>;
}

export const isText = ({ question_ui_type }: RatingQuestionRecord): boolean =>
  question_ui_type === QuestionUITypeView.TEXT;

/** A score without options couldn't be given, and its page couldn't be passed. */
const canBeAnswered = (question: RatingQuestionRecord): boolean =>
  isText(question) || !!question.options?.length;

export const hasScoreToAsk = (review: ReviewDataRecord): review is ReviewToAsk =>
  !!review.rating_question?.options?.length;

export function pagesOf({
  order_rating_questions,
  order_item_ratings,
}: OrderRatingQuestionsRecord): QuestionPage[] {
  const pages = [
    ...(order_rating_questions ?? []).map((question) => ({ questions: [question] })),
    ...(order_item_ratings ?? []).map((item) => ({ item, questions: item.rating_questions ?? [] })),
  ];
  return pages
    .map((page) => ({ ...page, questions: page.questions.filter(canBeAnswered), answers: {} }))
    .filter(({ questions }) => questions.length > 0);
}

export const isMultiple = ({ question_type }: RatingQuestionRecord): boolean =>
  question_type === RatingQuestionView$QuestionType.MULTIPLE;

/** Scores must be given; texts and multiple choices may be skipped. */
export const isAnswered = ({ questions, answers }: QuestionPage): boolean =>
  questions.every((question) => isText(question) || isMultiple(question) || !!answers[question.question_key]);

export const resultOf = ({ questions, answers }: QuestionPage) =>
  questions.map(({ question_key }) => ({ question_key, value: answers[question_key]?.trim() || null }));
