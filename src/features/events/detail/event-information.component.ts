import { Component, computed, inject, input } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { IonRouterOutlet } from '@ionic/angular/ion-router-outlet';
import { TranslocoPipe } from '@jsverse/transloco';
import { ClubContentImageModule } from '@features/home/club-images/club-content-image.module';
import { ClubContentImagePlacement } from '@features/home/club-images/club-content-image-placement';
import { DetailItemComponent } from '@kit/detail-item/detail-item.component';
import { DetailItemContentDirective } from '@kit/detail-item/detail-item-templates';
import { HintComponent } from '@kit/hint/hint.component';
import { LinkComponent } from '@kit/link/link.component';
import { ListHeadingComponent } from '@kit/list-heading/list-heading.component';
import { RteComponent } from '@kit/rte/rte.component';
import { AuthService } from '@session/auth.service';
import { EventAttendanceChooserComponent } from '../answer/event-attendance-chooser.component';
import type { EventNames } from '../api/events-api.service';
import { SaveEventAttendanceItemComponent } from '../attendants/save-event-attendance-item.component';
import { EventCancellationAlertComponent } from '../planning/cancelling/event-cancellation-alert.component';
import { EventModalFormsModule } from '../planning/event-modal-forms.module';
import { EventModalFormsService } from '../planning/event-modal-forms.service';
import type { Event } from '../records/event';
import { withNames } from '../row/follow-names';
import { EventChildrenComponent } from './event-children.component';
import { EventInformationsListComponent } from './event-informations-list.component';

/** The member's answer first, then everything else about the event. */
@Component({
  selector: 'qor-event-information',
  imports: [
    ClubContentImageModule,
    DetailItemComponent,
    DetailItemContentDirective,
    EventAttendanceChooserComponent,
    EventCancellationAlertComponent,
    EventChildrenComponent,
    EventInformationsListComponent,
    EventModalFormsModule,
    HintComponent,
    LinkComponent,
    ListHeadingComponent,
    RteComponent,
    SaveEventAttendanceItemComponent,
    TranslocoPipe,
  ],
  template: `
    <qor-event-cancellation-alert [event]="event()" />
    @if (!event().is_archived) {
      @if (event().has_started || event().attendance_saved_at) {
        <qor-save-event-attendance-item [event]="event()" />
      }
      <section>
        <qor-list-heading>{{ 'modules.events/labels.my_presence.val' | transloco }}</qor-list-heading>
        <qor-detail-item [isClickable]="false">
          <qor-event-attendance-chooser *qorDetailItemContent [event]="event()" />
        </qor-detail-item>
        @if (event().isTraining && event().group_uuid && memberCanStateRepetitiveEvents()) {
          <qor-hint [text]="repetition" />
          <ng-template #repetition>
            {{ 'modules.events/actions.state_attendance_recurring_short.desc' | transloco }}
            <qor-link [useClubColors]="true" (click)="openStateAttendanceForRepetitiveEventModal()">{{
              'modules.events/actions.state_attendance_recurring_short.val' | transloco
            }}</qor-link>
          </ng-template>
        }
      </section>
    }
    <qor-event-informations-list [event]="event()" [names]="names()" />
    @if (event().description) {
      <section>
        <qor-list-heading>{{ 'shared/labels.long_description.val' | transloco }}</qor-list-heading>
        <qor-detail-item [isClickable]="false">
          <qor-rte *qorDetailItemContent class="description" [content]="event().description" />
        </qor-detail-item>
      </section>
    }
    @if (event().children_count) {
      <qor-event-children [event]="event()" />
    }
    <qor-club-content-image *qorPlacement="placement" />
  `,
  styles: `
    :host {
      display: grid;
      grid-template-columns: minmax(0, 1fr);
      gap: var(--qor-space-5);
    }

    qor-list-heading {
      padding: 0 var(--qor-space-4) var(--qor-space-2);
    }

    qor-hint {
      padding: var(--qor-space-3) var(--qor-space-4) 0;
    }

    .description {
      overflow-wrap: anywhere;
      user-select: text;
    }
  `,
})
export class EventInformationComponent {
  private readonly modalForms = inject(EventModalFormsService);
  private readonly outlet = inject(IonRouterOutlet, { optional: true });
  private readonly session = toSignal(inject(AuthService).currentSession$);

  readonly event = input.required<Event>();
  /** Of an event that was read without them; null while they are on their way. */
  readonly names = input<EventNames | null>();

  protected readonly placement = ClubContentImagePlacement.GeneralEventDetail;
  protected readonly memberCanStateRepetitiveEvents = computed(
    () => !!this.session()?.club?.configuration?.isBulkAttendanceAllowed,
  );

  protected openStateAttendanceForRepetitiveEventModal(): void {
    const event = withNames(this.event(), this.names());
    const presentingElement = this.outlet?.nativeEl;
    this.modalForms.openStateRepetitiveAttendanceForm({ event, presentingElement }).subscribe();
  }
}
