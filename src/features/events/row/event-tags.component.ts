import { Component, computed, inject, input } from '@angular/core';
import { RouterLink } from '@angular/router';
import { TranslocoPipe, TranslocoService } from '@jsverse/transloco';
import type { IconName } from '@core/graphics/icon-name';
import type { AtomType } from '@core/values/atom-type';
import { TagComponent } from '@kit/tag/tag.component';
import type { Event } from '../records/event';
import { EventAttendancesCountPipe } from '../status/event-attendances-count.pipe';

/** What the acting member may do with the attendances of an event. */
export interface AttendanceRights {
  canManage: boolean;
  canAccess: boolean;
}

interface EventTag {
  icon: IconName;
  iconSize?: number;
  value: string | number;
  /** The key of what the figure counts, for those who don't see the icon. */
  label?: string;
  atom?: AtomType;
  /** Leads to this part of the event's page; null to its beginning. Without one a tap does nothing. */
  fragment?: string | null;
}

/** Small facts about an event in a line; each leads to where the event's page says more. */
@Component({
  selector: 'qor-event-tags',
  imports: [RouterLink, TagComponent, TranslocoPipe],
  template: `
    @for (tag of tags(); track tag.icon) {
      @if (tag.atom) {
        <qor-tag class="of-row" [iconName]="tag.icon" [qorAtom]="tag.atom" [value]="tag.value" />
      } @else if (link() && tag.fragment !== undefined) {
        <a
          tabindex="-1"
          [attr.aria-label]="tag.label ? (tag.label | transloco) + ': ' + tag.value : null"
          [fragment]="tag.fragment ?? undefined"
          [routerLink]="link()"
          ><qor-tag qorAtom="light" [iconName]="tag.icon" [iconSize]="tag.iconSize" [value]="tag.value"
        /></a>
      } @else {
        <qor-tag qorAtom="light" [iconName]="tag.icon" [iconSize]="tag.iconSize" [value]="tag.value" />
      }
    }
  `,
  styles: `
    :host {
      display: flex;
      gap: var(--qor-space-1);
      padding-inline-end: var(--qor-space-3);
      overflow-x: auto;
      scrollbar-width: none;
      /* What doesn't fit fades out, so that people find the rest. */
      mask: linear-gradient(to right, #000 calc(100% - var(--qor-space-3)), transparent);
    }

    /* The keyboard stops here when there is something to scroll to. The mask would hide a ring around the line. */
    :host(:focus-visible) {
      outline-offset: -2px;
    }

    a {
      color: inherit;
      text-decoration: none;
    }

    qor-tag {
      margin-inline-end: 0;
    }
  `,
  host: { '(click)': 'keepTap($event)' },
})
export class EventTagsComponent {
  private readonly translations = inject(TranslocoService);

  readonly event = input.required<Event>();
  readonly link = input<string | null>();
  readonly rights = input.required<AttendanceRights>();

  protected readonly tags = computed(() => {
    const event = this.event();
    const { canAccess, canManage } = this.rights();
    const attendance = canAccess ? 'attendance' : null;
    const { attendance_state, availableCapacity, comments_count, fee_amount } = event;
    const tags: (EventTag | false | null | undefined | 0 | '')[] = [
      event.is_past &&
        canManage &&
        event.isTraining &&
        !event.is_attendance_closed && {
          icon: 'app-event-unclosed-attendance',
          value: this.translations.translate<string>('shared/labels.attendance.val'),
          atom: 'warning',
        },
      event.comments_enabled &&
        !!comments_count && {
          icon: 'app-comment',
          value: comments_count,
          label: 'modules.events/detail_tabs.labels.comments.val',
          fragment: 'comments',
        },
      attendance_state && {
        icon: 'app-member-activity',
        value: event.isTraining
          ? (new EventAttendancesCountPipe().transform(event, canManage) ?? '')
          : event.positiveAttendance,
        label: 'shared/labels.attendance.val',
        fragment: attendance,
      },
      !!availableCapacity && {
        icon: 'multiple-user',
        iconSize: 14,
        value: this.translations.translate<string>('modules.events/labels.available_capacity_count_variable.abbr', {
          availableCapacity,
        }),
        fragment: attendance,
      },
      fee_amount?.formatted && { icon: 'app-user-money', iconSize: 12, value: fee_amount.formatted },
      !!event.attachments?.length && {
        icon: 'app-attachment',
        value: event.attachments.length,
        label: 'shared/labels.attachments.val',
        fragment: 'attachments',
      },
    ];
    return tags.filter((tag) => !!tag);
  });

  /** A tap on a tag stays with it; only a warning counts as part of the row. */
  protected keepTap(event: globalThis.Event): void {
    if ((event.target as Element).closest('qor-tag:not(.of-row)')) event.stopPropagation();
  }
}
