import { Component, ErrorHandler, Input, type TemplateRef, inject } from '@angular/core';
import { NG_VALUE_ACCESSOR } from '@angular/forms';
import { type Observable, defer, filter, map, of, startWith, switchMap } from 'rxjs';
import { reportFailure } from '@core/errors/report-failure';
import { retryWithoutAnswer } from '@core/errors/retry-without-answer';
import { shareUntilDestroyed } from '@core/lib/share-until-destroyed';
import { toSelectOptions } from '@core/records/to-select-options';
import { AbstractBaseSelectControl } from '@forms/controls/base-select/abstract-base-select-control.component';
import { BaseSelectControl } from '@forms/controls/base-select/base-select-control.component';
import type { SelectControlOption } from '@forms/controls/select/select-control-option';
import { EnumeratorsApiService } from '../api/enumerators-api.service';
import type { EnumeratorName } from '../enumerator-name';
import { EnumeratorsModule } from '../enumerators.module';

const OPTION_INPUTS = ['enumerator', 'enumeratorType', 'modificationFunction', 'disabledOptionIds'];

type Options = readonly SelectControlOption[];

/** Chooses among the values of one of the gateway's code lists. */
@Component({
  selector: 'qor-enumerator-control',
  imports: [BaseSelectControl, EnumeratorsModule],
  template: `
    <qor-base-select-control
      [abstractControl]="this"
      [allowSearch]="true"
      [clearSelectedValueLabel]="clearSelectedValueLabel"
      [customOptionTemplate]="customOptionTemplate"
    />
  `,
  providers: [{ provide: NG_VALUE_ACCESSOR, useExisting: EnumeratorControlComponent, multi: true }],
})
export class EnumeratorControlComponent extends AbstractBaseSelectControl {
  private readonly enumerators = inject(EnumeratorsApiService);
  private readonly errorHandler = inject(ErrorHandler);

  @Input() enumerator?: EnumeratorName | null;
  /** What the form holds. */
  @Input() enumeratorType: 'string' | 'number' = 'string';
  /** Leaves options out, adds some or renames them. */
  @Input() modificationFunction?: ((options: Options) => Options) | null;
  /** Of the type that the form holds. */
  @Input() disabledOptionIds?: readonly unknown[] | null;
  @Input() customOptionTemplate?: TemplateRef<unknown> | null;
  @Input() clearSelectedValueLabel?: string | null;

  override readonly options$ = this.changes$.pipe(
    filter((changes) => OPTION_INPUTS.some((name) => name in changes)),
    startWith(null),
    switchMap(() => this.loadOptions()),
    shareUntilDestroyed(),
  );

  private loadOptions(): Observable<Options> {
    const { enumerator } = this;
    if (!enumerator) return of([]);
    return defer(() => this.enumerators.getSingle(enumerator)).pipe(
      // Nobody taps a select again because its options are missing.
      retryWithoutAnswer(),
      map((items) => toSelectOptions(items).map((option) => ({ ...option, value: this.toFormValue(option.value) }))),
      map((options) => this.modificationFunction?.(options) ?? options),
      map((options) => options.map((option) => ({ ...option, isDisabled: this.isDisabledOption(option) }))),
      reportFailure(this.errorHandler, of([])),
    );
  }

  private toFormValue(value: unknown): unknown {
    return this.enumeratorType === 'number' ? Number(value) : value;
  }

  private isDisabledOption({ value }: SelectControlOption): boolean {
    return !!this.disabledOptionIds?.includes(value);
  }
}
