const STEPS: Readonly<Record<string, number>> = { ArrowDown: 1, ArrowRight: 1, ArrowUp: -1, ArrowLeft: -1 };

/**
 * Arrow keys only move between the entries of an alert, from its head to the first or last. The toolkit would choose
 * every entry that the focus passes, which here means to run its action.
 */
export function moveFocusWithArrows(event: KeyboardEvent): void {
  const step = STEPS[event.key];
  const target = event.target as HTMLElement;
  if (!step || target.closest('.alert-button')) return;
  event.preventDefault();
  event.stopPropagation();
  const alert = event.currentTarget as Element;
  const entries = [...alert.querySelectorAll<HTMLElement>('.alert-radio:not(:disabled)')];
  const from = Math.max(entries.indexOf(target), step < 0 ? 0 : -1);
  entries.at((from + step) % entries.length)?.focus();
}
