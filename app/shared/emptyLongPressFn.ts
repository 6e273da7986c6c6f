/** Keeps a long press on a tappable row from counting as a press. */
export function emptyLongPressFn(): void {}
