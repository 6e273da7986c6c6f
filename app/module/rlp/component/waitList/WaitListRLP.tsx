/** In the place of the delivery list for who waits until their area is served. */
export const WaitListRLP = () => null;
