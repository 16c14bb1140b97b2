/*
 * Shows one entry of a record that is keyed by language, and a button whose menu changes the
 * language. The choice isn't kept here but in SelectedReplicationService: an action in the menu
 * writes to it, and the new selection comes back to the components under the same provider. The
 * service has to be provided further up.
 */
import { Component, ErrorHandler, computed, inject, input } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { reportFailure } from '@core/errors/report-failure';

import { ButtonComponent } from '@kit/button/button.component';
import { DynamicContentValueComponent } from '@kit/dynamic-content-value/dynamic-content-value.component';
import type { DynamicContentValueItem } from '@kit/dynamic-content/dynamic-content-value-item';
import { ClickDropdownDirective } from '@kit/dropdown/click-dropdown.directive';
import { SelectedReplicationService } from './selected-replication.service';

/** A value that the club keeps in several languages, with a button to choose another one. */
@Component({
  selector: 'qor-replicated-value',
  imports: [ButtonComponent, ClickDropdownDirective, DynamicContentValueComponent],
  template: `
    @if (item(); as item) {
      <div><qor-dynamic-content-value [item]="item" /></div>
      <qor-button color="systemContrast" fill="transparent" size="small" [qorClickDropdown]="choices()">{{
        selected()
      }}</qor-button>
    }
  `,
  styles: `
    :host {
      display: flex;
      align-items: center;
      gap: var(--qor-space-2);
    }

    div {
      flex: 1;
      min-width: 0;
    }
  `,
})
export class ReplicatedValueComponent {
  /** By the id of the language. */
  readonly value = input<Readonly<Record<string, unknown>> | null>();
  /** The type of the value in each language. */
  readonly dataTypeName = input<string>();

  private readonly replications = inject(SelectedReplicationService);
  private readonly errorHandler = inject(ErrorHandler);

  /**
   * Undefined until a language has been selected. The service replays the latest selection, so a
   * value created later starts with it.
   */
  protected readonly selected = toSignal(this.replications.selectedReplication$);

  /**
   * Empty until the languages have arrived, so a value can already be shown while its menu has no
   * choices.
   */
  private readonly definitions = toSignal(
    this.replications.availableMultilingualReplicationDefinitions$.pipe(reportFailure(this.errorHandler)),
    { initialValue: [] },
  );

  /**
   * Without a record, a type or a selection nothing is drawn, not even the button. A record that
   * merely lacks the language still gives an item: { en: 'Form' } with cs selected has the value
   * undefined, and the button stays.
   */
  protected readonly item = computed((): DynamicContentValueItem | undefined => {
    const [value, dataTypeName, selected] = [this.value(), this.dataTypeName(), this.selected()];
    return value && dataTypeName && selected ? { dataTypeName, value: value[selected] } : undefined;
  });

  /**
   * Computed from the selection too, so the mark moves to the new language when any value under
   * the same service changes it.
   */
  protected readonly choices = computed(() =>
    this.definitions().map(({ replicationId }) => ({
      title: replicationId,
      isSelected: replicationId === this.selected(),
      action: () => this.replications.selectReplication(replicationId),
    })),
  );
}
