import { Pipe, type PipeTransform, inject } from '@angular/core';
import { TranslocoService } from '@jsverse/transloco';
import type { Event } from '../records/event';
import { NominationEventSummary } from '../records/nomination-event-summary';
import { SimpleEventSummary } from '../records/simple-event-summary';

/** What tells how many come. */
type CountedEvent = Pick<Event, 'is_past' | 'isWithoutPurpose' | 'summary' | 'attendance_state'>;

/** How many come, or are expected to; null when nobody is. */
@Pipe({ name: 'eventAttendantsCount' })
export class EventAttendantsCountPipe implements PipeTransform {
  private readonly translations = inject(TranslocoService);

  transform({ is_past, isWithoutPurpose, summary, attendance_state }: CountedEvent): string | null {
    if (isWithoutPurpose) {
      const total = summary instanceof SimpleEventSummary ? summary.total : null;
      return this.membersText(is_past ? total?.all_confirmed : (attendance_state?.total ?? total?.total_expected));
    }
    if (!summary || summary instanceof SimpleEventSummary) return null;
    const { all_confirmed, all_positive_attending } = summary;
    return summary instanceof NominationEventSummary
      ? `${all_confirmed} / ${all_positive_attending}`
      : `${all_positive_attending}`;
  }

  private membersText(members_count: number | null | undefined): string | null {
    return members_count && members_count > 0
      ? this.translations.translate('modules.members/labels.members_count.val', { members_count })
      : null;
  }
}
