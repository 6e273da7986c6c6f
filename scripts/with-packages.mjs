// Runs a TypeScript script of this folder after installing the packages that the lock file names, if need be.
import { spawnSync } from 'node:child_process';
import { existsSync, readFileSync, writeFileSync } from 'node:fs';
import { dirname } from 'node:path';
import { fileURLToPath } from 'node:url';

const [major, minor] = process.versions.node.split('.').map(Number);
if (major < 20 || (major === 20 && minor < 19)) {
  console.error(`Tolvik needs Node.js 20.19 or newer; this is ${process.version}.`);
  process.exit(1);
}

process.chdir(dirname(dirname(fileURLToPath(import.meta.url))));

const run = (command, ...args) => {
  const { status, error } = spawnSync(command, args, { stdio: 'inherit' });
  if (error) {
    console.error(`${command} did not start: ${error.message}`);
  }
  return status ?? 1;
};

const lock = readFileSync('package-lock.json', 'utf8');
const installedLock = 'node_modules/.installed-lock.json';
const isInstalled = existsSync(installedLock) && readFileSync(installedLock, 'utf8') === lock;
if (!isInstalled) {
  console.log('Installing packages ...');
  const install = existsSync('node_modules') ? 'install' : 'ci';
  const status = run('npm', install, '--no-audit', '--no-fund', '--loglevel=error');
  if (status !== 0) {
    process.exit(status);
  }
  writeFileSync(installedLock, lock);
}

process.exit(run(process.execPath, '--import', 'tsx', ...process.argv.slice(2)));
