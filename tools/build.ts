import { utimesSync } from 'node:fs';
import { parseArgs } from 'node:util';
import { DEMO_BUILD, isBuilt } from './builds.ts';
import { packScripts } from './pack-scripts.ts';
import { runQuietly } from './run-quietly.ts';
import { writeSecurityPolicy } from './security-policy.ts';

/**
 *   npm run build                  the app, in dist/app
 *   npm run build:demo             what the demo gateway serves, in dist/demo; only when something has changed
 *   npm run build:demo -- --files  tells the size of every file
 */
const FOLDERS = { production: 'dist/app', demo: DEMO_BUILD };

const { values, positionals } = parseArgs({ allowPositionals: true, options: { files: { type: 'boolean' } } });
const configuration = positionals.includes('demo') ? 'demo' : 'production';
const folder = FOLDERS[configuration];

if (configuration === 'production' || values.files || !isBuilt(folder)) await build();

async function build(): Promise<void> {
  console.log('Building the app…');
  const start = new Date();
  await import('./assets.ts');
  // Its scripts stay as they are until they are packed for a quick start.
  const env = { NG_BUILD_OPTIMIZE_CHUNKS: 'false' };
  const { isSuccess, output } = await runQuietly(`ng build --configuration ${configuration}`, env);
  if (!isSuccess || values.files || /warning/i.test(output)) console.log(output);
  if (!isSuccess) process.exit(1);

  await packScripts(folder);
  writeSecurityPolicy(folder, configuration);
  utimesSync(`${folder}/index.html`, start, start);
  console.log(`Built in ${Math.round((Date.now() - start.getTime()) / 1000)} s: ${folder}`);
}
