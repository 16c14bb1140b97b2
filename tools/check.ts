import { spawnSync } from 'node:child_process';

/** Everything that has to hold before a change lands, quickest first. */
const CHECKS = {
  lint: 'npm run --silent lint',
  types: 'tsc -p tsconfig.node.json && ngc -p tsconfig.app.json --noEmit',
  'unit tests': 'npm run --silent test:unit',
  build: 'npm run --silent build:demo',
  'browser journeys': 'npm run --silent test:journeys',
};

for (const [name, command] of Object.entries(CHECKS)) {
  const start = Date.now();
  console.log(`\n── ${name}`);
  const { status } = spawnSync(command, { shell: true, stdio: 'inherit' });
  if (status !== 0) {
    console.error(`\nFailed: ${name}. Run it alone with: ${command}`);
    process.exit(1);
  }
  console.log(`── ${name}: passed in ${Math.round((Date.now() - start) / 1000)} s`);
}
console.log('\nAll checks passed.');
