import { importAppCode } from '../../tools/import-app-code.ts';
import type { Row } from '../row.ts';

export async function measure(): Promise<Row[]> {
  const { run } = await importAppCode<{ run: () => Row }>('src/core/entity/read-records.bench.ts');
  return [run()];
}
