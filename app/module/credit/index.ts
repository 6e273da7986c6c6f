import { actionsOf } from '@/framework';

export { CreditPageSource } from './type';

export const creditAction = actionsOf('credit');
