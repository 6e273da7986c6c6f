import { deepEqual, ok } from 'node:assert/strict';
import { readFileSync } from 'node:fs';
import { journey, type Phone } from '@test/journey';

// A text, since the compiler adds calls of its own to functions, which the page doesn't know.
const EVALUATED = `[...__r.getModules().values()].filter((it) => it.isInitialized).map((it) => it.verboseName)`;

const evaluatedFiles = ({ page }: Phone) => page.evaluate<string[]>(EVALUATED);

/** The features' files that a table of the shell loads late, as `app/module/cart/CartModule`. */
const filesNamedIn = (table: string): string[] =>
  [...readFileSync(`app/shell/${table}`, 'utf8').matchAll(/import\('@\/(.+?)'\)/g)].map(
    ([, file]) => `app/${file}`,
  );

const among = (files: string[], named: string[]) =>
  files.filter((file) => named.includes(file.replace(/\.tsx?$/, '')));

/** Fails with the files that none of the patterns allows. */
function allowOnly(files: string[], ...patterns: RegExp[]): void {
  ok(files.length > 0, 'No evaluated file was found');
  deepEqual(
    files.filter((file) => !patterns.some((pattern) => pattern.test(file))),
    [],
  );
}

journey('a new customer waits for no page, image or table of another feature', async (phone) => {
  const files = await evaluatedFiles(phone);
  allowOnly(
    files.filter((file) => file.startsWith('app/module/')),
    /\/welcome\//,
    // Start-up acts on these modules, and the root holds the cart bar.
    /\/account\/(user|settings|profile)\/\w+\.ts$/,
    /\/cart\/(index|CartModule|component\/GlobalCartBar)\./,
    /\/meal\/(index|constants)\./,
  );
  allowOnly(
    files.filter((file) => /^app\/resources\/.*(\.png$|animations\/)/.test(file)),
    /preloaded-image/,
  );
});

journey(
  'a returning customer waits for no other page, and only for the modules that Home and the tabs use',
  async (phone) => {
    await phone.sees('Have a food allergy?');
    const files = await evaluatedFiles(phone);
    deepEqual(among(files, filesNamedIn('routes.ts')), []);
    allowOnly(among(files, filesNamedIn('tabs/NavigationTabs.tsx')), /\/HomeScreen/);
    allowOnly(
      among(files, filesNamedIn('modules.ts')),
      /\/(home|account|restaurantList|credit|mealKit\/menu|order\/liveActivity)\//,
      /\/CartModule/,
    );
  },
  '/?account=maya',
);
