import { Pipe, type PipeTransform, inject } from '@angular/core';
import { TranslocoService } from '@jsverse/transloco';
import { FancyDateFormat } from '@core/i18n/fancy-date-format';
import { FancyDateService } from '@core/i18n/fancy-date.service';
import type { AtomType } from '@core/values/atom-type';
import type { ColoredText } from '@core/values/colored-text';
import type { Event } from '../records/event';

/** A few words, a label, or a whole sentence. */
export type EventStatusForm = 'abbr' | 'val' | 'desc';

/** Where an event stands: to come, open for answers, running, over, cancelled. */
@Pipe({ name: 'eventStatus' })
export class EventStatusPipe implements PipeTransform {
  private readonly translations = inject(TranslocoService);
  private readonly dates = inject(FancyDateService);

  transform(event: Event, form: EventStatusForm = 'abbr'): ColoredText {
    if (event.is_archived) return this.status('danger', 'modules.events/labels.event_canceled.val');
    if (event.is_past) return this.status('medium', `modules.events/event_status.labels.event_is_past.${form}`);
    if (event.has_started) {
      return this.status('medium', `modules.events/event_status.labels.event_is_running.${form}`);
    }
    if (!event.is_active) {
      return this.status('medium', `modules.events/event_status.labels.event_is_not_active.${form}`);
    }
    if (event.hasPurpose) return this.enrollmentStatus(event, form);
    return this.status('medium', `modules.events/event_status.labels.event_starting_at.${form}`, {
      rangeFrom: this.withDay(event.range?.from),
    });
  }

  private enrollmentStatus(event: Event, form: EventStatusForm): ColoredText {
    const { from, to } = event.enrollment_range ?? {};
    if (event.enrollmentStartingInFuture) {
      return this.status('warning', `modules.events/event_status.labels.enrollment_starting_at.${form}`, {
        enrollmentFrom: this.withDay(from),
        enrollmentFromShort: this.short(from),
      });
    }
    if (!to) {
      return this.status('success', `modules.events/event_status.labels.enrollment_is_active.${form}`, {
        rangeFrom: this.withDay(event.range?.from),
      });
    }
    const enrollmentToShort = this.short(to);
    return to > new Date()
      ? this.status('success', `modules.events/event_status.labels.enrollment_ending_at.${form}`, {
          enrollmentTo: this.withDay(to),
          enrollmentToShort,
        })
      : this.status('medium', `modules.events/event_status.labels.enrollment_ended.${form}`, { enrollmentToShort });
  }

  private status(atomType: AtomType, key: string, parameters?: Record<string, string>): ColoredText {
    return { text: this.translations.translate(key, parameters), atomType };
  }

  private withDay(date: Date | null | undefined): string {
    return date ? `${this.dates.formatDate(date, FancyDateFormat.dayName)} ${this.short(date)}` : '';
  }

  private short(date: Date | null | undefined): string {
    return date ? this.dates.formatDate(date, FancyDateFormat.fancyDateTime) : '';
  }
}
