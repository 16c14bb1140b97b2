/*
 * Remembers the latest argument of each of the four calls that a form makes on its control, and
 * hands it to whoever subscribes later. An entry that was overwritten before that is not replayed.
 * Completing the streams on destruction ends their subscriptions.
 */
import { Component } from '@angular/core';
import type { ControlValueAccessor } from '@angular/forms';
import { ReplaySubject } from 'rxjs';
import { BaseVersatileComponent } from './base-versatile.component';

/** Base of form controls: keeps what the form says until somebody listens. */
@Component({ selector: 'qor-reactive-versatile-control-value-accessor', template: '' })
export abstract class ReactiveVersatileControlValueAccessor<T = unknown>
  extends BaseVersatileComponent
  implements ControlValueAccessor
{
  readonly writeValue$ = new ReplaySubject<T>(1);
  readonly setDisabledState$ = new ReplaySubject<boolean>(1);
  readonly registerOnChange$ = new ReplaySubject<(value: T) => void>(1);
  readonly registerOnTouched$ = new ReplaySubject<() => void>(1);

  writeValue(value: T): void {
    this.writeValue$.next(value);
  }

  setDisabledState(isDisabled: boolean): void {
    this.setDisabledState$.next(isDisabled);
  }

  registerOnChange(callback: (value: T) => void): void {
    this.registerOnChange$.next(callback);
  }

  registerOnTouched(callback: () => void): void {
    this.registerOnTouched$.next(callback);
  }

  override ngOnDestroy(): void {
    super.ngOnDestroy();
    // A completed stream still replays its last entry to a late subscriber, but a call from the
    // form after this point changes nothing.
    this.registerOnChange$.complete();
    this.registerOnTouched$.complete();
    this.writeValue$.complete();
    this.setDisabledState$.complete();
  }
}
