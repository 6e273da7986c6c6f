import { appConfig } from '@/platform/appConfig';

/** The company's own site; the web shop stands one level below it. */
export const companySite = appConfig.tolvikWebURL.replace(/order\/$/, '');
