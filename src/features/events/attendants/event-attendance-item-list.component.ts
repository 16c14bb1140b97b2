import { Component, computed, inject, input } from '@angular/core';
import { IonItem } from '@ionic/angular/ion-item';
import { IonRouterOutlet } from '@ionic/angular/ion-router-outlet';
import { drawnCount } from '@core/lib/drawn-count';
import { sortBy } from '@core/lib/sort-by';
import { ItemListComponent } from '@kit/item-list/item-list.component';
import type { Event } from '../records/event';
import type { EventAttendance } from '../records/event-attendance';
import { AttendantComponent } from './attendant.component';
import type { EventAttendanceRole } from './event-attendance-role';
import { EventsModalFormsModule, EventsModalFormsService } from './events-modal-forms.service';

/** Attendants by name; a tap shows what can be done with one. */
@Component({
  selector: 'qor-event-attendance-item-list',
  imports: [AttendantComponent, EventsModalFormsModule, IonItem, ItemListComponent],
  template: `
    @if (attendants().length) {
      <qor-item-list [heading]="heading()">
        @for (attendance of attendants().slice(0, drawn()); track attendance.member_id) {
          <ion-item [button]="true" [detail]="false" (click)="openEventAttendanceMenu(attendance)">
            <qor-attendant
              [eventAttendance]="attendance"
              [hasNoteIcon]="!!attendance.event"
              [role]="attendanceRole()"
            />
          </ion-item>
        }
      </qor-item-list>
    }
  `,
  styles: `
    :host {
      display: block;
    }

    :host:not(:has(qor-item-list)) {
      display: none;
    }
  `,
  host: { '[class.growing]': 'drawn() < attendants().length' },
})
export class EventAttendanceItemListComponent {
  private readonly modalForms = inject(EventsModalFormsService);

  readonly eventAttendances = input<readonly EventAttendance[]>([]);
  readonly heading = input<string | null>();
  readonly attendanceRole = input<EventAttendanceRole | null>(null);
  readonly presentingElement = input<HTMLElement | undefined>(inject(IonRouterOutlet, { optional: true })?.nativeEl);
  /** Everybody who stands on the sheet already. */
  readonly statedEventAttendances = input<readonly EventAttendance[]>([]);
  /** Lets people be put on the sheet from here. */
  readonly event = input<Event | null>();

  protected readonly attendants = computed(() =>
    sortBy([...this.eventAttendances()]).asc(({ member }) => member?.full_name),
  );
  protected readonly drawn = drawnCount(() => this.attendants().length, 2);

  protected openEventAttendanceMenu(eventAttendance: EventAttendance): void {
    this.modalForms
      .openMemberEventAttendanceMenu({
        eventAttendance,
        event: this.event(),
        presentingElement: this.presentingElement(),
        attendanceRole: this.attendanceRole(),
        statedEventAttendances: this.statedEventAttendances(),
      })
      .subscribe();
  }
}
