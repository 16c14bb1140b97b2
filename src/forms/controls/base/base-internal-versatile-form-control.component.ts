import { Component, DestroyRef, Input, type TemplateRef, ViewChild, inject } from '@angular/core';
import type { AbstractControl, NgControl } from '@angular/forms';
import { customAlphabet } from 'nanoid';
import { type Observable, distinctUntilChanged, filter, map, of, shareReplay, startWith, switchMap, timer } from 'rxjs';
import { takeUntilDestroyed } from '@core/lib/take-until-destroyed';
import { blurRenderedInstance } from '@kit/versatile/blur-rendered-instance';
import { focusRenderedInstance } from '@kit/versatile/focus-rendered-instance';
import { StreamInput } from '@kit/versatile/stream-input';
import { VersatileControlValueAccessorComponentRendererDirective } from '@kit/versatile/versatile-control-value-accessor-component-renderer.directive';
import { BaseVersatileControlValueAccessor } from './base-versatile-control-value-accessor.component';
import type { AdditionalIcon, DescribedFormControl } from './described-form-control';

const createId = customAlphabet('ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789', 12);

/** What all form controls have in common: the texts around them, the validity they show, and the focus. */
@Component({ selector: 'qor-base-internal-versatile-form-control', template: '' })
export abstract class BaseInternalVersatileFormControl<T = unknown>
  extends BaseVersatileControlValueAccessor<T>
  implements DescribedFormControl
{
  private ownLabel?: string | null;

  protected readonly destroyRef = inject(DestroyRef);

  /** Shells show another control in their place; everything else has none. */
  @StreamInput()
  @ViewChild(VersatileControlValueAccessorComponentRendererDirective)
  protected readonly versatileComponentRendererDirective$!: Observable<
    VersatileControlValueAccessorComponentRendererDirective | undefined
  >;

  readonly _id = createId();

  @Input() get label(): string | null | undefined {
    return this.ownLabel;
  }
  set label(label: string | null | undefined) {
    this.ownLabel = label;
  }

  /** Above the input instead of beside it, where there is room beside it. */
  @Input() labelOnTop = false;
  @Input() placeholder?: string | null;
  @Input() inputSize = 'default';
  @Input() helpText?: string | TemplateRef<unknown> | null = null;
  @Input() toolTip?: string | null = null;
  @Input() addOnBefore?: string | TemplateRef<unknown> | null;
  @Input() addOnAfter?: string | TemplateRef<unknown> | null;
  /** What the phone may fill in, by the names of the `autocomplete` attribute. */
  @Input() autoComplete = 'off';
  /** Shows the validity of another control in place of its own. */
  @Input() ngControlForValidationStatus?: NgControl | null;
  @Input() mobileKeyboardEnterKeyType?: 'done' | 'enter' | 'go' | 'next' | 'previous' | 'search' | 'send';
  /** A warning that doesn't make the value wrong. */
  @Input() additionalError?: string | null;
  @Input() additionalIcons?: readonly AdditionalIcon[] | null;
  @Input() hideRequiredAsterisk = false;

  /** Later, for the directives of a form find their controls only after the elements stand. */
  readonly validationControl$ = this.changes$.pipe(
    filter((changes) => 'ngControlForValidationStatus' in changes),
    startWith(null),
    switchMap(() => timer(0)),
    map(() => this.validationControl),
  );

  /** Wrong, and no longer untouched by the user or the form. */
  readonly isControlInvalid$ = this.validationControl$.pipe(
    switchMap((control) => (control ? isInvalidAndDirty(control) : of(false))),
    distinctUntilChanged(),
    shareReplay({ bufferSize: 1, refCount: true }),
  );

  get validationControl(): AbstractControl | null {
    return (this.ngControlForValidationStatus ?? this.ngControl)?.control ?? null;
  }

  /** Later, so that it also works for a control that has just been shown. */
  focus(): void {
    setTimeout(() => this.focusHandler());
  }

  blur(): void {
    setTimeout(() => this.blurHandler());
  }

  protected focusHandler(): void {
    focusRenderedInstance(this.versatileComponentRendererDirective$)
      .pipe(takeUntilDestroyed({ destroyRef: this.destroyRef }))
      .subscribe();
  }

  protected blurHandler(): void {
    blurRenderedInstance(this.versatileComponentRendererDirective$)
      .pipe(takeUntilDestroyed({ destroyRef: this.destroyRef }))
      .subscribe();
  }
}

function isInvalidAndDirty(control: AbstractControl): Observable<boolean> {
  return control.statusChanges.pipe(
    startWith(control.status),
    map((status) => status === 'INVALID' && control.dirty),
  );
}
