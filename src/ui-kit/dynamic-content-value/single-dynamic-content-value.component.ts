import { AsyncPipe } from '@angular/common';
import { Component, ErrorHandler, Injector, computed, inject, input } from '@angular/core';
import { pendingUntilEvent, toObservable } from '@angular/core/rxjs-interop';
import { defer, from, of, switchMap } from 'rxjs';
import { reportFailure } from '@core/errors/report-failure';
import type {
  ComponentParams,
  DynamicComponentData,
  DynamicComponentSource,
} from '@kit/dynamic-content/dynamic-component-data';
import { DynamicContentValueComponentDirective } from '@kit/dynamic-content/dynamic-content-value-component.directive';
import { EmptyDynamicContentValueComponent } from './empty-dynamic-content-value.component';

/** One value in its renderer, or the label of a missing one. */
@Component({
  selector: 'qor-single-dynamic-content-value',
  imports: [AsyncPipe, DynamicContentValueComponentDirective, EmptyDynamicContentValueComponent],
  template: `
    @if (!hasValue()) {
      <qor-empty-dynamic-content-value />
    } @else if (resolvedData$ | async; as data) {
      <ng-container
        [qorDynamicContentValueComponent]="data.component"
        [qorDynamicContentValueComponentModule]="data.module"
        [qorDynamicContentValueComponentInjector]="data.parentInjector"
        [qorDynamicContentValueComponentParams]="componentParams() ?? {}"
      />
    }
  `,
})
export class SingleDynamicContentValueComponent {
  readonly componentData = input.required<DynamicComponentSource>();
  readonly componentParams = input<ComponentParams | null>();

  private readonly errorHandler = inject(ErrorHandler);
  private readonly injector = inject(Injector);

  protected readonly hasValue = computed(() => {
    const value = this.componentParams()?.['value'];
    return value !== null && value !== undefined;
  });

  protected readonly resolvedData$ = toObservable(this.componentData).pipe(switchMap((source) => this.resolve(source)));

  private resolve(source: DynamicComponentSource) {
    if (typeof source !== 'function') return of<DynamicComponentData>(source);
    return defer(() => from(source())).pipe(pendingUntilEvent(this.injector), reportFailure(this.errorHandler));
  }
}
