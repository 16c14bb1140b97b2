import { execSync } from 'node:child_process';
import { globSync } from 'node:fs';
import { basename } from 'node:path';
import { DemoGateway } from '../e2e/lib/demo-gateway.ts';
import { launchBrowser } from '../e2e/lib/browser.ts';
import type { Row } from './row.ts';
import type { Stage } from './stage.ts';

/**
 * Measures what makes the app quick, and fails when something is over its limit. Each file under measures/ exports
 * `measure`, which gives its rows of the table. Times are ratios to something that does the least possible in the same
 * run: seconds would say more about the machine.
 *
 *   npm run bench                  everything
 *   npm run bench -- first-pages   one file
 */
const [only = '*'] = process.argv.slice(2);
const files = globSync(`bench/measures/${only}.ts`).sort();
if (!files.length) {
  const names = globSync('bench/measures/*.ts').map((file) => basename(file, '.ts'));
  console.error(`There is no "${only}" to measure, but ${names.sort().join(', ')}.`);
  process.exit(1);
}

/** Of what is measured, in characters. */
const WIDTH = 94;

if (!process.env['APP'])
  for (const build of ['npm run --silent build:demo', 'ng build --configuration bare-page'])
    execSync(build, { stdio: 'inherit' });

const [browser, app, barePage] = await Promise.all([
  launchBrowser(),
  DemoGateway.start(),
  DemoGateway.start('dist/bare-page'),
]);
console.log(`\n${''.padEnd(WIDTH)}${'measured'.padStart(13)}${'at most'.padStart(13)}`);
for (const file of files) {
  const { measure } = (await import(`../${file}`)) as { measure: (stage: Stage) => Promise<Row[]> };
  for (const row of await measure({ browser, app, barePage })) tell(row);
}
await Promise.all([browser.close(), app.close(), barePage.close()]);

function tell({ what, measured, limit, unit }: Row): void {
  const show = (amount: number): string =>
    `${amount.toFixed(Number.isInteger(amount) || amount > 100 ? 0 : 1)} ${unit}`.padStart(13);
  // As shown: a second decimal changes from run to run.
  const isWithinLimit = Number(measured.toFixed(1)) <= limit;
  console.log(`${what.padEnd(WIDTH)}${show(measured)}${show(limit)}  ${isWithinLimit ? '' : 'TOO MUCH'}`);
  if (!isWithinLimit) process.exitCode = 1;
}
