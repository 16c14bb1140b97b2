import { Observable } from 'rxjs';

/** Speaks once the element is on the screen: at once, or when the page that hides it has gone. */
export function whenShown(element: Element): Observable<void> {
  return new Observable((listener) => {
    const observer = new IntersectionObserver((entries) => {
      if (!entries.some(({ isIntersecting }) => isIntersecting)) return;
      listener.next();
      listener.complete();
    });
    observer.observe(element);
    return () => observer.disconnect();
  });
}
