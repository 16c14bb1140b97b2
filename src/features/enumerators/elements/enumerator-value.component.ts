import { Component, ErrorHandler, computed, inject, input } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { catchError, of, switchMap } from 'rxjs';
import { DebugError } from '@core/errors/debug-error';
import { findOptionLabel } from '@core/records/find-option-label';
import { EnumeratorsApiService } from '../api/enumerators-api.service';
import { isEnumeratorName } from '../enumerator-name';
import { EnumeratorsModule } from '../enumerators.module';

/** A value of one of the gateway's code lists, as people read it. */
@Component({
  selector: 'qor-enumerator-value',
  imports: [EnumeratorsModule],
  template: `{{ label() }}`,
})
export class EnumeratorValueComponent {
  private readonly enumerators = inject(EnumeratorsApiService);
  private readonly errorHandler = inject(ErrorHandler);

  readonly value = input<string | number | null>();
  readonly enumeratorName = input<string | null>();
  /** What the value is; labels are found either way. */
  readonly enumeratorType = input<'string' | 'number'>('string');

  /** Without the list the value stands for itself. */
  private readonly options = toSignal(
    toObservable(this.enumeratorName).pipe(
      switchMap((name) => {
        if (isEnumeratorName(name)) return this.enumerators.getSingle(name).pipe(catchError(() => of([])));
        this.reportUnknownName(name);
        return of(null);
      }),
    ),
  );
  protected readonly label = computed(() => {
    const options = this.options();
    return options && findOptionLabel(this.value(), options);
  });

  private reportUnknownName(name: unknown): void {
    this.errorHandler.handleError(
      new DebugError('Using unknown enumerator withing EnumeratorValueComponent', { enumerator_name: name }),
    );
  }
}
