/*
 * Gathers the names that other features import from the restaurant list module, together with its
 * actions.
 */
import { actionsOf } from '../../framework/modules';

export { type BrandMix, getBrandMix } from './brandMix';
export { introduceToggle } from './introduceToggle';
export { isListShown } from './isListShown';
export { readListCache, writeListCache } from './listCache';
export { createListToggle } from './listToggle';
export { RLPEvent } from './RLPEvent';
export { RLPUtil } from './RLPUtil';
export { SCHEDULE_BANNER_HOPUP_TOTAL_COUNT, showsScheduleBanner } from './scheduleBanner';
export { tellOfFilterReset } from './tellOfFilterReset';
export { LocalInfoModal, RLPUpsell, SignatureInfoModal } from './sheets';
export { DiningOptionPageSource, RLPUpsellSource, ToggleType } from './type';

/**
 * Found by the module's name, so this line needs no import of the module class.
 */
export const rlpActions = actionsOf('rlp');
