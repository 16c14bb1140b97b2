import { NgTemplateOutlet } from '@angular/common';
import { Component, computed, input } from '@angular/core';
import { TranslocoPipe } from '@jsverse/transloco';
import { IconComponent } from '@kit/icon/icon.component';
import { LimitedTagsComponent } from '@kit/limited-tags/limited-tags.component';
import { eventDrawerOpener } from './event-drawer-opener';

export interface EventTargeting {
  id: number;
  event_targeting?: {
    is_for_club?: boolean | null;
    is_for_training_groups?: boolean | null;
    related_teams?: readonly string[] | null;
  } | null;
}

/** Whom an event is for: everybody, teams, or groups of them. */
@Component({
  selector: 'qor-management-all-events-event-targeting-cell',
  imports: [IconComponent, LimitedTagsComponent, NgTemplateOutlet, TranslocoPipe],
  template: `
    @if (targeting(); as targeting) {
      @if (targeting.is_for_club) {
        {{ 'modules.events/labels.event_is_for_club.val' | transloco }}
      } @else if (openDrawer) {
        <button type="button" (click)="openDrawer(value().id)"><ng-container [ngTemplateOutlet]="teams" /></button>
      } @else {
        <ng-container [ngTemplateOutlet]="teams" />
      }
      <ng-template #teams>
        <qor-limited-tags [hasAction]="!!openDrawer" [items]="targeting.related_teams ?? []" />
        @if (targeting.is_for_training_groups) {
          <span class="groups">
            <qor-icon icon="information-circle" width="14px" />
            {{ 'modules.events/labels.has_training_groups.val' | transloco }}
          </span>
        }
      </ng-template>
    }
  `,
  styles: `
    :host,
    button {
      display: inline-flex;
      flex-wrap: wrap;
      align-items: center;
      gap: var(--qor-space-1) var(--qor-space-2);
      min-width: 0;
      max-width: 100%;
    }

    /* On one line with the name of the column. */
    qor-limited-tags {
      margin-block: -2px;
    }

    .groups {
      display: inline-flex;
      align-items: center;
      gap: var(--qor-space-1);
      color: var(--theme-color-medium-text);
    }
  `,
})
export class EventTargetingCellComponent {
  readonly value = input.required<EventTargeting>();

  protected readonly openDrawer = eventDrawerOpener();
  protected readonly targeting = computed(() => this.value().event_targeting);
}
