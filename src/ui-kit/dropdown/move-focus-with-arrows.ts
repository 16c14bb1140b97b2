const STEPS: Readonly<Record<string, number>> = { ArrowDown: 1, ArrowRight: 1, ArrowUp: -1, ArrowLeft: -1 };

/**
 * Arrow keys only move between the entries of an alert. The toolkit would choose every entry that the focus passes,
 * which here means to run its action.
 */
export function moveFocusWithArrows(event: KeyboardEvent): void {
  const step = STEPS[event.key];
  const entry = (event.target as Element).closest('.alert-radio');
  if (!step || !entry) return;
  event.preventDefault();
  event.stopPropagation();
  const entries = [...(entry.parentElement?.querySelectorAll<HTMLElement>('.alert-radio:not(:disabled)') ?? [])];
  entries.at((entries.indexOf(entry as HTMLElement) + step) % entries.length)?.focus();
}
