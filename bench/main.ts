import { globSync } from 'node:fs';
import { build } from 'esbuild';

interface Benchmark {
  run(): { name: string; ratio: number; limit: number };
}

/** Runs every `*.bench.ts` of the app, compiled like the app itself, and fails when one is over its limit. */
for (const file of globSync('src/**/*.bench.ts').sort()) {
  const { outputFiles } = await build({
    entryPoints: [file],
    bundle: true,
    format: 'esm',
    write: false,
    tsconfig: 'tsconfig.json',
  });
  const code = Buffer.from(outputFiles[0].contents).toString('base64');
  const { run } = (await import(`data:text/javascript;base64,${code}`)) as Benchmark;

  const { name, ratio, limit } = run();
  const isWithinLimit = ratio <= limit;
  console.log(`${name}: ${ratio.toFixed(1)} times as long (at most ${limit}) ${isWithinLimit ? 'ok' : 'TOO SLOW'}`);
  if (!isWithinLimit) process.exitCode = 1;
}
