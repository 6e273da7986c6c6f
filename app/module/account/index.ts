import { actionsOf } from '@/framework';

export { AccountEvent } from './AccountEvent';

export const userActions = actionsOf('user');
