/** Signals that end with the tabs: all their listeners are removed when the tabs unmount. */
export const emitterKeys = { CLEAR_LOGIN_PASSWORD: 'CLEAR_LOGIN_PASSWORD' } as const;
