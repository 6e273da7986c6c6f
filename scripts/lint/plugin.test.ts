/*
 * Runs the real linter over a small project in a temporary folder and compares the lines it
 * reports with the lines marked in the sample page. The page imports through a front door that
 * renames a generator, so the test also covers the lookup across files. A new case needs only a
 * line in `page`, ending in `// reported` if the linter should complain.
 */
import { spawnSync } from 'node:child_process';
import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

/**
 * The plugin's path is absolute because this configuration is written to the temporary folder.
 * With the `correctness` category off, its built-in rules add no lines.
 */
const config = {
  jsPlugins: [join(__dirname, 'plugin.mjs')],
  categories: { correctness: 'off' },
  rules: { 'tolvik/forgotten-yield': 'error', 'tolvik/touchable-role': 'error' },
};

const orders = `
export function* refreshOrders() {}
export function orderCount() {}
`;

const frontDoor = `export { refreshOrders as refresh, orderCount } from './orders';`;

const page = `
import { orderCount, refresh } from './frontDoor';
const afterWrite = () => call(refresh);
function passOn(): Operation {
  return refresh();
}
class Orders {
  *load() {
    yield* refresh();
    refresh(); // reported
    orderCount();
    put({}); // reported
    yield put({});
    afterWrite(); // reported
    passOn(); // reported
    this.load(); // reported
    this.request(); // reported
    this.count();
  }
  request(): Operation<string> {
    return call(refresh);
  }
  count() {}
}
export const Row = () => <TouchableOpacity role="button" />; // reported
export const Line = () => <View role="button" />;
`;

function linesReportedIn(folder: string): number[] {
  // `spawnSync` does not throw when the linter exits with an error code, as it does after finding
  // problems.
  const lint = spawnSync('npx', ['oxlint', '-c', join(folder, 'config.json'), '--format=unix', folder]);
  return [...String(lint.stdout).matchAll(/page\.tsx:(\d+):/g)].map(([, line]) => Number(line));
}

it('reports operations that nobody waits for, and roles that phones drop', () => {
  const folder = mkdtempSync(join(tmpdir(), 'lint-'));
  const write = (name: string, text: string) => writeFileSync(join(folder, name), text);
  write('config.json', JSON.stringify(config));
  write('orders.ts', orders);
  write('frontDoor.ts', frontDoor);
  write('page.tsx', page);
  const reported = page
    .split('\n')
    .flatMap((line, index) => (line.endsWith('// reported') ? [index + 1] : []));
  expect(linesReportedIn(folder)).toEqual(reported);
  rmSync(folder, { recursive: true });
});
