import type { ShowSystemActionSheet } from './systemActionSheet';

/** A browser has none, whichever phone it plays. */
export const showSystemActionSheet: ShowSystemActionSheet | undefined = undefined;
