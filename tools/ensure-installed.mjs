// Installs what is missing before a script runs. Plain JavaScript: it has to run before anything is installed.
import { execSync } from 'node:child_process';
import { existsSync, readFileSync } from 'node:fs';

const INSTALLED = 'node_modules/.package-lock.json';
const read = (file) => JSON.parse(readFileSync(file, 'utf8')).packages;

function isCurrent() {
  if (!existsSync(INSTALLED)) return false;
  const installed = read(INSTALLED);
  // What is optional may be for another system.
  return Object.entries(read('package-lock.json')).every(
    ([path, { version, optional }]) => !path || optional || installed[path]?.version === version,
  );
}

if (!isCurrent()) {
  console.log('Installing what the app needs (once, a minute or two)…');
  execSync('npm ci --no-progress --loglevel=error', { stdio: 'inherit' });
}
