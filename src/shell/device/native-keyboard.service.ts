import { DOCUMENT, Injectable, inject } from '@angular/core';
import { Capacitor, type PluginListenerHandle } from '@capacitor/core';
import { Keyboard } from '@capacitor/keyboard';
import { Observable, defer, distinctUntilChanged, fromEvent, map, merge, shareReplay, startWith } from 'rxjs';
import type { KeyboardService } from '@core/platform/keyboard.service';

const TEXT_FIELDS = 'textarea, input:not([type=button], [type=checkbox], [type=file], [type=radio], [type=submit])';

@Injectable({ providedIn: 'root' })
export class NativeKeyboardService implements KeyboardService {
  private readonly document = inject(DOCUMENT);

  readonly isVisible$ = (Capacitor.isNativePlatform() ? watchKeyboard() : this.watchFocus()).pipe(
    distinctUntilChanged(),
    shareReplay({ bufferSize: 1, refCount: true }),
  );

  /** A browser doesn't tell, but its keyboard comes and goes with the focus of a text field. */
  private watchFocus(): Observable<boolean> {
    return defer(() =>
      merge(
        fromEvent(this.document, 'focusin').pipe(map(({ target }) => isTextField(target))),
        fromEvent(this.document, 'focusout').pipe(map(() => false)),
      ).pipe(startWith(isTextField(this.document.activeElement))),
    );
  }
}

function isTextField(target: EventTarget | null): boolean {
  return target instanceof HTMLElement && (target.isContentEditable || target.matches(TEXT_FIELDS));
}

function watchKeyboard(): Observable<boolean> {
  return new Observable<boolean>((subscriber) => {
    const listeners: Promise<PluginListenerHandle>[] = [
      Keyboard.addListener('keyboardDidShow', () => subscriber.next(true)),
      Keyboard.addListener('keyboardWillHide', () => subscriber.next(false)),
    ];
    return () => listeners.forEach((listener) => void listener.then((handle) => handle.remove()));
  }).pipe(startWith(false));
}
