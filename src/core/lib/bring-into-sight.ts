/** Leads the eye to something new on the page, without a movement for those who want none. */
export function bringIntoSight(element: Element | null): void {
  const isMotionUnwanted = matchMedia('(prefers-reduced-motion: reduce)').matches;
  element?.scrollIntoView({ behavior: isMotionUnwanted ? 'instant' : 'smooth', block: 'center' });
}
