import { Pipe, type PipeTransform, inject } from '@angular/core';
import { TranslocoService } from '@jsverse/transloco';
import { uncapitalize } from '@core/lib/uncapitalize';
import type { DropdownItem } from '@kit/dropdown/dropdown-item';
import type { AttendanceType } from '../records/attendance-type';
import type { Event } from '../records/event';

export interface AttendanceTypeChoice {
  event: Event;
  /** What the member has answered so far. */
  existingAttendanceType?: AttendanceType | null;
  action: (attendanceTypeId: number) => void;
  canActiveMemberManageEventAttendance: boolean;
}

/** The answers to a training. When all places are taken, those that need one can't be picked. */
@Pipe({ name: 'attendanceTypesAsDropdownItems' })
export class AttendanceTypesAsDropdownItemsPipe implements PipeTransform {
  private readonly translations = inject(TranslocoService);

  transform(types: readonly AttendanceType[], choice: AttendanceTypeChoice | null): DropdownItem[] {
    if (!choice) return [];
    const { event, existingAttendanceType, action, canActiveMemberManageEventAttendance: canManage } = choice;
    const hasPlace = canManage || !!existingAttendanceType?.isPositive;
    const becomesAlternate =
      !canManage &&
      (!existingAttendanceType?.isPositive || !!event.my_attendance?.is_alternate) &&
      event.mainCapacityIsFull &&
      !!event.capacity_alt;
    return types.map((type) => ({
      title: type.isPositive && becomesAlternate ? `${type.label} (${this.asSubstitute()})` : type.label,
      isSelected: type.id === existingAttendanceType?.id,
      ...(hasPlace || !type.isPositive || event.hasAvailableCapacity
        ? { action: () => action(type.id) }
        : { isHelpText: true }),
    }));
  }

  private asSubstitute(): string {
    return uncapitalize(this.translations.translate('modules.events/labels.alternate.val'));
  }
}
