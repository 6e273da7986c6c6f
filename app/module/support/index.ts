import { actionsOf } from '@/framework';

export { editActiveOrderAttributes, SupportEvent } from './SupportEvent';
export { editOrderOptionsOf } from './orderChange/editOrderOptions';
export { SelfServiceUtil } from './SelfServiceUtil';
export {
  SelfServiceActiveScreenName$Event,
  SelfServicesPages,
  SupportContactedChannel,
  SupportContactedClickSource,
  SupportContactedPageSource,
} from './constants';

export const supportActions = actionsOf('support');
