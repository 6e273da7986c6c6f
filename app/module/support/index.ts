import { actionsOf } from '../../framework/modules';

export { SelfServiceUtil } from './SelfServiceUtil';
export { SupportContactedChannel, SupportContactedClickSource, SupportContactedPageSource } from './type';

export const supportActions = actionsOf('support');
