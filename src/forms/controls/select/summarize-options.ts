import type { SelectControlOption } from './select-control-option';

/** The first labels and how many more there are: "Ann, + 2". */
export function summarizeOptions(options: readonly SelectControlOption[], visibleCount: number): string {
  const labels = options.slice(0, visibleCount).map(({ label }) => label);
  const hiddenCount = options.length - labels.length;
  return [...labels, ...(hiddenCount ? [`+ ${hiddenCount}`] : [])].join(', ');
}
