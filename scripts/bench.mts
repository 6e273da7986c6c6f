/*
 * Runs the benchmarks one after another, prints a line for each measurement and then runs the
 * bundle step. Missing a limit only marks the line; it doesn't change the exit code.
 */
import { measureFramework } from './bench/framework.ts';
import { measureLeaks } from './bench/leaks.ts';
import { measureLongLists } from './bench/longLists.ts';
import { measureStartUp } from './bench/startUp.ts';
import { bundleStep } from './bundleStep.ts';
import { runSteps } from './steps.ts';

for (const measure of [measureFramework, measureStartUp, measureLongLists, measureLeaks]) {
  for (const { name, value, limit } of await measure()) {
    // A value of 1.62 against 1.5 adds "(limit 1.5: MISSED)"; a value equal to its limit passes.
    const verdict = limit === undefined ? '' : `  (limit ${limit}${value > limit ? ': MISSED' : ''})`;
    console.log(`${value.toFixed(2).padStart(10)}  ${name}${verdict}`);
  }
}
await runSteps([bundleStep]);
process.exit(0);
