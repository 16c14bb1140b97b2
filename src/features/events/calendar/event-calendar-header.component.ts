import { DatePipe } from '@angular/common';
import { Component, input, output } from '@angular/core';
import { TranslocoPipe } from '@jsverse/transloco';
import { IconComponent } from '@kit/icon/icon.component';
import { MonthChangeDirection } from '../records/month-change-direction';
import { IsSameMonthPipe } from './calendar-pipes';

/** Names the month and leads to others. */
@Component({
  selector: 'qor-event-calendar-header',
  imports: [DatePipe, IconComponent, IsSameMonthPipe, TranslocoPipe],
  template: `
    <h2 aria-live="polite">{{ calendarDate() | date: 'LLLL y' }}</h2>
    @if (!(calendarDate() | isSameMonth: today())) {
      <button type="button" class="today" (click)="monthChange.emit(directions.thisMonth)">
        {{ 'shared/labels.today.val' | transloco }}
      </button>
    }
    <button
      type="button"
      class="previous"
      [attr.aria-label]="'modules.events/actions.previous_month.val' | transloco"
      [disabled]="!canGoPrev()"
      (click)="monthChange.emit(directions.previous)"
    >
      <qor-icon icon="arrow-button-down" width="12px" />
    </button>
    <button
      type="button"
      class="next"
      [attr.aria-label]="'modules.events/actions.next_month.val' | transloco"
      [disabled]="!canGoNext()"
      (click)="monthChange.emit(directions.next)"
    >
      <qor-icon icon="arrow-button-down" width="12px" />
    </button>
  `,
  styles: `
    :host {
      display: flex;
      align-items: center;
    }

    h2 {
      flex: 1;
      margin: 0;
      font-size: var(--qor-text-l);
      font-weight: 700;

      &::first-letter {
        text-transform: uppercase;
      }
    }

    button {
      display: grid;
      place-items: center;
      min-width: var(--qor-touch-target);
      min-height: var(--qor-touch-target);
      padding: 0;
      border: 0;
      background: none;
      color: inherit;
      font: inherit;
      cursor: pointer;

      &:disabled {
        opacity: 0.2;
        cursor: default;
      }
    }

    .today {
      padding-inline: var(--qor-space-2);
      color: var(--theme-color-secondary-text);
      font-weight: 600;
    }

    .previous qor-icon {
      transform: rotate(90deg);
    }

    .next qor-icon {
      transform: rotate(-90deg);
    }
  `,
})
export class EventCalendarHeaderComponent {
  /** Any day of the month. */
  readonly calendarDate = input.required<Date>();
  readonly today = input.required<Date>();
  readonly canGoPrev = input(false);
  readonly canGoNext = input(false);

  readonly monthChange = output<MonthChangeDirection>();

  protected readonly directions = MonthChangeDirection;
}
