/** What has the focus, however deep in shadow trees; nothing when it is lost. */
export function focusedElement({ activeElement, body }: Document): HTMLElement | null {
  let focused = activeElement;
  while (focused?.shadowRoot?.activeElement) focused = focused.shadowRoot.activeElement;
  return focused instanceof HTMLElement && focused !== body ? focused : null;
}
