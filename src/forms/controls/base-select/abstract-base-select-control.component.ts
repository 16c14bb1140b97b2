import { Component, Input } from '@angular/core';
import { type Observable, Subject, combineLatest, defer, distinctUntilChanged, map, startWith, switchMap } from 'rxjs';
import { BaseVersatileFormControl } from '@forms/controls/base/base-versatile-form-control.component';
import type { SelectControlOption, SelectMode } from '@forms/controls/select/select-control-option';

/**
 * Base of selects that know their own options. A subclass gives them as a stream and shows itself:
 *
 *     template: `<qor-base-select-control [abstractControl]="this" />`
 */
@Component({ selector: 'qor-abstract-base-select-control', template: '' })
export abstract class AbstractBaseSelectControl extends BaseVersatileFormControl {
  abstract readonly options$: Observable<readonly SelectControlOption[]>;

  @Input() mode: SelectMode = 'default';
  @Input() allowClear = false;
  @Input() showAsDisabledWhenOptionsAreEmpty = false;

  /** Somebody wants to choose now. */
  readonly focus$ = new Subject<void>();

  /** Options that are still on their way are none yet. */
  private readonly hasOptions$ = defer(() => this.options$).pipe(
    startWith([]),
    map(({ length }) => length > 0),
  );

  readonly isDisabledInUI$ = this.changes$.pipe(
    startWith(null),
    map(() => this.showAsDisabledWhenOptionsAreEmpty),
    distinctUntilChanged(),
    switchMap((needsOptions) => combineLatest([this.isDisabled$, needsOptions ? this.hasOptions$ : [true]])),
    map(([isDisabled, hasOptions]) => isDisabled || !hasOptions),
  );

  protected override readonly isChosen = true;

  override ngOnDestroy(): void {
    super.ngOnDestroy();
    this.focus$.complete();
  }

  protected override focusHandler(): void {
    this.focus$.next();
  }
}
