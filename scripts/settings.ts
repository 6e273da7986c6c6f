import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { dirname, resolve } from 'node:path';
import type { ConfigT } from 'metro-config';
import development from '@/platform/developmentSettings.json';

type Settings = Readonly<Record<string, unknown>>;

const isGiven = (value: unknown, example: unknown) => typeof value === typeof example && value !== '';

/** The names of what a release still lacks. The development settings name all that the app needs. */
export const missingSettings = (settings: Settings): string[] =>
  Object.entries(development)
    .filter(([name, example]) => !isGiven(settings[name], example))
    .map(([name]) => name);

function stop(reason: string): never {
  console.error(reason);
  process.exit(1);
}

function readReleaseSettings(): string {
  const file = process.env.TOLVIK_SETTINGS;
  if (!file) {
    stop('A release needs settings of its own: name their JSON file in TOLVIK_SETTINGS.');
  }
  const text = readFileSync(file, 'utf8');
  const missing = missingSettings(JSON.parse(text));
  if (missing.length > 0) {
    stop(`${file} lacks these settings: ${missing.join(', ')}`);
  }
  return text;
}

/** Puts the release's settings in the place of the development settings in the phones' bundles. */
export function withReleaseSettings(config: ConfigT): ConfigT {
  // The bundler only takes files from the project's own folder.
  const copy = resolve('build/settings.json');
  mkdirSync(dirname(copy), { recursive: true });
  writeFileSync(copy, readReleaseSettings(), { mode: 0o600 });

  const { resolveRequest } = config.resolver;
  return {
    ...config,
    resolver: {
      ...config.resolver,
      resolveRequest: (context, name, platform) =>
        platform !== 'web' && name === './developmentSettings.json'
          ? { type: 'sourceFile', filePath: copy }
          : (resolveRequest ?? context.resolveRequest)(context, name, platform),
    },
  };
}
