import { execFile } from 'node:child_process';
import { cpSync, mkdirSync, rmSync, statSync } from 'node:fs';
import { createRequire } from 'node:module';
import { dirname, join } from 'node:path';
import { promisify } from 'node:util';
import { type AssetData, loadConfig, runBuild } from 'metro';
import { withReleaseSettings } from './settings.ts';

const androidPaths: {
  getAndroidResourceFolderName(asset: AssetData, scale: number): string;
  getAndroidResourceIdentifier(asset: AssetData): string;
} = createRequire(import.meta.url)('@react-native/assets-registry/path-support');

const isRelease = process.argv.includes('--release');

const compilers: Partial<Record<NodeJS.Platform, string>> = {
  darwin: 'osx-bin/hermesc',
  linux: 'linux64-bin/hermesc',
  win32: 'win64-bin/hermesc.exe',
};

const megabytes = (file: string) => `${(statSync(file).size / 1024 ** 2).toFixed(2)} MB`;

type Platform = 'ios' | 'android' | 'web';

/** Where each system looks for an image or a video: Android in `drawable-*` and `raw`, by a flat name. */
function assetPath(asset: AssetData, scale: number, platform: Platform): string {
  if (platform === 'android') {
    const name = androidPaths.getAndroidResourceIdentifier(asset);
    return join(androidPaths.getAndroidResourceFolderName(asset, scale), `${name}.${asset.type}`);
  }
  return join(asset.httpServerLocation, `${asset.name}${scale === 1 ? '' : `@${scale}x`}.${asset.type}`);
}

function copyAssets(assets: readonly AssetData[], folder: string, platform: Platform): void {
  for (const asset of assets) {
    for (const [at, file] of asset.files.entries()) {
      const target = join(folder, assetPath(asset, asset.scales[at] ?? 1, platform));
      mkdirSync(dirname(target), { recursive: true });
      cpSync(file, target);
    }
  }
}

async function compile(script: string): Promise<string> {
  const compiler = compilers[process.platform];
  if (!compiler) {
    throw new Error(`There is no Hermes compiler for ${process.platform}.`);
  }
  const bytecode = script.replace(/\.js$/, '.hbc');
  await promisify(execFile)(join('node_modules/hermes-compiler/hermesc', compiler), [
    '-O',
    '-w',
    '-emit-binary',
    '-out',
    bytecode,
    script,
  ]);
  // A release's script holds its keys as plain text, and the phones need only the bytecode.
  if (isRelease) rmSync(script);
  return bytecode;
}

const developmentConfig = await loadConfig({ cwd: process.cwd() });
const config = isRelease ? withReleaseSettings(developmentConfig) : developmentConfig;

async function build(platform: Platform): Promise<string> {
  const folder = join('build', platform);
  const script = join(folder, 'index.js');
  mkdirSync(folder, { recursive: true });
  const { assets = [] } = await runBuild(config, {
    entry: 'index.ts',
    platform,
    dev: false,
    minify: platform === 'web',
    assets: true,
    bundleOut: script,
  });
  copyAssets(assets, folder, platform);
  return script;
}

// Nothing of an earlier run stays, such as the copy of the settings that releases used to leave.
for (const name of ['ios', 'android', 'web', 'settings.json']) {
  rmSync(join('build', name), { recursive: true, force: true });
}

// Each Hermes compiler runs beside the next bundle.
const compiling: Promise<string>[] = [];
for (const platform of ['ios', 'android'] as const) {
  compiling.push(compile(await build(platform)));
}
// The browser's script runs on stand-ins and development settings, so a release has none.
const browserScripts = isRelease ? [] : [await build('web')];
for (const file of [...browserScripts, ...(await Promise.all(compiling))]) {
  console.log(`${file}: ${megabytes(file)}`);
}
process.exit(0);
