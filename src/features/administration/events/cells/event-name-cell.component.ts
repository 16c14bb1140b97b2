import { NgTemplateOutlet } from '@angular/common';
import { Component, computed, input } from '@angular/core';
import { RouterLink } from '@angular/router';
import { ColoredTextComponent } from '@kit/colored-text/colored-text.component';
import { LinkComponent } from '@kit/link/link.component';
import { eventPageLink } from './event-page-link';

export interface EventName {
  id: number;
  name?: string | null;
  is_archived?: boolean | null;
}

/** An event's name, which leads to the event, and whether it was cancelled. */
@Component({
  selector: 'qor-management-all-events-name-cell',
  imports: [ColoredTextComponent, LinkComponent, NgTemplateOutlet, RouterLink],
  template: `
    @if (link(); as link) {
      <qor-link [isTextWrapEnabled]="true" [routerLink]="link" [useClubColors]="true"
        ><ng-container [ngTemplateOutlet]="name"
      /></qor-link>
    } @else {
      <ng-container [ngTemplateOutlet]="name" />
    }
    @if (value().is_archived) {
      <qor-colored-text class="state" [applyTranslationPipe]="true" [coloredText]="cancelled" />
    }
    <ng-template #name
      ><span [class.text-strike]="value().is_archived">{{ value().name }}</span></ng-template
    >
  `,
  styles: `
    :host {
      display: inline-grid;
      justify-items: start;
      vertical-align: top;
    }

    .text-strike {
      text-decoration: line-through;
    }

    .state {
      font-size: var(--qor-text-s);
      font-weight: 400;
    }
  `,
})
export class EventNameCellComponent {
  private readonly linkOf = eventPageLink();

  readonly value = input.required<EventName>();

  protected readonly link = computed(() => this.linkOf(this.value().id));
  protected readonly cancelled = { text: 'modules.events/labels.event_canceled.val', atomType: 'warning' } as const;
}
