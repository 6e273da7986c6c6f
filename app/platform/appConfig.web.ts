import type { AppConfig } from './appConfig';
import settings from './developmentSettings.json';

type Addresses = Pick<AppConfig, 'apiURL' | 'logServerURL'>;

/** The development server answers for the backend too. A signed host ends at its port, so the port is never left out. */
function addressesOfPage({ protocol, hostname, port }: Location): Addresses {
  const origin = `${protocol}//${hostname}:${port || (protocol === 'https:' ? 443 : 80)}`;
  return { apiURL: `${origin}/api`, logServerURL: `${origin}/event/tolvik` };
}

export const appConfig: AppConfig = {
  ...settings,
  ...(globalThis.location?.hostname ? addressesOfPage(location) : {}),
};

/** Tests lead the app to their own backend with this. */
export function changeAddresses(addresses: Addresses): void {
  Object.assign(appConfig, addresses);
}
