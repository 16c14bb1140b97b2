/**
 * Takes the user to the topmost message that can be seen in a form: into its field where there is one, else to the
 * message itself. On a slow phone messages are drawn a moment after the check; whoever has gone on typing by then is left
 * alone.
 */
export function focusFirstWrongField(form: HTMLElement, patience = 1000, focused = document.activeElement): void {
  const message = [...form.querySelectorAll('qor-form-control-errors')].find(canBeSeen);
  const field = message && findFieldOf(message);
  if (field) {
    field.focus();
    // The focus alone leads an iPhone to the line to write on, with the field's name still under the header.
    field.scrollIntoView?.({ block: 'center' });
  } else if (patience > 0 && form.isConnected) {
    setTimeout(() => {
      const { activeElement } = document;
      if (activeElement === focused || !form.contains(activeElement))
        focusFirstWrongField(form, patience - 50, focused);
    }, 50);
  } else (message ?? form.querySelector('qor-form-errors'))?.scrollIntoView?.({ block: 'center' });
}

/** A message stands under its field. The nearest block with something to focus has it, unless that spans more fields. */
function findFieldOf(message: Element): HTMLElement | null {
  let block = message.parentElement;
  while (block && block.querySelectorAll('qor-form-control-subtext').length < 2) {
    const field = findFocusable(block);
    if (field) return field;
    block = block.parentElement;
  }
  return null;
}

function findFocusable(root: ParentNode): HTMLElement | null {
  // Before a phone number stands the choice of its dial code.
  const [wrong, all] = ['[aria-invalid=true]', '*'].map((selector) => root.querySelectorAll<HTMLElement>(selector));
  for (const element of [...wrong, ...all]) {
    // An editor of rich text takes the focus without a tab index.
    const isFocusable = element.tabIndex >= 0 || element.matches('[contenteditable=true]');
    if (isFocusable && !element.matches(':disabled') && canBeSeen(element)) return element;
    const inner = element.shadowRoot && findFocusable(element.shadowRoot);
    if (inner) return inner;
  }
  return null;
}

/** The steps of a form that aren't shown keep their room, and their messages. */
const canBeSeen = (element: Element): boolean => element.checkVisibility?.({ visibilityProperty: true }) !== false;
