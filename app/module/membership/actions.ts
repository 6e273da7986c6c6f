/*
 * Binds the membership module's actions for callers to dispatch.
 */
import { actionsOf } from '@/framework';

export const membershipAction = actionsOf('membership');
