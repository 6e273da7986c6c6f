import { execFile } from 'node:child_process';
import { cpSync, mkdirSync, statSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { promisify } from 'node:util';
import { type AssetData, loadConfig, runBuild } from 'metro';
import { withReleaseSettings } from './settings.ts';

const compilers: Partial<Record<NodeJS.Platform, string>> = {
  darwin: 'osx-bin/hermesc',
  linux: 'linux64-bin/hermesc',
  win32: 'win64-bin/hermesc.exe',
};

const megabytes = (file: string) => `${(statSync(file).size / 1024 ** 2).toFixed(2)} MB`;

const copyImages = (assets: readonly AssetData[], folder: string) => {
  for (const asset of assets) {
    for (const [at, file] of asset.files.entries()) {
      const scale = asset.scales[at] === 1 ? '' : `@${asset.scales[at]}x`;
      const target = join(folder, asset.httpServerLocation, `${asset.name}${scale}.${asset.type}`);
      mkdirSync(dirname(target), { recursive: true });
      cpSync(file, target);
    }
  }
};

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
  return bytecode;
}

const developmentConfig = await loadConfig({ cwd: process.cwd() });
const config = process.argv.includes('--release')
  ? withReleaseSettings(developmentConfig)
  : developmentConfig;

async function build(platform: 'ios' | 'android' | 'web'): Promise<string> {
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
  copyImages(assets, folder);
  return script;
}

// Each Hermes compiler runs beside the next bundle.
const compiling: Promise<string>[] = [];
for (const platform of ['ios', 'android'] as const) {
  compiling.push(compile(await build(platform)));
}
const files = [await build('web'), ...(await Promise.all(compiling))];
for (const file of files) {
  console.log(`${file}: ${megabytes(file)}`);
}
process.exit(0);
