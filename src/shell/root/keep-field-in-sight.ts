/** Pixels over the keyboard that the tools of a text take, or the buttons at the end of a dialog. */
const ROOM = 150;

/** An iPhone's keyboard makes the page smaller and leaves the tapped field beneath its end until something is typed. */
export function keepFieldInSight(): void {
  let height = innerHeight;
  addEventListener('resize', () => {
    const isSmaller = innerHeight < height;
    height = innerHeight;
    const field = document.activeElement?.closest<HTMLElement>('input, [contenteditable=true]');
    const covered = isSmaller && field ? endOf(field) - (height - ROOM) : 0;
    if (covered > 0) void field?.closest('ion-content')?.scrollByPoint(0, covered, 0);
  });
}

/** Of a text, which may be higher than the page, the line with the cursor counts; an empty one has none. */
function endOf(field: HTMLElement): number {
  const selection = field.isContentEditable ? getSelection() : null;
  const line = selection?.rangeCount ? selection.getRangeAt(0).getBoundingClientRect().bottom : 0;
  return line || (field.closest('qor-ion-form-control-wrapper') ?? field).getBoundingClientRect().bottom;
}
