import { setAccessToken } from '@rnmapbox/maps';

/** Call this once, before any map is rendered. */
export const setMapAccessToken = async (token: string): Promise<void> => {
  await setAccessToken(token);
};
