/** Whether an element has a place on the page in front. iPhones can tell directly only since iOS 17.4. */
export const isVisible = (element: Element): boolean =>
  element.checkVisibility?.() ?? element.getClientRects().length > 0;
