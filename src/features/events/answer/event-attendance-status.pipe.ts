import { Pipe, type PipeTransform, inject } from '@angular/core';
import { TranslocoService } from '@jsverse/transloco';
import type { AtomType } from '@core/values/atom-type';
import type { ColoredText } from '@core/values/colored-text';
import type { Event } from '../records/event';
import type { EventAttendance } from '../records/event-attendance';

/** A word or two, or a whole sentence. */
export type EventAttendanceStatusForm = 'abbr' | 'val';

/** How the member stands to an event: asked, coming, waiting for the office, turned down. */
@Pipe({ name: 'eventAttendanceStatus' })
export class EventAttendanceStatusPipe implements PipeTransform {
  private readonly translations = inject(TranslocoService);

  transform(
    event: Event | null | undefined,
    attendance: EventAttendance | null | undefined,
    form: EventAttendanceStatusForm = 'abbr',
  ): ColoredText | undefined {
    if (!event) return undefined;
    if (event.is_archived) return this.status('danger', 'modules.events/labels.event_canceled.val');
    if (event.isWithoutPurpose) return this.simpleStatus(attendance, form);
    if (event.isNomination) return this.nominationStatus(event, attendance, form);
    return event.isApplication || event.isOrganizing ? this.applicationStatus(event, attendance, form) : undefined;
  }

  private simpleStatus(attendance: EventAttendance | null | undefined, form: EventAttendanceStatusForm): ColoredText {
    const isAttending = attendance?.is_attending ?? null;
    // "Don't know yet" is an answer, too.
    if (attendance?.attendance_type) return { text: attendance.attendance_type.label, atomType: 'medium' };
    if (!attendance || isAttending === null) return this.noReaction(form);
    return isAttending
      ? this.status('success', `modules.events/presence_status.attending_event.${form}`, attendance)
      : this.status('danger', `modules.events/presence_status.not_attending_event.${form}`);
  }

  private nominationStatus(
    event: Event,
    attendance: EventAttendance | null | undefined,
    form: EventAttendanceStatusForm,
  ): ColoredText {
    const isApproved = attendance?.is_approved ?? null;
    if (!attendance || isApproved === null) {
      return this.status('medium', `modules.events/presence_status.not_nominated.${form}`);
    }
    if (!isApproved) {
      return this.status('danger', `modules.events/presence_status.nomination_declined_by_management.${form}`);
    }
    const isAttending = attendance.is_attending ?? null;
    if (event.is_past) return this.pastStatus(isAttending);
    if (isAttending === null) return this.noReaction(form);
    return isAttending
      ? this.status('success', `modules.events/presence_status.attending_nomination.${form}`, attendance)
      : this.status('danger', `modules.events/presence_status.not_attending_nomination.${form}`);
  }

  /** Whoever hasn't signed up has no short status: there the event itself is offered. */
  private applicationStatus(
    event: Event,
    attendance: EventAttendance | null | undefined,
    form: EventAttendanceStatusForm,
  ): ColoredText | undefined {
    const unanswered = form === 'abbr' ? undefined : this.noReaction(form);
    if (!attendance) return unanswered;
    const isApproved = attendance.is_approved ?? null;
    if (event.is_past) return this.pastStatus(isApproved);
    if (isApproved === false) {
      return this.status('danger', `modules.events/presence_status.declined_by_management.${form}`);
    }
    if (isApproved) {
      return this.status('success', `modules.events/presence_status.approved_by_management.${form}`, attendance);
    }
    const isAttending = attendance.is_attending ?? null;
    if (isAttending === null) return unanswered;
    return isAttending
      ? this.status('warning', `modules.events/presence_status.waiting_to_approve.${form}`, attendance)
      : this.status('danger', `modules.events/presence_status.declined_by_member.${form}`);
  }

  private noReaction(form: EventAttendanceStatusForm): ColoredText {
    return this.status('medium', `modules.events/presence_status.no_reaction.${form}`);
  }

  private pastStatus(hasAttended: boolean | null): ColoredText {
    return hasAttended
      ? this.status('success', 'modules.events/presence_status.attended.val')
      : this.status('danger', 'modules.events/presence_status.not_attended.val');
  }

  private status(atomType: AtomType, key: string, attendance?: EventAttendance): ColoredText {
    const text = this.translations.translate<string>(key, { isAlternate: !!attendance?.is_alternate });
    return { text, atomType };
  }
}
