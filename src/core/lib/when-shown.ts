import { Observable } from 'rxjs';

/** Speaks once the element, or the content of the page, is on the screen: at once, or when the page that hides it has gone. */
export function whenShown(element: Element): Observable<void> {
  return new Observable((listener) => {
    const observer = new IntersectionObserver((entries) => {
      if (!entries.some(({ isIntersecting }) => isIntersecting)) return;
      listener.next();
      listener.complete();
    });
    // A page that was left keeps its own box, unlike what it holds.
    observer.observe(element.querySelector(':scope > ion-content') ?? element);
    return () => observer.disconnect();
  });
}

/** Speaks each time the element is on the screen again after a page had hidden it. What was only scrolled away doesn't count. */
export function whenShownAgain(element: Element): Observable<void> {
  return new Observable((listener) => {
    let wasShown = false;
    let wasHidden = false;
    const observer = new IntersectionObserver(([{ isIntersecting, boundingClientRect }]) => {
      if (isIntersecting && wasHidden) listener.next();
      wasHidden = wasShown && !boundingClientRect.height;
      wasShown ||= isIntersecting;
    });
    observer.observe(element);
    return () => observer.disconnect();
  });
}
