import { startServer } from './server/server.ts';

const { address } = await startServer(Number(process.env.PORT ?? 8080));

console.log(`
Tolvik runs at ${address}
  ${address}/?os=android   as an Android phone
  ${address}/kit           every part of the design on one page
`);
