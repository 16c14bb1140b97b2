import { Component, effect, input, linkedSignal, output, viewChildren } from '@angular/core';
import { deriveDataGridOptions } from '@core/query/create-data-grid-options';
import type { DataGridOptions } from '@core/query/data-grid-options';
import type { AddonWithConfiguration } from './addon-with-configuration';
import { DataGridAddonRendererComponent } from './data-grid-addon-renderer.component';

/** Add-ons in a row, without a grid. They share a copy of the query. */
@Component({
  selector: 'qor-addons-renderer',
  imports: [DataGridAddonRendererComponent],
  template: `
    @for (addon of addons(); track addon.type) {
      <qor-data-grid-addon-renderer [addonWithConfiguration]="addon" (optionsChange)="handleOptionsChange($event)" />
    }
  `,
  styles: `
    :host {
      display: flex;
      flex-wrap: wrap;
      gap: var(--qor-space-2);
    }
  `,
})
export class AddonsRendererComponent {
  readonly addons = input<readonly AddonWithConfiguration[] | null>();
  readonly dataGridOptions = input<DataGridOptions | null>();

  readonly optionsChange = output<DataGridOptions>();

  private readonly renderers = viewChildren(DataGridAddonRendererComponent);
  private readonly latestOptions = linkedSignal({
    source: this.dataGridOptions,
    computation: (options) =>
      options &&
      deriveDataGridOptions({ dataGridOptions: options, filterOptions: { preserveFiltersDefaultFlag: true } }),
    equal: () => false,
  });

  constructor() {
    effect(() => {
      for (const renderer of this.renderers()) renderer.writeOptions(this.latestOptions());
    });
  }

  protected handleOptionsChange(options: DataGridOptions): void {
    this.latestOptions.set(options);
    this.optionsChange.emit(options);
  }
}
