import { spawnSync } from 'node:child_process';
import { closeSync, openSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

export interface QuietRun {
  isSuccess: boolean;
  /** What it has printed, errors between the rest. */
  output: string;
  seconds: number;
}

/** Runs a command without a word. Whoever runs it says what is worth knowing. */
export function runQuietly(command: string, env: NodeJS.ProcessEnv = {}): QuietRun {
  const file = join(tmpdir(), `member-app-${process.pid}.log`);
  const log = openSync(file, 'w');
  const start = Date.now();
  const { status } = spawnSync(command, {
    shell: true,
    stdio: ['ignore', log, log],
    env: { ...process.env, ...env },
  });
  closeSync(log);
  const output = readFileSync(file, 'utf8');
  rmSync(file);
  return { isSuccess: status === 0, output, seconds: Math.round((Date.now() - start) / 1000) };
}
