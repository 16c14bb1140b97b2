import type { TranslocoService } from '@jsverse/transloco';

const SPACE = '\u00a0';

/** The text of the option that empties a select: the caller's own, or "-- Cancel selection --". */
export function labelClearingOption(ownLabel: string | null | undefined, transloco: TranslocoService): string {
  const text = transloco.translate<string>('shared/actions.cancel_selection.val');
  return ownLabel || ['--', text, '--'].join(SPACE);
}
