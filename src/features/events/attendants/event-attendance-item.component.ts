import { Component, computed, input } from '@angular/core';
import { IonItem } from '@ionic/angular/ion-item';
import { ItemListComponent } from '@kit/item-list/item-list.component';
import type { EventAttendance } from '../records/event-attendance';
import { AttendantComponent } from './attendant.component';
import { EventAttendanceRole } from './event-attendance-role';

/** Whose attendance a dialog is about. */
@Component({
  selector: 'qor-event-attendance-item',
  imports: [AttendantComponent, IonItem, ItemListComponent],
  template: `
    @if (eventAttendance(); as attendance) {
      <qor-item-list [isSingle]="true">
        <ion-item><qor-attendant [eventAttendance]="attendance" [role]="role()" /></ion-item>
      </qor-item-list>
    }
  `,
  styles: `
    :host {
      display: block;
    }

    :host(.margin) {
      margin-block: var(--qor-space-4);
    }
  `,
  host: { '[class.margin]': 'useMargin()' },
})
export class EventAttendanceItemComponent {
  readonly eventAttendance = input<EventAttendance | null>();
  /** Names what the member does for the team in place of the position. */
  readonly useTrainerRole = input(false);
  readonly useMargin = input(false);

  protected readonly role = computed(() =>
    this.useTrainerRole() ? EventAttendanceRole.organizer : EventAttendanceRole.player,
  );
}
