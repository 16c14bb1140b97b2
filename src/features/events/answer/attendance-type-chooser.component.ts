import { Component, ElementRef, afterNextRender, computed, inject, linkedSignal, output, signal } from '@angular/core';
import { TranslocoPipe } from '@jsverse/transloco';
import { finalize, take } from 'rxjs';
import { tellsFailures } from '@core/errors/tells-failures';
import { FancyDatePipe } from '@core/i18n/fancy-date.pipe';
import { isVisible } from '@core/lib/is-visible';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import { HoverDropdownDirective } from '@kit/dropdown/hover-dropdown.directive';
import { IconComponent } from '@kit/icon/icon.component';
import { SpinnerComponent } from '@kit/spinner/spinner.component';
import { ObjectsPermissionsService } from '@session/permissions/objects-permissions.service';
import { AttendanceTypesApiService } from '../api/attendance-types-api.service';
import type { AttendanceType } from '../records/attendance-type';
import { AttendanceTypeMeaning } from '../records/attendance-type-meaning';
import type { Event } from '../records/event';
import { AnswerButtonComponent } from './answer-button.component';
import { AttendanceTypeIconComponent } from './attendance-type-icon.component';
import {
  type AttendanceTypeChoice,
  AttendanceTypesAsDropdownItemsPipe,
} from './attendance-types-as-dropdown-items.pipe';
import { BaseEventAttendanceChooserComponent } from './base-event-attendance-chooser.component';
import { knownAttendanceTypes } from './known-attendance-types';
import type { SaveOperation, SaveWithNote } from './save-operation';

/** For trainings: one of the club's own answers, such as "Coming late" or "Ill". */
@Component({
  selector: 'qor-attendance-type-chooser',
  imports: [
    AnswerButtonComponent,
    AttendanceTypeIconComponent,
    AttendanceTypesAsDropdownItemsPipe,
    FancyDatePipe,
    HoverDropdownDirective,
    IconComponent,
    SpinnerComponent,
    TranslocoPipe,
  ],
  template: `
    @if (event(); as event) {
      @if (attendanceChooserType() === 'minimal') {
        <qor-answer-button
          [event]="event"
          [isBusy]="isBusy()"
          [isDisabled]="submitting()"
          [isOpen]="event.is_enrollable"
          [items]="accessibleAttendanceTypes() | attendanceTypesAsDropdownItems: choice()"
          [label]="answer()"
          (tapped)="openLate()"
        >
          @if (myAttendanceType(); as type) {
            <qor-attendance-type-icon [attendanceType]="type" />
          } @else {
            <qor-icon
              width="var(--attendance-type-icon-size, 16px)"
              [class.undecided]="event.is_enrollable"
              [icon]="event.is_enrollable ? 'question-in-full-circle' : 'attendance-type-minus'"
            />
          }
        </qor-answer-button>
      } @else {
        @if (event.is_enrollable) {
          <button
            type="button"
            [attr.aria-busy]="isBusy() || null"
            [class.pill]="attendanceChooserType() === 'simple'"
            [qorDropdownDisabled]="submitting()"
            [qorDropdownTitle]="'modules.events/presence_status.no_reaction.abbr' | transloco"
            [qorHoverDropdown]="accessibleAttendanceTypes() | attendanceTypesAsDropdownItems: choice()"
            (click)="openLate()"
          >
            @if (isBusy()) {
              <qor-spinner size="small" />
            } @else if (myAttendanceType(); as type) {
              <qor-attendance-type-icon aria-hidden="true" [attendanceType]="type" />
            }
            <span class="answer">{{ answer() }}</span>
            <qor-icon icon="arrow-button-down" width="12px" />
          </button>
        } @else {
          <p>
            @if (myAttendanceType(); as type) {
              <qor-attendance-type-icon aria-hidden="true" [attendanceType]="type" />
            }
            <strong>{{ answer() }}</strong>
          </p>
        }
        @if (attendanceChooserType() === 'simple') {
          @if (event.my_attendance?.isAttendingAlternate) {
            <strong>*</strong>
          }
        } @else if (event.is_enrollable) {
          @if (event.my_attendance?.isAttendingAlternate || event.my_attendance?.confirmed_at) {
            <p>
              @if (event.my_attendance?.isAttendingAlternate) {
                {{ 'modules.events/labels.alternate.abbr' | transloco }}
              }
              @if (event.my_attendance?.confirmed_at; as confirmedAt) {
                <span>{{ confirmedAt | fancyDate: 'relativeNowOffsetShort' }}</span>
              }
            </p>
          }
        } @else {
          <p>
            <span>{{
              (event.is_closed_before_start
                ? 'modules.events/attendance.labels.closed.val'
                : 'modules.events/labels.cannot_change_presence.val'
              ) | transloco
            }}</span>
          </p>
        }
      }
    }
  `,
  styleUrl: './chooser.scss',
  styles: `
    button {
      display: flex;
      align-items: center;
      justify-content: center;
      gap: var(--qor-space-2);
      min-height: 48px;
      padding: var(--qor-space-2) var(--qor-space-4);
      border: 1px solid var(--theme-line);
      border-radius: var(--qor-radius-m);
      background: var(--theme-soft);
      color: inherit;
      font: inherit;
      font-weight: 600;
      cursor: pointer;
    }

    .pill {
      min-height: var(--qor-touch-target);
      border-radius: var(--qor-radius-full);
    }

    p:has(> qor-attendance-type-icon) {
      display: flex;
      align-items: center;
      justify-content: center;
      gap: var(--qor-space-2);
    }

    p > qor-attendance-type-icon {
      margin-inline-end: var(--qor-space-1);
      vertical-align: -0.125em;
    }

    .answer {
      min-width: 0;
      color: inherit;
      overflow-wrap: anywhere;

      &::first-letter {
        text-transform: uppercase;
      }
    }

    qor-icon {
      flex: none;
      margin: 0;
      color: var(--theme-color-medium-text);
    }

    .undecided {
      color: var(--undecided-icon-color, var(--theme-color-medium-text));
    }
  `,
})
export class AttendanceTypeChooserComponent extends BaseEventAttendanceChooserComponent {
  private readonly permissions = inject(ObjectsPermissionsService);
  private readonly types = inject(AttendanceTypesApiService);
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly tellFailure = tellsFailures();

