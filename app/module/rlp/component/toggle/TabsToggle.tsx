/** Chooses between all restaurants, our own and the local ones; the header carries it. */
export const TabsToggle = () => null;
