import { AsyncPipe } from '@angular/common';
import { Component, input } from '@angular/core';
import { RouterLink } from '@angular/router';
import { TranslocoPipe } from '@jsverse/transloco';
import { ContentPillComponent } from '@kit/content-pill/content-pill.component';
import { LinkComponent } from '@kit/link/link.component';
import { EventDetailLinkPipe } from '../links/event-detail-link.pipe';
import type { Event } from '../records/event';

/** Leads to the event where a card has no room for an answer. */
@Component({
  selector: 'qor-open-detail-link',
  imports: [AsyncPipe, ContentPillComponent, EventDetailLinkPipe, LinkComponent, RouterLink, TranslocoPipe],
  template: `
    <qor-content-pill qorAtom="basic">
      <qor-link [routerLink]="event() | eventDetailLink$ | async">{{
        'modules.events/actions.open_detail.val' | transloco
      }}</qor-link>
    </qor-content-pill>
  `,
})
export class OpenDetailLinkComponent {
  readonly event = input.required<Event>();
}