  /** A "no" that needs an excuse. */
  readonly attendanceChangeWithNote = output<SaveWithNote>();

  protected readonly allAttendanceTypes = linkedSignal(knownAttendanceTypes(this.event));
  private readonly isAsking = signal(false);
  protected readonly isBusy = computed(() => this.submitting() || this.isAsking());
  protected readonly accessibleAttendanceTypes = computed(() =>
    this.allAttendanceTypes().filter(({ is_for_organizing }) => !is_for_organizing),
  );

  protected readonly myAttendanceType = computed(() => {
    const id = this.event()?.my_attendance?.attendance_type_id;
    return id ? this.allAttendanceTypes().find((type) => type.id === id) : undefined;
  });

  /** In the club's words. */
  protected readonly answer = computed(
    () =>
      this.myAttendanceType()?.label ??
      this.translations.translate<string>(
        this.event()?.is_enrollable
          ? 'modules.events/presence_status.no_reaction.abbr'
          : 'modules.events/labels.presence_unstated.val',
      ),
  );

  protected readonly choice = computed<AttendanceTypeChoice | null>(() => {
    const event = this.event();
    return event
      ? {
          event,
          existingAttendanceType: this.myAttendanceType(),
          action: (id) => this.tryChangeAttendanceType(id),
          canActiveMemberManageEventAttendance: this.permissions.canActiveMember({
            object: event,
            permission: 'manage',
            relatedObjectType: REFERENCE_TYPE.attendance,
          }),
        }
      : null;
  });

  /** The choices may be lost with the line. Whoever taps gets them now, or hears why not. */
  protected openLate(): void {
    if (this.allAttendanceTypes().length || this.isBusy()) return;
    this.isAsking.set(true);
    this.types
      .getAll()
      .pipe(
        take(1),
        finalize(() => this.isAsking.set(false)),
      )
      .subscribe({
        next: (types) => {
          this.allAttendanceTypes.set(types);
          if (types.length) afterNextRender(() => this.openChoices(), { injector: this.injector });
        },
        error: this.tellFailure,
      });
  }

  /** Not over another page. */
  private openChoices(): void {
    if (isVisible(this.host)) this.host.querySelector('button')?.click();
  }

  tryChangeAttendanceType(id: number): void {
    const event = this.event();
    const type = this.allAttendanceTypes().find((one) => one.id === id);
    if (!event || !type) return;
    const needsExcuse = type.meaning === AttendanceTypeMeaning.no && !!event.event_type?.requires_excuse;
    if (needsExcuse) this.attendanceChangeWithNote.emit((note) => this.save(event, type, note));
    else this.attendanceChange.emit(this.save(event, type));
  }

  private save(event: Event, type: AttendanceType, note?: string): SaveOperation {
    return this.attendances.createWithAttendanceType(event, type, note);
  }
}
