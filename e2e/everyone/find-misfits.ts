import type { Page } from 'playwright-core';

/** Texts that are cut off or lie on each other, pages that scroll sideways or past their end, and buttons out of reach. */
export async function findMisfits(page: Page): Promise<string[]> {
  // Texts follow a change of the screen's size within the next picture.
  await page.evaluate(() => new Promise((resolve) => requestAnimationFrame(() => requestAnimationFrame(resolve))));
  return page.evaluate(misfits);
}

/** Runs in the browser, and so brings all it needs. */
async function misfits(): Promise<string[]> {
  /** Half a pixel is rounding, the rest the air around letters. */
  const TOLERANCE = 2;
  const BUTTONS = 'a[href], button, input, textarea, select, [role=button], [role=link], [role=tab], [role=checkbox]';
  const DISABLED = ':disabled, [aria-disabled=true], [disabled]';
  const OVERLAYS = 'ion-toast, [role=dialog], .cdk-overlay-container';
  const findings = new Set<string>();
  const texts: { text: string; box: DOMRect; pane: Element | undefined }[] = [];
  const buttons: HTMLElement[] = [];

  visit(document.body);
  lookForOverlaps();
  for (const button of buttons) await lookForObstacles(button);
  return [...findings];

  /** Walks through all that is shown, in and out of shadow trees. What lies beneath a dialog doesn't count. */
  function visit(element: Element): void {
    const isHidden = element.matches('[inert], ion-router-outlet[aria-hidden=true]');
    // Long lists leave out what is far away, and keep its place as it was.
    const isShown = { opacityProperty: true, visibilityProperty: true, contentVisibilityAuto: true };
    if (isHidden || !element.checkVisibility(isShown)) {
      if (getComputedStyle(element).display !== 'contents' || isHidden) return;
    }
    if (element instanceof HTMLElement) {
      const { overflowX } = getComputedStyle(element);
      // A long row of tabs, tools or small facts is meant to, and so are the orders of a list, and a table in a letter.
      const mayScroll = element.matches(
        'ion-segment, qor-event-tags, [role=toolbar], qor-table-head > tr, .prose table',
      );
      if (!mayScroll && /auto|scroll/.test(overflowX) && element.scrollWidth > element.clientWidth + TOLERANCE)
        findings.add(`scrolls sideways: ${nameOf(element)}`);
      if (element.matches('ion-content') && scrollsPastItsEnd(element)) findings.add('scrolls past its end');
      if (element.matches(BUTTONS) && !element.matches(DISABLED)) buttons.push(element);
    }
    const children = element.shadowRoot?.childNodes ?? (element as HTMLSlotElement).assignedNodes?.() ?? [];
    for (const child of children.length ? children : element.childNodes) {
      if (child instanceof Element) visit(child);
      else if (child instanceof Text && child.data.trim()) measure(child, element);
    }
  }

  /** What hides from the eyes may still make a page longer. */
  function scrollsPastItsEnd(page: Element): boolean {
    const scroller = page.shadowRoot?.querySelector('[part=scroll]');
    if (!scroller || scroller.scrollHeight <= scroller.clientHeight) return false;
    const end = Math.max(...[...page.querySelectorAll('*')].map((one) => one.getBoundingClientRect().bottom));
    const { top } = scroller.getBoundingClientRect();
    return top - scroller.scrollTop + scroller.scrollHeight > end + innerHeight / 4;
  }

  function measure(node: Text, parent: Element): void {
    const range = document.createRange();
    range.selectNodeContents(node);
    const text = node.data.trim().slice(0, 40);
    const ancestors = [...ancestorsOf(parent)];
    // Written for screen readers only.
    if (ancestors.some((one) => one.clientWidth === 1 && one.clientHeight === 1)) return;
    // Texts of one pane lie beside each other; others may be covered for a while.
    const pane = ancestors.find((one) => {
      const { overflowY, position } = getComputedStyle(one);
      return /auto|scroll/.test(overflowY) || position === 'sticky' || one.matches(OVERLAYS);
    });
    for (const box of range.getClientRects()) {
      if (!box.width) continue;
      texts.push({ text, box, pane });
      // The dot between two facts goes where the second one begins a new line.
      if (!parent.ariaHidden && isCut(box, ancestors)) findings.add(`cut off: "${text}"`);
    }
  }

  /** By an element that hides what sticks out of it, or by the edge of the screen. */
  function isCut(box: DOMRect, ancestors: Element[]): boolean {
    let [scrollsX, scrollsY] = [false, false];
    for (const ancestor of ancestors) {
      const { overflowX, overflowY, display } = getComputedStyle(ancestor);
      if (display === 'contents' || display === 'inline') continue;
      const edge = ancestor.getBoundingClientRect();
      const hidesX = /hidden|clip/.test(overflowX);
      const hidesY = /hidden|clip/.test(overflowY);
      if (hidesX && !scrollsX && (box.left < edge.left - TOLERANCE || box.right > edge.right + TOLERANCE)) return true;
      // The air above and below the letters may go.
      const air = box.height / 6;
      if (hidesY && !scrollsY && (box.top < edge.top - air || box.bottom > edge.bottom + air)) return true;
      scrollsX ||= /auto|scroll/.test(overflowX);
      scrollsY ||= /auto|scroll/.test(overflowY);
    }
    return (
      (!scrollsX && (box.left < -TOLERANCE || box.right > innerWidth + TOLERANCE)) ||
      (!scrollsY && (box.top < -TOLERANCE || box.bottom > innerHeight + TOLERANCE))
    );
  }

  function lookForOverlaps(): void {
    for (const [index, one] of texts.entries())
      for (const other of texts.slice(index + 1)) {
        if (one.pane !== other.pane || one.text === other.text) continue;
        const width = Math.min(one.box.right, other.box.right) - Math.max(one.box.left, other.box.left);
        const height = Math.min(one.box.bottom, other.box.bottom) - Math.max(one.box.top, other.box.top);
        const air = Math.min(one.box.height, other.box.height) / 3;
        if (width > TOLERANCE && height > air) findings.add(`on each other: "${one.text}", "${other.text}"`);
      }
  }

  /**
   * Scrolls to the button and looks for what a finger would touch there. Pages may need a moment to see the scroll, and
   * second taps are caught for a while where a dialog has closed.
   */
  async function lookForObstacles(button: HTMLElement): Promise<void> {
    button.scrollIntoView({ block: 'center', behavior: 'instant' });
    for (let frames = 0; frames < 60 && !isReached(button); frames++) await new Promise(requestAnimationFrame);
    if (!isReached(button)) findings.add(`out of reach: ${nameOf(button)}`);
  }

  function isReached(button: HTMLElement): boolean {
    // A link may break into several lines.
    const [{ left, top, width, height }] = button.getClientRects();
    const [x, y] = [left + width / 2, top + height / 2];
    const touched = deepestAt(x, y);
    const above = touched ? [...ancestorsOf(touched)] : [];
    const isBehindOverlay = above.some((one) => one.matches(OVERLAYS) && ![...ancestorsOf(button)].includes(one));
    // The toolkit's elements pass the taps on themselves to the buttons within.
    const host = (button.getRootNode() as ShadowRoot).host as Element | undefined;
    const isTouched = above.some(
      (one) => one === button || one === host || (one.localName === 'label' && one.contains(button)),
    );
    return isTouched || isBehindOverlay;
  }

  function deepestAt(x: number, y: number): Element | null {
    let found = document.elementFromPoint(x, y);
    for (let inner = found; inner;) {
      found = inner;
      const next: Element | null | undefined = inner.shadowRoot?.elementFromPoint(x, y);
      inner = next && next !== inner ? next : null;
    }
    return found;
  }

  function* ancestorsOf(element: Element): Generator<Element> {
    for (let one: Element | null = element; one;) {
      yield one;
      const root: Node = one.getRootNode();
      one = one.assignedSlot ?? one.parentElement ?? (root instanceof ShadowRoot ? root.host : null);
    }
  }

  function nameOf(element: Element): string {
    const host = (element.getRootNode() as ShadowRoot).host as Element | undefined;
    const text = element.getAttribute('aria-label') ?? (element.textContent.trim() || host?.textContent.trim());
    return `${host ? `${host.localName} ` : ''}${element.localName} "${text?.slice(0, 40) ?? ''}"`;
  }
}
