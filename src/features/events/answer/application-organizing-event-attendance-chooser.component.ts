import { Component, computed, inject } from '@angular/core';
import { TranslocoPipe } from '@jsverse/transloco';
import { FancyDatePipe } from '@core/i18n/fancy-date.pipe';
import { SecretariatContactService } from '@core/platform/secretariat-contact.service';
import { PaymentGroupsTotalSumPipe } from '@features/payments/amounts/payment-groups-total-sum.pipe';
import { AlertComponent } from '@kit/alert/alert.component';
import { ColoredTextPillComponent } from '@kit/colored-text-pill/colored-text-pill.component';
import { HintComponent } from '@kit/hint/hint.component';
import { LinkComponent } from '@kit/link/link.component';
import { ObjectsPermissionsService } from '@session/permissions/objects-permissions.service';
import type { Event } from '../records/event';
import { EventStatusPipe } from '../status/event-status.pipe';
import { AnyEventAttendanceTypePipe } from './any-event-attendance-type.pipe';
import { AttendanceTypeIconComponent } from './attendance-type-icon.component';
import { BaseEventAttendanceChooserComponent } from './base-event-attendance-chooser.component';
import { EventAttendanceStatusPipe } from './event-attendance-status.pipe';
import { OpenDetailLinkComponent } from './open-detail-link.component';
import type { SaveOperation } from './save-operation';
import { YesOrNoComponent } from './yes-or-no.component';

/** What the member can do right now. */
type Offer = 'status' | 'contact' | 'declined' | 'again' | 'withdraw' | 'signUp' | 'full' | 'later' | 'nothing';

const WITH_STATUS: readonly unknown[] = ['status', 'contact', 'declined', 'again', 'withdraw'] satisfies Offer[];
const WITH_BUTTONS: readonly unknown[] = ['again', 'withdraw', 'signUp', 'full'] satisfies Offer[];

/** Signing up for camps and duties. Once the staff has decided, only the staff can change it. */
@Component({
  selector: 'qor-application-organizing-event-attendance-chooser',
  imports: [
    AlertComponent,
    AnyEventAttendanceTypePipe,
    AttendanceTypeIconComponent,
    ColoredTextPillComponent,
    EventAttendanceStatusPipe,
    EventStatusPipe,
    FancyDatePipe,
    HintComponent,
    LinkComponent,
    OpenDetailLinkComponent,
    PaymentGroupsTotalSumPipe,
    TranslocoPipe,
    YesOrNoComponent,
  ],
  template: `
    @if (event(); as event) {
      @let attendance = event.my_attendance;
      @if (attendanceChooserType() === 'normal') {
        @if (isStatusShown()) {
          @if (event | eventAttendanceStatus: attendance : 'val'; as status) {
            <qor-alert [content]="status.text" [qorAtom]="status.atomType" />
          }
        }
        @switch (offer()) {
          @case ('contact') {
            <p>
              {{
                (attendance?.is_attending
                  ? 'modules.events/labels.need_change_presence.val'
                  : 'shared/labels.in_case_of_doubt.val'
                ) | transloco
              }}
              <qor-link [useClubColors]="true" (click)="openSecretariatContact()">{{
                'modules.events/actions.contact_management.val' | transloco
              }}</qor-link>
            </p>
          }
          @case ('declined') {
            @if (attendance?.confirmed_at; as confirmedAt) {
              <p>
                <span>({{ confirmedAt | fancyDate: 'fancyDateTime' }})</span>
              </p>
            }
          }
          @case ('signUp') {
            @if (event.mainCapacityIsFull) {
              <qor-alert qorAtom="warning" [content]="'modules.events/hints.can_attend_as_alternate.val' | transloco" />
            }
          }
          @case ('full') {
            <p>{{ 'modules.events/labels.capacity_full.val' | transloco }}</p>
          }
          @case ('later') {
            <p>{{ (event | eventStatus: 'desc').text }}</p>
          }
          @case ('nothing') {
            <p>{{ 'modules.events/labels.cannot_sign_up.val' | transloco }}</p>
          }
        }
        @if (isAnswerable()) {
          <qor-yes-or-no
            [isAttending]="attendance?.is_attending"
            [no]="
              (attendance?.is_attending
                ? 'modules.events/actions.cancel_my_presence.val'
                : 'modules.events/actions.dismiss_event.val'
              ) | transloco
            "
            [submitting]="submitting()"
            [yes]="offer() === 'full' ? null : ('modules.events/actions.attend_event.val' | transloco)"
            (answer)="tryChangeAttendanceFlag($event)"
          />
        }
        @if (offer() === 'signUp') {
          <p class="status">{{ (event | eventStatus: 'desc').text }}</p>
          @if (event.hasPaymentGroup) {
            <qor-hint
              [text]="
                event.haveOnlyVoluntaryPaymentGroups
                  ? ('modules.events/hints.have_only_voluntary_payment.val' | transloco)
                  : ('modules.events/hints.payment_will_be_generated.val'
                    | transloco: { amount: event.payment_groups | paymentGroupsTotalSum })
              "
            />
          }
        }
      } @else if (event.is_past) {
        <qor-attendance-type-icon [attendanceType]="attendance | anyEventAttendanceType: event" />
      } @else if (event | eventAttendanceStatus: attendance; as status) {
        <qor-colored-text-pill [coloredText]="status" />
      } @else {
        <qor-open-detail-link [event]="event" />
      }
    }
  `,
  styleUrl: './chooser.scss',
  styles: `
    .status {
      font-weight: 600;
    }

    qor-hint {
      text-align: center;
    }
  `,
})
export class ApplicationOrganizingEventAttendanceChooserComponent extends BaseEventAttendanceChooserComponent {
  private readonly permissions = inject(ObjectsPermissionsService);
  private readonly secretariatContact = inject(SecretariatContactService);

  protected readonly offer = computed(() => {
    const event = this.event();
    if (!event) return undefined;
    return offerTo(event, () => this.permissions.canActiveMember({ object: event, permission: 'attend' }));
  });

  protected readonly isStatusShown = computed(() => WITH_STATUS.includes(this.offer()));
  protected readonly isAnswerable = computed(() => WITH_BUTTONS.includes(this.offer()));

  tryChangeAttendanceFlag(isAttending: boolean): void {
    const event = this.event();
    if (!event) return;
    if (!isAttending) {
      this.confirmAnswer(false, { message: 'modules.events/actions.cancel_my_presence.title' });
      return;
    }
    this.attendanceChange.emit(
      this.openPositiveEventPositiveAttendanceOptionsForm(
        event,
        'modules.events/actions.attend_event.val',
        ({ attendance_note, extra_amount }): SaveOperation =>
          this.attendances.createWithAttendingFlag(event, true, attendance_note, extra_amount),
      ),
    );
  }

  openSecretariatContact(): void {
    this.secretariatContact.openModal(this.pageElement);
  }
}

/** The first that fits. */
function offerTo(event: Event, mayAttend: () => boolean): Offer {
  const { is_attending = null, is_approved = null, stated_at } = event.my_attendance ?? {};
  if (event.is_past) return 'status';
  if (is_attending === null && is_approved === null) {
    if (!mayAttend()) return 'nothing';
    if (!event.is_enrollable) return event.enrollmentStartingInFuture ? 'later' : 'nothing';
    return event.hasAvailableCapacity ? 'signUp' : 'full';
  }
  if (stated_at) return 'contact';
  if (is_attending === false) return event.is_enrollable && event.hasAvailableCapacity ? 'again' : 'declined';
  if (is_approved !== null) return 'contact';
  return event.is_enrollable ? 'withdraw' : 'status';
}
