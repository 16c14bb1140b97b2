import { Component, computed, input } from '@angular/core';
import { TranslocoPipe } from '@jsverse/transloco';
import { MemberAvatarComponent } from '@features/members/avatars/member-avatar.component';
import { IconComponent } from '@kit/icon/icon.component';
import { ItemTextComponent } from '@kit/item-text/item-text.component';
import { WhenSeenDirective } from '@kit/when-seen/when-seen.directive';
import { AnyEventAttendanceTypePipe } from '../answer/any-event-attendance-type.pipe';
import { AttendanceConfirmInfoComponent } from '../answer/attendance-confirm-info.component';
import { AttendanceTypeIconComponent } from '../answer/attendance-type-icon.component';
import type { EventAttendance } from '../records/event-attendance';
import { EventAttendanceRole } from './event-attendance-role';

/** A face, a name, what its owner has answered, and what it comes to. */
@Component({
  selector: 'qor-attendant',
  imports: [
    AnyEventAttendanceTypePipe,
    AttendanceConfirmInfoComponent,
    AttendanceTypeIconComponent,
    IconComponent,
    ItemTextComponent,
    MemberAvatarComponent,
    TranslocoPipe,
    WhenSeenDirective,
  ],
  template: `
    @let attendance = eventAttendance();
    @if (attendance.member; as member) {
      <div class="avatar"><qor-member-avatar *qorWhenSeen size="small" [member]="member" /></div>
    }
    <div class="texts">
      <qor-item-text>{{ attendance.member?.full_name }}</qor-item-text>
      <qor-attendance-confirm-info [eventAttendance]="attendance" />
      @if (subtitle(); as subtitle) {
        <qor-item-text size="subtitle">{{ subtitle }}</qor-item-text>
      }
    </div>
    @if (hasNoteIcon() && attendance.note) {
      <qor-icon icon="notes-edit" role="img" width="16px" [attr.aria-label]="'shared/labels.note.val' | transloco" />
    }
    @if (hasTypeIcon() && attendance.event) {
      @if (attendance | anyEventAttendanceType: attendance.event; as type) {
        <qor-attendance-type-icon [attendanceType]="type" />
      }
    }
  `,
  styles: `
    :host {
      --attendance-type-icon-size: 20px;

      display: flex;
      flex: 1;
      align-items: center;
      gap: var(--qor-space-3);
      min-width: 0;
    }

    .avatar {
      flex: none;
      width: 28px;
      height: 28px;
      border-radius: 50%;
      background: var(--theme-soft);
    }

    .texts {
      flex: 1;
      min-width: 0;
    }

    qor-attendance-confirm-info {
      font-size: var(--qor-text-s);
    }

    qor-icon {
      flex: none;
      color: var(--theme-color-medium-text);
    }
  `,
})
export class AttendantComponent {
  readonly eventAttendance = input.required<EventAttendance>();
  /** Adds what the member plays, or does for the team. */
  readonly role = input<EventAttendanceRole | null>();
  readonly hasNoteIcon = input(false);
  readonly hasTypeIcon = input(true);

  protected readonly subtitle = computed(() => {
    const { trainer_role, position } = this.eventAttendance();
    if (this.role() === EventAttendanceRole.organizer) return trainer_role?.name;
    return this.role() === EventAttendanceRole.player ? position?.name : null;
  });
}
