import { focusedElement } from '@core/lib/focused-element';

/**
 * Takes the focus along from page to page: to where a page was left, else to its title. Without it whoever uses a
 * keyboard or a screen reader would start from nowhere. The toolkit's own way puts what it focuses out of the
 * keyboard's reach.
 */
export function carryFocus(app: HTMLElement): void {
  const { ownerDocument: document } = app;
  const left = new WeakMap<Element, HTMLElement>();
  let leftPage: Element | undefined;

  // These events don't bubble.
  app.addEventListener('ionViewWillLeave', ({ target }) => leave(target as Element), { capture: true });
  // The page is drawn first: to focus before would cost a layout of its own.
  app.addEventListener('ionViewDidEnter', ({ target }) => requestAnimationFrame(() => enter(target as Element)), {
    capture: true,
  });

  function leave(page: Element): void {
    leftPage = page;
    const focused = focusedElement(document);
    if (focused && page.contains(document.activeElement)) left.set(page, focused);
  }

  function enter(page: Element): void {
    // In the tab bar and in dialogs it is safe, and at the start there was none.
    if (!leftPage || (focusedElement(document) && !leftPage.contains(document.activeElement))) return;
    left.get(page)?.focus({ preventScroll: true });
    if (page.contains(document.activeElement)) return;
    const title = page.querySelector('h1');
    if (title) title.tabIndex = -1;
    title?.focus({ preventScroll: true });
  }
}
