import { actionsOf } from '@/framework';

export { editActiveOrderAttributes, SupportEvent } from './SupportEvent';
export { editOrderOptionsOf } from './editOrderOptions';
export { SelfServiceUtil } from './SelfServiceUtil';
export {
  SelfServiceActiveScreenName$Event,
  SelfServicesPages,
  SupportContactedChannel,
  SupportContactedClickSource,
  SupportContactedPageSource,
} from './type';

export const supportActions = actionsOf('support');
