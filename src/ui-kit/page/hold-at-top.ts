/** What stands above has arrived by then, or won't. */
const PATIENCE = 8_000;
const GAP = 16;
const TOUCHES = ['pointerdown', 'wheel', 'keydown'];

/** Brings a part of a page to the top and keeps it there while the parts above still load, until somebody moves on. */
export async function holdAtTop(part: HTMLElement): Promise<void> {
  const column = part.closest('qor-page-column');
  const scroller = await part.closest('ion-content')?.getScrollElement();
  if (!column || !scroller) return;
  const growth = new ResizeObserver(() => {
    scroller.scrollTop += part.getBoundingClientRect().top - scroller.getBoundingClientRect().top - GAP;
  });
  growth.observe(column);

  const released = new AbortController();
  const { signal } = released;
  signal.addEventListener('abort', () => growth.disconnect());
  for (const touch of TOUCHES) addEventListener(touch, () => released.abort(), { capture: true, signal });
  setTimeout(() => released.abort(), PATIENCE);
}
