/*
 * Gives other modules the wait list's events and action creators.
 */
import { actionsOf } from '@/framework';

export { WaitListEvent } from './WaitListEvent';

export const waitListActions = actionsOf('waitList');
export const WaitListRegisterActions = actionsOf('waitListRegister');
