import { vi } from 'vitest';

/** Milliseconds. On a busy machine the first test of a file takes long: it loads what the others find ready. */
vi.setConfig({ testTimeout: 30_000 });
