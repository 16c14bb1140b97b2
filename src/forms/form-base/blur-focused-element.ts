/** Makes the field that is being filled in hand over its text. */
export function blurFocusedElement(document: Document): void {
  let focused = document.activeElement;
  while (focused?.shadowRoot?.activeElement) focused = focused.shadowRoot.activeElement;
  if (focused instanceof HTMLElement) focused.blur();
}
