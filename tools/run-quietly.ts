import { spawn } from 'node:child_process';
import { once } from 'node:events';

export interface QuietRun {
  isSuccess: boolean;
  /** What it has printed, errors between the rest. */
  output: string;
  seconds: number;
}

/** Runs a command without a word. Whoever runs it says what is worth knowing. */
export async function runQuietly(command: string, env: NodeJS.ProcessEnv = {}): Promise<QuietRun> {
  const start = Date.now();
  const run = spawn(command, { shell: true, stdio: ['ignore', 'pipe', 'pipe'], env: { ...process.env, ...env } });
  const printed: Buffer[] = [];
  for (const stream of [run.stdout, run.stderr]) stream.on('data', (part: Buffer) => printed.push(part));
  const [status] = (await once(run, 'close')) as [number | null];
  return {
    isSuccess: status === 0,
    output: Buffer.concat(printed).toString(),
    seconds: Math.round((Date.now() - start) / 1000),
  };
}
