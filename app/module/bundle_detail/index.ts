/*
 * Exposes the actions of `bundleDetail`, which callers hand to `dispatch`.
 */
import { actionsOf } from '@/framework';

export const bundleDetailActions = actionsOf('bundleDetail');
