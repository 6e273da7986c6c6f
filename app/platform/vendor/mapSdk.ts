import { setAccessToken } from '@rnmapbox/maps';

/** Once, before any map. */
export const setMapAccessToken = async (token: string): Promise<void> => {
  await setAccessToken(token);
};
