import { runQuietly } from './run-quietly.ts';

/** Everything that has to hold before a change lands, quickest first. */
const CHECKS = {
  lint: 'npm run --silent lint',
  types: 'npm run --silent types',
  'unit tests': 'npm run --silent test:unit',
  build: 'npm run --silent build:demo',
  'browser journeys': 'npm run --silent test:journeys',
};

for (const [name, command] of Object.entries(CHECKS)) {
  process.stdout.write(`${name.padEnd(18)}`);
  const { isSuccess, output, seconds } = runQuietly(command);
  console.log(`${isSuccess ? 'passed' : 'FAILED'} after ${seconds} s`);
  // A journey that fails now and then hides a fault, or a test that depends on the machine.
  for (const [, name] of output.matchAll(/The journey "(.+)" has failed and is tried once more/g))
    console.log(`  only at the second try: ${name}`);
  if (isSuccess) continue;
  console.error(`\n${output}\n${name} failed. To run only this: ${command}`);
  process.exit(1);
}
console.log('\nAll checks passed.');
