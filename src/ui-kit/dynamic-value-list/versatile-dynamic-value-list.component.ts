import { Component, Input } from '@angular/core';
import { BehaviorSubject, type Observable, combineLatest, debounceTime, map, of, switchMap } from 'rxjs';
import type { DynamicComponentSource } from '@kit/dynamic-content/dynamic-component-data';
import { BaseVersatileComponent } from '@kit/versatile/base-versatile.component';
import type { DynamicValueListItem } from './dynamic-value-list-item';

/** What every look of the value list has in common. */
@Component({ selector: 'qor-versatile-dynamic-value-list', template: '' })
export abstract class VersatileDynamicValueListComponent extends BaseVersatileComponent {
  protected readonly values$ = new BehaviorSubject<readonly DynamicValueListItem[]>([]);

  @Input() heading?: string | null;
  @Input() hideLastDivider = false;
  /** How the values of each type are shown. */
  @Input() dynamicContentValues?: Readonly<Record<string, DynamicComponentSource>>;

  /** A heading over nothing is left out. */
  readonly showHeading$: Observable<boolean> = this.values$.pipe(
    switchMap((values) => (values.length ? combineLatest(values.map(isShown)) : of([]))),
    debounceTime(0),
    map((shown) => shown.includes(true)),
  );

  @Input() set values(values: readonly DynamicValueListItem[]) {
    this.values$.next(values);
  }

  get values(): readonly DynamicValueListItem[] {
    return this.values$.value;
  }

  override ngOnDestroy(): void {
    super.ngOnDestroy();
    this.values$.complete();
  }
}

function isShown({ params, isAvailable$ = of(true), isEmptyValueVisible }: DynamicValueListItem): Observable<boolean> {
  const hasContent = isEmptyValueVisible === true || (params['value'] ?? null) !== null;
  return isAvailable$.pipe(map((isAvailable) => isAvailable && hasContent));
}
