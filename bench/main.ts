import { execSync } from 'node:child_process';
import { globSync } from 'node:fs';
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

if (!process.env['APP'])
  for (const build of ['npm run --silent build:demo', 'ng build --configuration bare-page'])
    execSync(build, { stdio: 'inherit' });

const [browser, app, barePage] = await Promise.all([
  launchBrowser(),
  DemoGateway.start(),
  DemoGateway.start('dist/bare-page'),
]);
const rows: Row[] = [];
for (const file of globSync(`bench/measures/${only}.ts`).sort()) {
  const { measure } = (await import(`../${file}`)) as { measure: (stage: Stage) => Promise<Row[]> };
  rows.push(...(await measure({ browser, app, barePage })));
}
await Promise.all([browser.close(), app.close(), barePage.close()]);

const width = Math.max(...rows.map(({ what }) => what.length));
const show = (amount: number, unit: Row['unit']): string =>
  `${amount.toFixed(Number.isInteger(amount) || amount > 100 ? 0 : 1)} ${unit}`.padStart(13);
console.log(`\n${''.padEnd(width)}${'measured'.padStart(13)}${'at most'.padStart(13)}`);
for (const { what, measured, limit, unit } of rows) {
  // As shown: a second decimal changes from run to run.
  const isWithinLimit = Number(measured.toFixed(1)) <= limit;
  console.log(`${what.padEnd(width)}${show(measured, unit)}${show(limit, unit)}  ${isWithinLimit ? '' : 'TOO MUCH'}`);
  if (!isWithinLimit) process.exitCode = 1;
}
