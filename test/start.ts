/*
 * Declares one short journey from `/` to the welcome text.
 */
import { journey } from './journey.ts';

journey('a new customer meets the welcome page', async ({ sees }) => {
  await sees('Welcome');
});
