import { build } from 'esbuild';
import type { Row } from '../row.ts';

/** Runs the app's own code without a browser, compiled like the app. */
export async function measure(): Promise<Row[]> {
  const { outputFiles } = await build({
    entryPoints: ['src/core/entity/read-records.bench.ts'],
    bundle: true,
    format: 'esm',
    write: false,
    tsconfig: 'tsconfig.json',
  });
  const code = Buffer.from(outputFiles[0].contents).toString('base64');
  const { run } = (await import(`data:text/javascript;base64,${code}`)) as { run: () => Row };
  return [run()];
}
