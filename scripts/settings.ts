import { mkdtempSync, readFileSync, realpathSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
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

/** The bundler only takes files from folders that it watches. This one goes when the process ends. */
function temporaryFolder(): string {
  const folder = realpathSync(mkdtempSync(join(tmpdir(), 'tolvik-release-')));
  process.once('exit', () => rmSync(folder, { recursive: true, force: true }));
  for (const signal of ['SIGINT', 'SIGTERM']) {
    process.once(signal, () => process.exit(1));
  }
  return folder;
}

/** Puts the release's settings in the place of the development settings in the phones' bundles. */
export function withReleaseSettings(config: ConfigT): ConfigT {
  const folder = temporaryFolder();
  const copy = join(folder, 'settings.json');
  writeFileSync(copy, readReleaseSettings(), { mode: 0o600 });

  const { resolveRequest } = config.resolver;
  return {
    ...config,
    watchFolders: [...config.watchFolders, folder],
    // The cache would keep a copy of the settings.
    cacheStores: [],
    resolver: {
      ...config.resolver,
      resolveRequest: (context, name, platform) =>
        name === './developmentSettings.json'
          ? { type: 'sourceFile', filePath: copy }
          : (resolveRequest ?? context.resolveRequest)(context, name, platform),
    },
  };
}
