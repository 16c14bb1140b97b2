import type { Level } from '../data/rights.ts';
import { rightsOf } from '../data/rights-of.ts';
import type { Context } from './context.ts';
import { Refusal } from './refusal.ts';
import type { Handler } from './routes.ts';

/** What the member may do with one record: true, or the reason why not. Words that are missing stay unsaid. */
export type Permissions = Record<string, true | string | undefined>;

const LEVELS: Level[] = ['access', 'indirect', 'read', 'write'];

/** The form of `_permissions` on the wire. */
export const permissionField = (permissions: Permissions) => ({
  basic: Object.fromEntries(
    Object.entries(permissions)
      .filter(([, answer]) => answer)
      .map(([word, answer]) => [word, answer === true || { has: false, policy: word, reason: answer }]),
  ),
});

/** Whether a record as it is sent allows a word such as "write" or "write:42/27:5". Higher levels imply lower ones. */
export function permits(row: object, wish: string): boolean {
  const field = (row as { _permissions?: ReturnType<typeof permissionField> })._permissions;
  if (!field) return true;
  const [word, related] = wish.split('/')[0].split(':');
  const level = LEVELS.indexOf(word as Level);
  const words = level < 0 ? [word] : LEVELS.slice(level);
  return words.some((one) => field.basic[related ? `${one}:${related}` : one] === true);
}

export function hasRight({ user, activeMember }: Context, module: string, level: Level): boolean {
  const granted = rightsOf(user, activeMember).modules[module];
  return !!granted && LEVELS.indexOf(granted) >= LEVELS.indexOf(level);
}

/** Lets only members through whose account has that right in the module. */
export const needs =
  (module: string, level: Level, handle: Handler): Handler =>
  (context) => {
    if (!hasRight(context, module, level)) throw new Refusal('Unauthorized');
    return handle(context);
  };
