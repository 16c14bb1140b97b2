import { NgTemplateOutlet } from '@angular/common';
import { Component, output } from '@angular/core';
import { TranslocoPipe } from '@jsverse/transloco';
import { PaymentGroupsTotalSumPipe } from '@features/payments/amounts/payment-groups-total-sum.pipe';
import { AlertComponent } from '@kit/alert/alert.component';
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
import { YesOrNoComponent } from './yes-or-no.component';

/** "Accept" or "Reject", for members whom the staff has nominated. */
@Component({
  selector: 'qor-nomination-event-attendance-chooser',
  imports: [
    AlertComponent,
    AnswerButtonComponent,
    AnyEventAttendanceTypePipe,
    AttendanceTypeIconComponent,
    ColoredTextPillComponent,
    EventAttendanceStatusPipe,
    EventStatusPipe,
    HintComponent,
    NgTemplateOutlet,
    NominationAttendanceDropdownItemsPipe,
    OpenDetailLinkComponent,
    PaymentGroupsTotalSumPipe,
    TranslocoPipe,
    YesOrNoComponent,
  ],
  template: `
    @if (event(); as event) {
      @let attendance = event.my_attendance;
      @if (attendanceChooserType() === 'normal') {
        <p>{{ (event | eventAttendanceStatus: attendance : 'val')?.text }}</p>
        @if (event.is_enrollable && attendance?.is_approved) {
          @let hasDeclined = attendance?.is_attending === false;
          @let canAccept = event.hasAvailableCapacity;
          @if (hasDeclined && attendance?.attendance_note) {
            <p>
              {{ 'shared/labels.my_note.val' | transloco }}: <strong>{{ attendance?.attendance_note }}</strong>
            </p>
          }
          @if (hasDeclined && canAccept) {
            <qor-hint [text]="'modules.events/hints.can_reattend_nomination.val' | transloco" />
            <ng-container [ngTemplateOutlet]="conditions" />
          }
          @if (!hasDeclined || canAccept) {
            <qor-yes-or-no
              [canAttend]="canAccept"
              [isAttending]="attendance?.is_attending"
              [no]="
                (attendance?.is_attending
                  ? 'modules.events/actions.cancel_my_presence.val'
                  : 'modules.events/actions.un_attend_nomination.val'
                ) | transloco
              "
              [submitting]="submitting()"
              [yes]="'modules.events/actions.attend_nomination.val' | transloco"
              (answer)="tryChangeAttendanceFlag($event)"
            />
          }
          @if (!hasDeclined && !attendance?.is_attending) {
            <ng-container [ngTemplateOutlet]="conditions" />
          }
          <ng-template #conditions>
            @if (!canAccept) {
              <p>{{ 'modules.events/labels.nomination_capacity_full.val' | transloco }}</p>
            } @else if (event.mainCapacityIsFull) {
              <qor-alert qorAtom="warning" [content]="'modules.events/hints.can_attend_as_alternate.val' | transloco" />
            }
            @if (event.hasPaymentGroup) {
              <qor-hint
                [text]="
                  'modules.events/hints.nomination_payment_will_be_generated.val'
                    | transloco: { amount: event.payment_groups | paymentGroupsTotalSum }
                "
              />
            }
          </ng-template>
        } @else if (event.enrollmentStartingInFuture) {
          <p>{{ (event | eventStatus: 'desc').text }}</p>
        }
      } @else if (attendanceChooserType() === 'simple' && !event.is_past && event.enrollmentStartingInFuture) {
        <qor-open-detail-link [event]="event" />
      } @else {
        <qor-answer-button
          [event]="event"
          [isBusy]="submitting()"
          [isDisabled]="submitting()"
          [isOpen]="event.is_enrollable && !!attendance?.is_approved"
          [items]="event | nominationAttendanceDropdownItems: { action: tryChangeAttendanceFlag }"
          [label]="(event | eventAttendanceStatus: attendance : (event.is_enrollable ? 'abbr' : 'val'))?.text"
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
