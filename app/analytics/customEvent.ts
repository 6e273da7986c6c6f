import { EventCollectService } from './EventCollectService';
import { harmless } from './harmless';

/** A `harmless` event with the attributes that `build` returns; none is sent when it returns null. */
export const customEvent = <Args extends readonly unknown[]>(
  name: string,
  build: (...args: Args) => object | null,
) =>
  harmless(name, (...args: Args) => {
    const attributes = build(...args);
    if (attributes) EventCollectService.logCustomAction(name, { ...attributes });
  });

/** An event without attributes. */
export const plainEvent = (name: string) => customEvent(name, () => ({}));
