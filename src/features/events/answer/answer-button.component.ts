import { NgTemplateOutlet } from '@angular/common';
import { Component, input, output } from '@angular/core';
import { TranslocoPipe } from '@jsverse/transloco';
import { DateRangePipe } from '@core/i18n/date-range.pipe';
import type { DropdownItem } from '@kit/dropdown/dropdown-item';
import { HoverDropdownDirective } from '@kit/dropdown/hover-dropdown.directive';
import { SpinnerComponent } from '@kit/spinner/spinner.component';
import type { Event } from '../records/event';

/**
 * The answer at the end of a row, as an icon that offers the other ones. While an event takes answers, taps stay here;
 * later they open the event as if the icon were part of the row.
 */
@Component({
  selector: 'qor-answer-button',
  imports: [DateRangePipe, HoverDropdownDirective, NgTemplateOutlet, SpinnerComponent, TranslocoPipe],
  template: `
    @if (isOpen()) {
      <button
        type="button"
        [attr.aria-busy]="isBusy() || null"
        [attr.aria-disabled]="isDisabled() || null"
        [attr.aria-label]="[label(), event().name, { from: event().range?.from } | dateRange: 'spoken'].join(', ')"
        [qorDropdownDisabled]="isDisabled()"
        [qorDropdownTitle]="'modules.events/presence_status.no_reaction.abbr' | transloco"
        [qorHoverDropdown]="items()"
        (click)="$event.preventDefault(); $event.stopPropagation(); tapped.emit()"
      >
        @if (isBusy()) {
          <qor-spinner size="small" />
        } @else {
          <ng-container [ngTemplateOutlet]="icon" />
        }
      </button>
    } @else {
      <span role="img" [attr.aria-label]="label()"><ng-container [ngTemplateOutlet]="icon" /></span>
    }

    <ng-template #icon><ng-content /></ng-template>
  `,
  styles: `
    :host {
      display: block;
    }

    button,
    span {
      display: grid;
      place-items: center end;
      min-width: var(--qor-touch-target);
      min-height: var(--qor-touch-target);
    }

    button {
      padding: 0;
      border: 0;
      border-radius: 50%;
      background: none;
      color: inherit;
      cursor: pointer;

      &[aria-disabled] {
        cursor: default;
      }
    }
  `,
})
export class AnswerButtonComponent {
  /** Many such buttons stand on a page: to those who listen each names its own, with as little as tells it apart. */
  readonly event = input.required<Event>();
  readonly items = input<readonly DropdownItem[] | null>();
  /** What the member has answered, for those who can't see the icon. */
  readonly label = input<string | null>();
  readonly isOpen = input(false);
  readonly isDisabled = input(false);
  readonly isBusy = input(false);

  readonly tapped = output();
}
