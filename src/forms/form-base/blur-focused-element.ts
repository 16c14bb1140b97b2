import { focusedElement } from '@core/lib/focused-element';

/** Makes the field that is being filled in hand over its text. Buttons keep the focus: somebody may need it there. */
export function blurFocusedElement(document: Document): void {
  const focused = focusedElement(document);
  if (focused?.matches('input, textarea, select, [contenteditable]')) focused.blur();
}
