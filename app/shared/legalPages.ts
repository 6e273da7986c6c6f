import { companySite } from './companySite';

/** What customers agree to, on the web. */
export const legalPages = {
  terms: `${companySite}terms-and-conditions`,
  privacy: `${companySite}privacy-policy`,
  thirdPartySoftware: `${companySite}third-party-software`,
};
