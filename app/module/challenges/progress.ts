import { GetOpenChallengeResponse$TaskType } from '@/shared/vocabulary';
import type { ChallengeProgressRecord } from './type';

const ratioOf = (current: number, target: number) => (target > 0 ? Math.min(current / target, 1) : 0);

/** How much of the progress bar is filled, from 0 to 1, and the figures beside it. */
export function challengeProgress({ task_type, amount_task, order_task }: ChallengeProgressRecord): {
  ratio: number;
  text: string;
} {
  if (
    task_type === GetOpenChallengeResponse$TaskType.DOLLAR_SPEND &&
    amount_task?.target_order_amount != null
  ) {
    const current = amount_task.current_order_amount ?? 0;
    const target = amount_task.target_order_amount;
    return { ratio: ratioOf(current, target), text: `$${current.toFixed(2)}/${target}` };
  }
  if (
    task_type === GetOpenChallengeResponse$TaskType.ORDER_COMPLETED &&
    order_task?.target_order_count != null
  ) {
    const current = order_task.current_order_count ?? 0;
    const target = order_task.target_order_count;
    return { ratio: ratioOf(current, target), text: `${current}/${target}` };
  }
  return { ratio: 0, text: '' };
}
