import { type OperatorFunction, map } from 'rxjs';

export function pluckPath(...keys: readonly string[]): OperatorFunction<unknown, unknown> {
  return map((value) =>
    keys.reduce<unknown>((current, key) => (current as Record<string, unknown> | null | undefined)?.[key], value),
  );
}
