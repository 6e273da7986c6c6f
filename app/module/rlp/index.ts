import { actionsOf } from '../../framework/modules';

export { RLPUtil } from './RLPUtil';
export { DiningOptionPageSource, ToggleType } from './type';

export const rlpActions = actionsOf('rlp');
