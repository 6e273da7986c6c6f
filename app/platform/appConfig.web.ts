import type { AppConfig } from './appConfig';
import settings from './developmentSettings.json';

type Addresses = Pick<AppConfig, 'apiURL' | 'logServerURL'> & Partial<Pick<AppConfig, 'branchURL'>>;

/** The development server also serves the backend. Request signing reads the host up to its port, so the port is always written. */
function addressesOfPage({ protocol, hostname, port }: Location): Partial<AppConfig> {
  const origin = `${protocol}//${hostname}:${port || (protocol === 'https:' ? 443 : 80)}`;
  const site = `${origin}/api/site`;
  return {
    apiURL: `${origin}/api`,
    logServerURL: `${origin}/event/tolvik`,
    branchURL: origin,
    tolvikWebURL: `${site}/order/`,
    feesArticleURL: `${site}/fees`,
    organisationProgrammeURL: `${site}/tolvik-spot`,
  };
}

export const appConfig: AppConfig = {
  ...settings,
  ...(globalThis.location?.hostname ? addressesOfPage(location) : {}),
};

/** Lets tests point the app at their own backend. */
export function changeAddresses(addresses: Addresses): void {
  Object.assign(appConfig, addresses);
}
