import { Component, computed } from '@angular/core';
import { TranslocoPipe } from '@jsverse/transloco';
import { FancyDatePipe } from '@core/i18n/fancy-date.pipe';
import { AnswerButtonComponent } from './answer-button.component';
import { AnyEventAttendanceTypePipe } from './any-event-attendance-type.pipe';
import { AttendanceTypeIconComponent } from './attendance-type-icon.component';
import { BaseEventAttendanceChooserComponent } from './base-event-attendance-chooser.component';
import { EventAttendanceStatusPipe } from './event-attendance-status.pipe';
import { SimpleEventAttendanceDropdownItemsPipe } from './simple-event-attendance-dropdown-items.pipe';
import { YesOrNoComponent } from './yes-or-no.component';

/** "Interested" or "not interested", for meetings and the like. */
@Component({
  selector: 'qor-simple-event-attendance-chooser',
  imports: [
    AnswerButtonComponent,
    AnyEventAttendanceTypePipe,
    AttendanceTypeIconComponent,
    EventAttendanceStatusPipe,
    FancyDatePipe,
    SimpleEventAttendanceDropdownItemsPipe,
    TranslocoPipe,
    YesOrNoComponent,
  ],
  template: `
    @if (event(); as event) {
      @let answers = event | simpleEventAttendanceDropdownItems: { action: changeAttendance };
      @if (attendanceChooserType() === 'minimal') {
        <qor-answer-button
          [event]="event"
          [isBusy]="submitting()"
          [isDisabled]="submitting()"
          [isOpen]="event.is_enrollable"
          [items]="answers"
          [label]="(event | eventAttendanceStatus: event.my_attendance : (event.is_enrollable ? 'abbr' : 'val'))?.text"
        >
          <qor-attendance-type-icon [attendanceType]="event.my_attendance | anyEventAttendanceType: event" />
        </qor-answer-button>
      } @else if (isInteractive()) {
        <p>
          {{ (event | eventAttendanceStatus: event.my_attendance : 'val')?.text }}
          @if (event.my_attendance?.isAttendingAlternate) {
            <strong>{{ 'modules.events/labels.alternate.abbr' | transloco }}</strong>&ngsp;
          }
          @if (event.my_attendance?.confirmed_at; as confirmedAt) {
            <span>({{ confirmedAt | fancyDate: 'fancyDateTime' }})</span>
          }
        </p>
        <qor-yes-or-no
          [canAttend]="event.hasAvailableCapacity"
          [isAttending]="event.my_attendance?.is_attending"
          [no]="answers[1].title"
          [submitting]="submitting()"
          [yes]="answers[0].title"
          (answer)="changeAttendance($event)"
        />
      } @else {
        <p>{{ closedText() | transloco }}</p>
      }
    }
  `,
  styleUrl: './chooser.scss',
})
export class SimpleEventAttendanceChooserComponent extends BaseEventAttendanceChooserComponent {
  protected readonly isInteractive = computed(() => {
    const event = this.event();
    return !!event?.is_enrollable && (event.hasAvailableCapacity || !!event.my_attendance);
  });

  protected readonly closedText = computed(() => {
    const isAttending = this.event()?.my_attendance?.is_attending ?? null;
    if (isAttending === null) return 'modules.events/labels.cannot_change_presence.val';
    return isAttending ? 'modules.events/labels.i_attended.val' : 'modules.events/labels.i_not_attended.val';
  });

  readonly changeAttendance = (isAttending: boolean): void => (isAttending ? this.attendEvent() : this.unAttendEvent());

  attendEvent(): void {
    const { capacity_main: capacityMain, capacity_alt: capacityAlt, hasSetCapacity } = this.event() ?? {};
    this.confirmAnswer(true, {
      message: 'modules.events/actions.attend_event.title',
      description: 'modules.events/actions.attend_event.desc',
      translationIds: { capacityMain, capacityAlt, hasSetCapacity },
    });
  }

  unAttendEvent(): void {
    this.confirmAnswer(false, {
      message: 'modules.events/actions.un_attend_event.title',
      description: 'modules.events/actions.un_attend_event.desc',
    });
  }
}
