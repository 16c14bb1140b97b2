import { spawn } from 'node:child_process';
import { existsSync, readFileSync, rmSync, utimesSync, watch } from 'node:fs';
import { createInterface } from 'node:readline';
import { setTimeout } from 'node:timers/promises';
import { WATCHED_BUILD } from './builds.ts';
import { writeSecurityPolicy } from './security-policy.ts';
import { writeTranslations } from './translations.ts';

/**
 *   npm run watch    the demo build, anew some seconds after each change; errors name the lines of the sources
 *
 * Pictures and journeys take it by themselves. It is larger and slower than `npm run build:demo`, which counts.
 */
await import('./assets.ts');
const index = `${WATCHED_BUILD}/index.html`;
rmSync(index, { force: true });
const command = 'ng build --configuration demo,watched --watch';
const build = spawn(command, { shell: true, stdio: ['inherit', 'pipe', 'inherit'] });
build.on('exit', (code) => process.exit(code ?? 1));

watch('src/i18n', () => {
  const start = new Date();
  writeTranslations('.generated/assets/i18n');
  // The first build takes them along.
  if (!existsSync(index)) return;
  writeTranslations(`${WATCHED_BUILD}/assets/i18n`);
  utimesSync(index, start, start);
});

let start = new Date();
for await (const line of createInterface({ input: build.stdout })) {
  console.log(line);
  const [, seconds, end] = /complete\. \[(.+) seconds\] - (.+)/.exec(line) ?? [];
  if (seconds && end) start = new Date(Date.parse(end) - Number(seconds) * 1000);
  if (line.includes('Output location')) await finish();
}

/** The builder says where the files go a moment before it writes them. Of the index page it writes the first one only. */
async function finish(): Promise<void> {
  do await setTimeout(500);
  while (!existsSync(index));
  if (!readFileSync(index, 'utf8').includes('Content-Security-Policy')) writeSecurityPolicy(WATCHED_BUILD, 'demo');
  utimesSync(index, start, start);
  console.log('The new build is ready.');
}
