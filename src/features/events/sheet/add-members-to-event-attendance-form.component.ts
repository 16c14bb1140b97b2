import { Component, computed, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { ReactiveFormsModule } from '@angular/forms';
import { IonItem } from '@ionic/angular/ion-item';
import { TranslocoPipe } from '@jsverse/transloco';
import { sortBy } from '@core/lib/sort-by';
import { CheckboxControlShellComponent } from '@forms/controls/checkbox/checkbox-control-shell.component';
import { BaseFormComponent } from '@forms/form-base/base-form.component';
import type { ModalForm } from '@forms/modal-form/modal-form';
import { ModalFormFooterComponent } from '@forms/modal-form/modal-form-footer.component';
import { ButtonComponent } from '@kit/button/button.component';
import { ItemListComponent } from '@kit/item-list/item-list.component';
import type { EventAttendance } from '../records/event-attendance';

/** Picks people of the event's teams who weren't expected but came. */
@Component({
  selector: 'qor-add-members-to-event-attendance-form',
  imports: [
    ButtonComponent,
    CheckboxControlShellComponent,
    IonItem,
    ItemListComponent,
    ModalFormFooterComponent,
    ReactiveFormsModule,
    TranslocoPipe,
  ],
  template: `
    <qor-item-list>
      @for (row of rows(); track row.member_id) {
        <ion-item>
          <qor-checkbox-control [formControl]="form.controls[row.member_id]" [label]="row.member?.full_name" />
        </ion-item>
      }
    </qor-item-list>
    <qor-modal-form-footer>
      <qor-button (click)="submitForm()"
        >{{ 'shared/actions.add.val' | transloco }} {{ ticked().length ? '(' + ticked().length + ')' : '' }}</qor-button
      >
    </qor-modal-form-footer>
  `,
  styles: `
    :host {
      display: block;
      padding: var(--qor-space-4);
    }
  `,
})
export class AddMembersToEventAttendanceFormComponent
  extends BaseFormComponent<readonly EventAttendance[]>
  implements ModalForm<readonly EventAttendance[]>
{
  readonly form = this.formBuilder.nonNullable.record<boolean>({});

  protected readonly rows = signal<readonly EventAttendance[]>([]);
  private readonly ticks = toSignal(this.form.valueChanges, { initialValue: this.form.value });
  protected readonly ticked = computed(() => {
    const ticks = this.ticks();
    return this.rows().filter(({ member_id }) => ticks[member_id]);
  });

  setDefaults(rows: readonly EventAttendance[]): void {
    for (const { member_id } of rows) this.form.addControl(`${member_id}`, this.formBuilder.nonNullable.control(false));
    this.rows.set(sortBy([...rows]).asc(({ member }) => member?.full_name));
  }

  submitForm(): void {
    this.emitValue(this.ticked());
  }
}
