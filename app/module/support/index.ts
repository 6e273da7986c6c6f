import { actionsOf } from '@/framework';

export { SelfServiceUtil } from './SelfServiceUtil';
export { SupportContactedChannel, SupportContactedClickSource, SupportContactedPageSource } from './type';

export const supportActions = actionsOf('support');
