import { execSync } from 'node:child_process';
import { packScripts } from './pack-scripts.ts';
import { writeSecurityPolicy } from './security-policy.ts';

/** Builds the app: `node tools/build.ts`, or `node tools/build.ts demo` for what the demo gateway serves. */
const FOLDERS = { production: 'dist/app', demo: 'dist/demo' };

const configuration = process.argv[2] === 'demo' ? 'demo' : 'production';

await import('./assets.ts');
execSync(`ng build --configuration ${configuration}`, {
  stdio: 'inherit',
  // Its scripts stay as they are until they are packed for a quick start.
  env: { ...process.env, NG_BUILD_OPTIMIZE_CHUNKS: 'false' },
});
await packScripts(FOLDERS[configuration]);
writeSecurityPolicy(FOLDERS[configuration], configuration);
