import { afterAll, vi } from 'vitest';

/** Files that share a worker share the framework alone: what one puts in place of a module, another may have loaded. */
vi.resetModules();

/** Milliseconds. On a busy machine the first test of a file takes long: it loads what the others find ready. */
vi.setConfig({ testTimeout: 30_000, hookTimeout: 30_000 });

/** Code that loads ahead of its use must have arrived before the test's page is taken down. */
afterAll(async () => {
  vi.useRealTimers();
  await vi.dynamicImportSettled();
});

/** Nothing is laid out in unit tests, so nothing is ever seen. */
globalThis.IntersectionObserver ??= class {
  observe = vi.fn();
  unobserve = vi.fn();
  disconnect = vi.fn();
} as unknown as typeof IntersectionObserver;
