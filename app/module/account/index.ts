/*
 * Gathers what the account module offers to others, and creates the action sets of the `user`,
 * `profile` and `settings` modules.
 */
import { actionsOf } from '@/framework';

export { AccountEvent } from './AccountEvent';
export { AccountUtil } from './AccountUtil';
export { useHasMealKits } from './hooks';
export { DietaryRestrictionsSource } from './profile/type';
export { openMembership } from './user/navigation';

export const userActions = actionsOf('user');
export const profileActions = actionsOf('profile');
export const settingsActions = actionsOf('settings');
