import { EventCollectService } from './EventCollectService';
import { harmless } from './harmless';

/** An event without attributes. */
export const plainEvent = (name: string) => harmless(name, () => EventCollectService.logCustomAction(name));
