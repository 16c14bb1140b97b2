import { Component, type OnDestroy, type OnInit, model, output } from '@angular/core';
import { TranslocoPipe } from '@jsverse/transloco';
import { IonCheckbox } from '@kit/toolkit-fields/ion-checkbox.component';

/** Checks one row, and tells when the row comes and goes. */
@Component({
  selector: 'qor-bulk-actions-item-checkbox',
  imports: [IonCheckbox, TranslocoPipe],
  template: `
    <ion-checkbox
      [aria-label]="'shared.data_grid/actions.select_row.val' | transloco"
      [checked]="itemChecked()"
      (ionChange)="itemChecked.set($event.detail.checked)"
    />
  `,
  styles: `
    :host,
    ion-checkbox {
      display: grid;
      place-items: center;
      width: var(--qor-touch-target);
      height: var(--qor-touch-target);
    }
  `,
})
export class BulkActionsItemCheckboxComponent implements OnInit, OnDestroy {
  readonly itemChecked = model(false);
  readonly itemRenderedChange = output<boolean>();

  ngOnInit(): void {
    this.itemRenderedChange.emit(true);
  }

  ngOnDestroy(): void {
    this.itemRenderedChange.emit(false);
  }
}
