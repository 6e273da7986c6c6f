import { appConfig } from '../platform/appConfig';

// The web shop stands one level below the company's site.
const site = appConfig.tolvikWebURL.replace(/order\/$/, '');

/** What customers agree to, on the web. */
export const legalPages = {
  terms: `${site}terms-and-conditions`,
  privacy: `${site}privacy-policy`,
};
