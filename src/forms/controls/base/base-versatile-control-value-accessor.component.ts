import { Component, EventEmitter, Output } from '@angular/core';
import type { NgControl } from '@angular/forms';
import { BehaviorSubject, type Subscription, filter, take } from 'rxjs';
import { ReactiveVersatileControlValueAccessor } from '@kit/versatile/reactive-versatile-control-value-accessor.component';

export type TouchReason = 'MODEL_VALUE_CHANGE' | 'CONTROL_BLUR';

export interface ModelChangeOptions {
  /** For values that the control sets by itself, such as a default: nobody has touched it. */
  isSilent?: boolean;
}

type Callback<T> = (value: T | null | undefined) => void;

/** Carries the value between the form and an input, whichever of the two is there first. */
@Component({ selector: 'qor-base-versatile-control-value-accessor', template: '' })
export abstract class BaseVersatileControlValueAccessor<T = unknown> extends ReactiveVersatileControlValueAccessor {
  private waitingChange?: Subscription;
  private waitingTouch?: Subscription;

  /** The directive that binds the control to the form; none when nothing does. */
  ngControl: NgControl | null = null;

  readonly value$ = new BehaviorSubject<T | null | undefined>(undefined);
  readonly isDisabled$ = new BehaviorSubject(false);
  readonly onChange$ = new BehaviorSubject<Callback<T> | undefined>(undefined);
  readonly onTouch$ = new BehaviorSubject<Callback<T> | undefined>(undefined);

  @Output() readonly controlBlur = new EventEmitter<void>();

  /** Where a value is chosen, not typed, every change also counts as leaving the control. */
  protected readonly isChosen: boolean = false;

  override writeValue(value: T | null | undefined): void {
    super.writeValue(value);
    this.value$.next(value);
  }

  override setDisabledState(isDisabled: boolean): void {
    super.setDisabledState(isDisabled);
    this.isDisabled$.next(isDisabled);
  }

  override registerOnChange(callback: Callback<T>): void {
    super.registerOnChange(callback as Callback<unknown>);
    this.onChange$.next(callback);
  }

  override registerOnTouched(callback: Callback<T>): void {
    super.registerOnTouched(callback as () => void);
    this.onTouch$.next(callback);
  }

  /** The user has entered a value. */
  handleModelChange(value: T | null | undefined, { isSilent }: ModelChangeOptions = {}): void {
    this.value$.next(value);
    this.onChange(value);
    if (!isSilent && this.shouldTriggerOnTouchCallback('MODEL_VALUE_CHANGE')) this.onTouch(value);
    if (this.isChosen) this.handleBlur();
  }

  /** The user has left the input. */
  handleBlur(): void {
    this.controlBlur.emit();
    if (this.shouldTriggerOnTouchCallback('CONTROL_BLUR')) this.onTouch(this.value$.value);
  }

  /** A form control that updates on blur takes its value over with the touch, so the two must come together. */
  protected shouldTriggerOnTouchCallback(reason: TouchReason): boolean {
    const updateOn = this.ngControl?.control?.updateOn;
    return updateOn === (reason === 'MODEL_VALUE_CHANGE' ? 'change' : 'blur');
  }

  protected onChange(value: T | null | undefined): void {
    this.waitingChange?.unsubscribe();
    this.waitingChange = callWhenRegistered(this.onChange$, value);
  }

  protected onTouch(value: T | null | undefined): void {
    this.waitingTouch?.unsubscribe();
    this.waitingTouch = callWhenRegistered(this.onTouch$, value);
  }

  override ngOnDestroy(): void {
    this.value$.complete();
    this.isDisabled$.complete();
    this.onChange$.complete();
    this.onTouch$.complete();
    super.ngOnDestroy();
  }
}

/** At once when the form has said whom to call, else as soon as it does. */
function callWhenRegistered<T>(
  callback$: BehaviorSubject<Callback<T> | undefined>,
  value: T | null | undefined,
): Subscription {
  return callback$
    .pipe(
      filter((callback) => !!callback),
      take(1),
    )
    .subscribe((callback) => callback(value));
}
