/*
 * Gathers the parts of the support module that other modules import, and creates its actions.
 */
import { actionsOf } from '@/framework';

export { editActiveOrderAttributes, SupportEvent } from './SupportEvent';
export { textWithUs } from './common/escalation';
export { changeEscalation } from './orderChange/change';
export { editOrderOptionsOf } from './orderChange/editOrderOptions';
export { SelfServiceUtil } from './SelfServiceUtil';
export {
  SelfServiceActiveScreenName$Event,
  SelfServicesPages,
  SupportContactedPageSource,
} from './constants';

/**
 * The module's own screens import this too, and read it inside handlers and effects, once loading
 * is done.
 */
export const supportActions = actionsOf('support');
