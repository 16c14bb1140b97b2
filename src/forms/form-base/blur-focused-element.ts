import { focusedElement } from '@core/lib/focused-element';

/** The field that is being filled in. */
export function focusedField(document: Document): HTMLElement | null {
  const focused = focusedElement(document);
  return focused?.matches('input, textarea, select, [contenteditable]') ? focused : null;
}

/** Makes the field that is being filled in hand over its text. Buttons keep the focus: somebody may need it there. */
export const blurFocusedElement = (document: Document): void => focusedField(document)?.blur();
