import { EventCollectService } from './EventCollectService';
import { harmless } from './harmless';

/** An event that says no more than that it happened. */
export const plainEvent = (name: string) => harmless(name, () => EventCollectService.logCustomAction(name));
