/*
 * Bundles the framework's benchmark cases with Metro, runs the bundle in this process and turns
 * the results into measurements. The two sides meet through a global: the bundle assigns its
 * functions there as it loads, and they are called from there afterwards.
 */
import { runInThisContext } from 'node:vm';
import { loadConfig, runBuild } from 'metro';
import type { FrameworkCases } from './frameworkCases.tsx';

export interface Measurement {
  readonly name: string;
  readonly value: number;
  /**
   * The highest value that still passes; without it the measurement is only reported.
   */
  readonly limit?: number;
}

declare global {
  var frameworkCases: FrameworkCases;
}

/** Measures the framework in the same form in which it is delivered: bundled, for release. */
export async function measureFramework(): Promise<readonly Measurement[]> {
  const config = await loadConfig({ cwd: process.cwd() });
  const entry = 'scripts/bench/frameworkCases.tsx';
  const { code } = await runBuild(config, { entry, platform: 'web', dev: false, minify: true });
  // Must run before frameworkCases is read, since evaluating the bundle is what defines it.
  runInThisContext(code);
  const { bare, module } = globalThis.frameworkCases.compareDispatch();
  return [
    { name: 'an action with bare redux and redux-saga, in microseconds', value: bare },
    { name: 'the same action of a state module, in microseconds', value: module },
    { name: 'the same action, as a multiple of the bare one', value: module / bare, limit: 1.5 },
    {
      name: 'renders of a screen during 100 changes of a field that it does not show',
      value: await globalThis.frameworkCases.countRenders(100),
      limit: 1,
    },
  ];
}
