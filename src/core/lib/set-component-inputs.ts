import type { ComponentRef } from '@angular/core';

export function setComponentInputs(
  componentRef: ComponentRef<unknown>,
  inputs: Readonly<Record<string, unknown>>,
): void {
  for (const [name, value] of Object.entries(inputs)) componentRef.setInput(name, value);
}
