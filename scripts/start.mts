import { APP_ENTRY, bundleOf, startServer } from './server/server.ts';

const { address } = await startServer(Number(process.env.PORT ?? 8080), { host: process.env.TOLVIK_HOST });

console.log(`
Tolvik runs at ${address}
  ${address}/?os=android   as an Android phone
  ${address}/kit           every part of the design on one page

Building the app's script. The first time, this takes up to a minute.`);

const script = await fetch(address + bundleOf(APP_ENTRY));
await script.arrayBuffer();
console.log(
  script.ok ? 'Ready.' : 'The script could not be built. Mend the error above and reload the page.',
);
