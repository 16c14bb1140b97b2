import type { Type } from '@angular/core';

export function hasStandaloneComponent(value: unknown): value is { standaloneComponent: Type<unknown> } {
  return !!(value as { standaloneComponent?: unknown } | null | undefined)?.standaloneComponent;
}
