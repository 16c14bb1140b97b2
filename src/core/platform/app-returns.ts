import { App } from '@capacitor/app';
import { Browser } from '@capacitor/browser';
import type { PluginListenerHandle } from '@capacitor/core';
import { Observable, filter, merge } from 'rxjs';

/** Speaks when the user comes back to the app: from another one, or from a web page that lay over it. */
export function appReturns(): Observable<unknown> {
  const state$ = listen<{ isActive: boolean }>((next) => App.addListener('appStateChange', next));
  return merge(
    state$.pipe(filter(({ isActive }) => isActive)),
    listen((next) => Browser.addListener('browserFinished', () => next(undefined))),
  );
}

function listen<T>(add: (next: (event: T) => void) => Promise<PluginListenerHandle>): Observable<T> {
  return new Observable((subscriber) => {
    const listener = add((event) => subscriber.next(event));
    return () => void listener.then((handle) => handle.remove());
  });
}
