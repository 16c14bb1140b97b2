/** Takes the user to the topmost message in a form: into its field, or to the list of what concerns the whole form. */
export function focusFirstWrongField(form: HTMLElement): void {
  const message = form.querySelector('qor-form-control-errors');
  const field = message && findFieldOf(message, form);
  if (field) field.focus();
  else form.querySelector('qor-form-errors')?.scrollIntoView?.({ block: 'center' });
}

/** A message stands under its field, so the field is the first thing in the nearest block that has one. */
function findFieldOf(message: Element, form: HTMLElement): HTMLElement | null {
  for (let block = message.parentElement; block && block !== form; block = block.parentElement) {
    const field = findFocusable(block);
    if (field) return field;
  }
  return null;
}

function findFocusable(root: ParentNode): HTMLElement | null {
  for (const element of root.querySelectorAll<HTMLElement>('*')) {
    if (element.tabIndex >= 0 && !element.matches(':disabled') && element.checkVisibility?.() !== false) return element;
    const inner = element.shadowRoot && findFocusable(element.shadowRoot);
    if (inner) return inner;
  }
  return null;
}
