import { AsyncPipe } from '@angular/common';
import { Component, ErrorHandler, Input, inject, signal, viewChildren } from '@angular/core';
import { FormArray, FormControl, FormGroup, NG_VALUE_ACCESSOR, ReactiveFormsModule } from '@angular/forms';
import { EMPTY, type Observable, ReplaySubject, defer, filter, map, startWith, switchMap, take, takeUntil } from 'rxjs';
import { reportFailure } from '@core/errors/report-failure';
import { isBlank } from '@core/lib/is-blank';
import { takeUntilDestroyed } from '@core/lib/take-until-destroyed';
import { BaseVersatileFormControl } from '@forms/controls/base/base-versatile-form-control.component';
import type { ControlComponentConfiguration } from '@forms/controls/dynamic-control/control-component-configuration';
import { DynamicControlDirective } from '@forms/controls/dynamic-control/dynamic-control.directive';
import { PickerFieldComponent } from '@forms/controls/picker-field/picker-field.component';
import type { HierarchyData } from './hierarchy-data';
import { HierarchyDynamicControlParamsConfigurationPipe } from './hierarchy-dynamic-control-params-configuration.pipe';

type Level = FormControl<number | null>;

/** Chooses a record of a tree, level by level. The value is the id of the last one chosen. */
@Component({
  selector: 'qor-hierarchy-fulltext-select-control',
  imports: [
    AsyncPipe,
    DynamicControlDirective,
    HierarchyDynamicControlParamsConfigurationPipe,
    PickerFieldComponent,
    ReactiveFormsModule,
  ],
  template: `
    @if (isDisabled$ | async) {
      <qor-picker-field [control]="this" [isDisabled]="true" [text]="path$ | async" />
    } @else if (fulltextSelectControlComponent) {
      <div class="levels" [formGroup]="internalForm">
        <ng-container formArrayName="hierarchy">
          @for (level of levels(); track level) {
            <ng-container
              [qorDynamicControl]="
                fulltextSelectControlComponent
                  | hierarchyDynamicControlParamsConfiguration
                    : {
                        parentId: $first ? null : levels()[$index - 1].value,
                        childPlaceholder,
                        ngControlForValidationStatus: $first ? (ngControlForValidationStatus ?? ngControl) : null,
                        injector,
                      }
              "
              [qorDynamicControlName]="$index"
            />
          }
        </ng-container>
      </div>
    }
  `,
  styles: `
    :host {
      display: block;
    }

    .levels {
      display: grid;
      gap: var(--qor-space-2);
    }
  `,
  providers: [{ provide: NG_VALUE_ACCESSOR, useExisting: HierarchyFulltextSelectControlComponent, multi: true }],
})
export class HierarchyFulltextSelectControlComponent extends BaseVersatileFormControl<number> {
  private readonly errorHandler = inject(ErrorHandler);
  private readonly controls = viewChildren(DynamicControlDirective);
  private readonly written$ = new ReplaySubject<void>(1);
  private readonly hierarchy = new FormArray<Level>([new FormControl(null)]);
  /** The levels before the latest change. */
  private knownIds: readonly (number | null)[] = [null];

  /** The select that every level shows. */
  @Input() fulltextSelectControlComponent?: ControlComponentConfiguration | null;
  /** Finds the record of the current value and those above it; null when there is none. */
  @Input() hierarchyControlsDataFn$?: () => Observable<HierarchyData | null>;
  @Input() childPlaceholder?: string | null;

  protected override readonly isChosen = true;
  protected readonly internalForm = new FormGroup({ hierarchy: this.hierarchy });
  protected readonly levels = signal<readonly Level[]>(this.hierarchy.controls);

  protected readonly path$ = this.written$.pipe(
    startWith(null),
    switchMap(() => this.loadData()),
    map((data) => data && [...(data.ancestors ?? []).map(({ model }) => model?.name), data.name].join(' / ')),
  );

  override ngOnInit(): void {
    super.ngOnInit();
    this.written$
      .pipe(
        switchMap(() => this.loadData().pipe(takeUntil(this.hierarchy.valueChanges))),
        takeUntilDestroyed({ destroyRef: this.destroyRef }),
      )
      .subscribe((data) => this.showRecord(data));
    this.hierarchy.valueChanges
      .pipe(takeUntilDestroyed({ destroyRef: this.destroyRef }))
      .subscribe((ids) => this.takeChoice(ids));
  }

  override writeValue(id: number | null | undefined): void {
    super.writeValue(id);
    this.written$.next();
  }

  protected override focusHandler(): void {
    this.controls()[0]?.focus();
  }

  /** A record that can't be asked for leaves everything as it is. */
  private loadData(): Observable<HierarchyData | null> {
    return defer(() => this.hierarchyControlsDataFn$?.() ?? EMPTY).pipe(
      take(1),
      // A broken answer is no record either.
      filter((data) => !data || !isBlank(data.id)),
      reportFailure(this.errorHandler),
    );
  }

  private showRecord(data: HierarchyData | null): void {
    if (!data && this.knownIds.some((id) => !isBlank(id))) this.handleModelChange(null);
    const ids = data ? [...(data.ancestors ?? []).map(({ model }) => model?.id ?? null), data.id] : [];
    this.setLevels([...ids, null]);
  }

  /** The first level that differs is the one that the user has changed. */
  private takeChoice(ids: readonly (number | null)[]): void {
    const changed = ids.findIndex((id, index) => id !== this.knownIds[index]);
    if (changed < 0) return;
    const id = ids[changed];
    const above = ids.slice(0, changed);
    this.setLevels(isBlank(id) ? [...above, null] : [...above, id, null]);
    this.handleModelChange(isBlank(id) ? (above.at(-1) ?? null) : id);
  }

  /** Keeps the selects of the levels that stay. */
  private setLevels(ids: readonly (number | null)[]): void {
    this.knownIds = ids;
    while (this.hierarchy.length > ids.length) this.hierarchy.removeAt(-1, { emitEvent: false });
    while (this.hierarchy.length < ids.length) this.hierarchy.push(new FormControl(null), { emitEvent: false });
    this.hierarchy.setValue([...ids], { emitEvent: false });
    this.levels.set([...this.hierarchy.controls]);
  }
}
