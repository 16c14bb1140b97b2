import { runQuietly } from './run-quietly.ts';

type Commands = Readonly<Record<string, string>>;

/** Everything that has to hold before a change lands. Each row runs beside the others, and the journeys once all is well. */
const CHECKS: Commands[] = [
  { lint: 'npm run --silent lint' },
  { types: 'npm run --silent types' },
  // Both write the assets first.
  { 'unit tests': 'npm run --silent test:unit', build: 'npm run --silent build:demo' },
];
const JOURNEYS = { 'browser journeys': 'npm run --silent test:journeys' };

await Promise.all(CHECKS.map(inTurn));
await inTurn(JOURNEYS);
console.log('\nAll checks passed.');

async function inTurn(commands: Commands): Promise<void> {
  for (const [name, command] of Object.entries(commands)) {
    const { isSuccess, output, seconds } = await runQuietly(command);
    console.log(`${name.padEnd(18)}${isSuccess ? 'passed' : 'FAILED'} after ${seconds} s`);
    // A journey that fails now and then hides a fault, or a test that depends on the machine.
    for (const [, journey] of output.matchAll(/The journey "(.+)" has failed and is tried once more/g))
      console.log(`  only at the second try: ${journey}`);
    if (isSuccess) continue;
    console.error(`\n${output}\n${name} failed. To run only this: ${command}`);
    process.exit(1);
  }
}
