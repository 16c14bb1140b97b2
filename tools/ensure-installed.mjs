// Installs what is missing before a script runs. Plain JavaScript: it has to run before anything is installed.
import { execSync } from 'node:child_process';
import { existsSync, statSync } from 'node:fs';

const installed = 'node_modules/.package-lock.json';
const isCurrent = existsSync(installed) && statSync(installed).mtimeMs >= statSync('package-lock.json').mtimeMs;

if (!isCurrent) {
  console.log('Installing what the app needs (once)…');
  execSync('npm ci --no-progress --loglevel=error', { stdio: 'inherit' });
}
