import { LowerCasePipe } from '@angular/common';
import { Component, input } from '@angular/core';
import { TranslocoPipe } from '@jsverse/transloco';
import { FancyDatePipe } from '@core/i18n/fancy-date.pipe';
import type { NullableDateTimeRange } from '@core/values/nullable-date-time-range';

/** From when to when; the times stand back behind the days. */
@Component({
  selector: 'qor-datetime-range-value',
  imports: [FancyDatePipe, LowerCasePipe, TranslocoPipe],
  template: `
    @let range = value();
    @if (!range || range.isEmpty) {
      <span class="note-part">{{ 'shared/labels.not_set.val' | transloco }}</span>
    } @else if (range.isSingleDay) {
      {{ range.from | fancyDate: 'dayNameShort' }} {{ range.from | fancyDate: 'systemDate' }}
      <span class="note-part">
        {{ range.from | fancyDate: 'systemTime' }} – {{ range.to | fancyDate: 'systemTime' }}
      </span>
    } @else {
      @if (range.from) {
        <span class="note-part">{{ 'shared/labels.from.val' | transloco | lowercase }}</span>
        {{ range.from | fancyDate: 'systemDate' }}
        <span class="note-part">{{ range.from | fancyDate: 'systemTime' }}</span>
      }
      @if (range.isCompleteRange) {
        <br />
      }
      @if (range.to) {
        <span class="note-part">{{ 'shared/labels.to.val' | transloco | lowercase }}</span>
        {{ range.to | fancyDate: 'systemDate' }}
        <span class="note-part">{{ range.to | fancyDate: 'systemTime' }}</span>
      }
    }
  `,
  styles: `
    .note-part {
      color: var(--theme-color-medium-text);
      font-size: 0.875em;
    }
  `,
})
export class DatetimeRangeValueComponent {
  readonly value = input<NullableDateTimeRange | null>();
}
