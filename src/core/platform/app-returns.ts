import { App } from '@capacitor/app';
import { Browser } from '@capacitor/browser';
import type { PluginListenerHandle } from '@capacitor/core';
import { Observable, filter, merge, switchMap } from 'rxjs';
import { whenShown } from '@core/lib/when-shown';

/** Speaks when the user comes back to the app: from another one, or from a web page that lay over it. */
export function appReturns(): Observable<unknown> {
  const state$ = listen<{ isActive: boolean }>((next) => App.addListener('appStateChange', next));
  return merge(
    state$.pipe(filter(({ isActive }) => isActive)),
    listen((next) => Browser.addListener('browserFinished', () => next(undefined))),
  );
}

/** The same, once the element is on the screen: a page beneath others waits until somebody looks at it. */
export const returnsTo = (element: Element): Observable<void> => appReturns().pipe(switchMap(() => whenShown(element)));

function listen<T>(add: (next: (event: T) => void) => Promise<PluginListenerHandle>): Observable<T> {
  return new Observable((subscriber) => {
    const listener = add((event) => subscriber.next(event));
    return () => void listener.then((handle) => handle.remove());
  });
}
