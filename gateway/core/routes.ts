import { globSync } from 'node:fs';
import { join } from 'node:path';
import type { Context } from './context.ts';

export type Handler = (context: Context) => unknown;

/** Who may ask. Without a word: somebody signed in who acts for a member. */
export interface OpenHandler {
  access: 'anyone' | 'user';
  handle: Handler;
}

/**
 * What a file in `endpoints/` exports as `routes`: "METHOD path" with parameters in braces. Paths lie under /api/v2/
 * unless they begin with a slash; a last parameter like {path*} takes the whole rest.
 */
export type RouteTable = Record<string, Handler | OpenHandler>;

/** For requests without a sign-in. A token is still checked when there is one. */
export const anyone = (handle: Handler): OpenHandler => ({ access: 'anyone', handle });

/** For somebody signed in who has no member yet: a refresh token is enough. */
export const user = (handle: Handler): OpenHandler => ({ access: 'user', handle });

export interface Route {
  method: string;
  pattern: RegExp;
  /** Fixed texts win over parameters. */
  weight: number;
  access: OpenHandler['access'] | 'member';
  handle: Handler;
}

export const API = '/api/v2/';

/** All routes of all files in `endpoints/`. */
export async function loadRoutes(): Promise<Route[]> {
  const folder = join(import.meta.dirname, '../endpoints');
  const files = globSync('**/*.ts', { cwd: folder, exclude: ['**/*.test.ts'] }).sort();
  const tables = await Promise.all(
    files.map(async (file) => ((await import(join(folder, file))) as { routes?: RouteTable }).routes ?? {}),
  );
  return tables
    .flatMap((table) => Object.entries(table).map(([name, handler]) => toRoute(name, handler)))
    .sort((one, other) => other.weight - one.weight);
}

function toRoute(name: string, handler: Handler | OpenHandler): Route {
  const [method, path] = name.split(' ');
  const full = path.startsWith('/') ? path : API + path;
  const source = full
    .replace(/[.+]/g, '\\$&')
    .replace(/\{(\w+)\*\}/g, '(?<$1>.+?)')
    .replace(/\{(\w+)\}/g, '(?<$1>[^/]+)');
  return {
    method,
    pattern: new RegExp(`^${source}/?$`),
    weight: full.replace(/\{\w+\}/g, '').length - (full.includes('*') ? 1000 : 0),
    access: typeof handler === 'function' ? 'member' : handler.access,
    handle: typeof handler === 'function' ? handler : handler.handle,
  };
}
