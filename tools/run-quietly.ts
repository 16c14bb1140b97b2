import { spawn } from 'node:child_process';
import { once } from 'node:events';

export interface QuietRun {
  isSuccess: boolean;
  /** What it has printed, errors between the rest. */
  output: string;
  seconds: number;
}

/** Of commands that still run, each with all that it has started. None outlives whoever runs them. */
const groups = new Set<number>();
process.on('exit', () => groups.forEach((group) => process.kill(-group)));
for (const signal of ['SIGINT', 'SIGTERM'] as const) process.on(signal, () => process.exit(1));

/** Runs a command without a word. Whoever runs it says what is worth knowing. */
export async function runQuietly(command: string, env: NodeJS.ProcessEnv = {}): Promise<QuietRun> {
  const start = Date.now();
  const run = spawn(command, {
    shell: true,
    detached: true,
    stdio: ['ignore', 'pipe', 'pipe'],
    env: { ...process.env, ...env },
  });
  const group = run.pid ?? 0;
  if (group) groups.add(group);
  const printed: Buffer[] = [];
  for (const stream of [run.stdout, run.stderr]) stream.on('data', (part: Buffer) => printed.push(part));
  const [status] = (await once(run, 'close')) as [number | null];
  groups.delete(group);
  return {
    isSuccess: status === 0,
    output: Buffer.concat(printed).toString(),
    seconds: Math.round((Date.now() - start) / 1000),
  };
}
