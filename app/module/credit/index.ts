import { actionsOf } from '@/framework';

export const creditAction = actionsOf('credit');
