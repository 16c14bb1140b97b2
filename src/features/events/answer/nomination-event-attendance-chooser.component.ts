import { Component, output } from '@angular/core';
import { TranslocoPipe } from '@jsverse/transloco';
import { PaymentGroupsTotalSumPipe } from '@features/payments/amounts/payment-groups-total-sum.pipe';
import { AlertComponent } from '@kit/alert/alert.component';
import { ButtonComponent } from '@kit/button/button.component';
import { ColoredTextPillComponent } from '@kit/colored-text-pill/colored-text-pill.component';
import { HintComponent } from '@kit/hint/hint.component';
import { EventStatusPipe } from '../status/event-status.pipe';
import { AnswerButtonComponent } from './answer-button.component';
import { AnyEventAttendanceTypePipe } from './any-event-attendance-type.pipe';
import { AttendanceTypeIconComponent } from './attendance-type-icon.component';
import { BaseEventAttendanceChooserComponent } from './base-event-attendance-chooser.component';
import { EventAttendanceStatusPipe } from './event-attendance-status.pipe';
import { NominationAttendanceDropdownItemsPipe } from './nomination-attendance-dropdown-items.pipe';
import { OpenDetailLinkComponent } from './open-detail-link.component';
import type { SaveOperation, SaveWithNote } from './save-operation';

/** "Accept" or "Reject", for members whom the staff has nominated. */
@Component({
  selector: 'qor-nomination-event-attendance-chooser',
  imports: [
    AlertComponent,
    AnswerButtonComponent,
    AnyEventAttendanceTypePipe,
    AttendanceTypeIconComponent,
    ButtonComponent,
    ColoredTextPillComponent,
    EventAttendanceStatusPipe,
    EventStatusPipe,
    HintComponent,
    NominationAttendanceDropdownItemsPipe,
    OpenDetailLinkComponent,
    PaymentGroupsTotalSumPipe,
    TranslocoPipe,
  ],
  template: `
    @if (event(); as event) {
      @let attendance = event.my_attendance;
      @if (attendanceChooserType() === 'normal') {
        <p>{{ (event | eventAttendanceStatus: attendance : 'val')?.text }}</p>
        @if (event.is_enrollable && attendance?.is_approved) {
          @if (attendance?.is_attending) {
            <qor-button
              color="danger"
              [isDisabled]="submitting()"
              [isLoading]="isOnItsWay(false)"
              (click)="tryChangeAttendanceFlag(false)"
              >{{ 'modules.events/actions.cancel_my_presence.val' | transloco }}</qor-button
            >
          } @else {
            @let hasDeclined = attendance?.is_attending === false;
            @if (hasDeclined && attendance?.attendance_note) {
              <p>
                {{ 'shared/labels.my_note.val' | transloco }}: <strong>{{ attendance?.attendance_note }}</strong>
              </p>
            }
            @if (event.hasAvailableCapacity) {
              @if (hasDeclined) {
                <qor-hint [text]="'modules.events/hints.can_reattend_nomination.val' | transloco" />
              }
              @if (event.mainCapacityIsFull) {
                <qor-alert
                  qorAtom="warning"
                  [content]="'modules.events/hints.can_attend_as_alternate.val' | transloco"
                />
              }
            } @else if (!hasDeclined) {
              <p>{{ 'modules.events/labels.nomination_capacity_full.val' | transloco }}</p>
            }
            @if (event.hasPaymentGroup && (event.hasAvailableCapacity || !hasDeclined)) {
              <qor-hint
                [text]="
                  'modules.events/hints.nomination_payment_will_be_generated.val'
                    | transloco: { amount: event.payment_groups | paymentGroupsTotalSum }
                "
              />
            }
            @if (event.hasAvailableCapacity || !hasDeclined) {
              <qor-button
                color="success"
                [isDisabled]="submitting() || !event.hasAvailableCapacity"
                [isLoading]="isOnItsWay(true)"
                (click)="tryChangeAttendanceFlag(true)"
                >{{ 'modules.events/actions.attend_nomination.val' | transloco }}</qor-button
              >
            }
            @if (!hasDeclined) {
              <qor-button
                color="danger"
                fill="link"
                [isDisabled]="submitting()"
                [isLoading]="isOnItsWay(false)"
                (click)="tryChangeAttendanceFlag(false)"
                >{{ 'modules.events/actions.un_attend_nomination.val' | transloco }}</qor-button
              >
            }
          }
        } @else if (event.enrollmentStartingInFuture) {
          <p>{{ (event | eventStatus: 'desc').text }}</p>
        }
      } @else if (attendanceChooserType() === 'simple' && !event.is_past && event.enrollmentStartingInFuture) {
        <qor-open-detail-link [event]="event" />
      } @else {
        <qor-answer-button
          [heading]="'modules.events/presence_status.no_reaction.abbr' | transloco"
          [isBusy]="submitting()"
          [isDisabled]="submitting() || !attendance?.is_approved"
          [isOpen]="event.is_enrollable"
          [items]="event | nominationAttendanceDropdownItems: { action: tryChangeAttendanceFlag }"
          [label]="(event | eventAttendanceStatus: attendance)?.text"
        >
          @if (attendanceChooserType() === 'simple' && !event.is_past) {
            <qor-colored-text-pill [coloredText]="event | eventAttendanceStatus: attendance" />
          } @else {
            <qor-attendance-type-icon [attendanceType]="attendance | anyEventAttendanceType: event" />
          }
        </qor-answer-button>
      }
    }
  `,
  styleUrl: './chooser.scss',
})
export class NominationEventAttendanceChooserComponent extends BaseEventAttendanceChooserComponent {
  /** Every refusal says why. */
  readonly attendanceChangeWithNote = output<SaveWithNote>();

  readonly tryChangeAttendanceFlag = (isAttending: boolean): void => {
    const event = this.event();
    if (!event) return;
    this.wanted.set(isAttending);
    if (!isAttending) {
      this.attendanceChangeWithNote.emit((note) => this.attendances.createWithAttendingFlag(event, false, note));
      return;
    }
    const save = this.openPositiveEventPositiveAttendanceOptionsForm(
      event,
      'modules.events/actions.attend_nomination.val',
      ({ attendance_note, extra_amount }): SaveOperation =>
        this.attendances.createWithAttendingFlag(event, true, attendance_note, extra_amount),
    );
    this.attendanceChange.emit(save);
  };
}
