import {
  Component,
  DestroyRef,
  type OnInit,
  ViewChild,
  ViewContainerRef,
  inject,
  input,
  output,
  signal,
} from '@angular/core';
import { ReplaySubject, debounceTime } from 'rxjs';
import { takeUntilDestroyed } from '@core/lib/take-until-destroyed';
import type { DataGridOptions } from '@core/query/data-grid-options';
import type { TableHeadCell } from '@data-grid/table/table-head-cell';
import type { AddonWithConfiguration } from './addon-with-configuration';
import type { BaseDataGridAddonComponent } from './base-data-grid-addon.component';

/** Shows one add-on and passes on what it and its grid have to say. */
@Component({
  selector: 'qor-data-grid-addon-renderer',
  template: `<ng-container #place />`,
  host: { '[hidden]': 'isHidden()' },
})
export class DataGridAddonRendererComponent implements OnInit {
  private readonly destroyRef = inject(DestroyRef);
  private readonly options$ = new ReplaySubject<DataGridOptions>(1);

  readonly addonWithConfiguration = input.required<AddonWithConfiguration>();

  readonly optionsChange = output<DataGridOptions>();
  readonly additionalHeadCells = output<TableHeadCell[]>();

  protected readonly isHidden = signal(false);

  @ViewChild('place', { read: ViewContainerRef, static: true }) private readonly place!: ViewContainerRef;

  ngOnInit(): void {
    const { type, configuration } = this.addonWithConfiguration();
    if (!type) return;
    const { instance: addon, changeDetectorRef } = this.place.createComponent<BaseDataGridAddonComponent>(type);
    addon.acceptConfiguration(configuration);
    changeDetectorRef.detectChanges();
    addon.optionsChange.subscribe((options) => this.optionsChange.emit(options));
    addon.dataGridAddonVisibility.subscribe((isVisible) => this.isHidden.set(!isVisible));
    // Several writes in a row reach the add-on once, with the latest query.
    this.options$
      .pipe(debounceTime(0), takeUntilDestroyed({ destroyRef: this.destroyRef }))
      .subscribe((options) => addon.writeOptions(options));
    const cells = addon.provideAdditionalHeadCells();
    if (cells.length) this.additionalHeadCells.emit(cells);
  }

  writeOptions(options: DataGridOptions | null | undefined): void {
    if (options) this.options$.next(options);
  }
}
