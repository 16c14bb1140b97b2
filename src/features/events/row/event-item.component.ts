import { Component, computed, inject, input, linkedSignal } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import type { SafeUrl } from '@angular/platform-browser';
import { TranslocoPipe, TranslocoService } from '@jsverse/transloco';
import { type Observable, of, switchMap } from 'rxjs';
import { DateRangePipe } from '@core/i18n/date-range.pipe';
import { whenIdle$ } from '@core/lib/when-idle';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import { DetailItemComponent } from '@kit/detail-item/detail-item.component';
import {
  DetailItemContentDirective,
  DetailItemFooterDirective,
  DetailItemThumbnailDirective,
} from '@kit/detail-item/detail-item-templates';
import { DotDividedTextComponent } from '@kit/dot-divided-text/dot-divided-text.component';
import { ItemTextComponent } from '@kit/item-text/item-text.component';
import { RemoteIconPathService } from '@kit/remote-icon/remote-icon-path.service';
import { ThumbnailComponent } from '@kit/thumbnail/thumbnail.component';
import type { ThumbnailSize } from '@kit/thumbnail/versatile-thumbnail.component';
import { ObjectsPermissionsService } from '@session/permissions/objects-permissions.service';
import type { EventNames } from '../api/events-api.service';
import { EventAttendanceChooserComponent } from '../answer/event-attendance-chooser.component';
import type { Event } from '../records/event';
import { EventTagsComponent } from './event-tags.component';
import { followEvent } from './follow-event';
import { withNames } from './follow-names';

/**
 * One event in a list, with the member's answer at its end. Where a tap leads is up to the list: a `routerLink` on the
 * element, with the `tabindex` -1: keys and screen readers find a link and the answer within. The event needs
 * `EVENT_ITEM_RELATIONS`; what is announced elsewhere is merged into it.
 */
@Component({
  selector: 'qor-event-item',
  imports: [
    DateRangePipe,
    DetailItemComponent,
    DetailItemContentDirective,
    DetailItemFooterDirective,
    DetailItemThumbnailDirective,
    DotDividedTextComponent,
    EventAttendanceChooserComponent,
    EventTagsComponent,
    ItemTextComponent,
    ThumbnailComponent,
    TranslocoPipe,
  ],
  providers: [DateRangePipe],
  template: `
    @if (shown(); as event) {
      <qor-detail-item [isClickable]="false" [isWide]="isDetailPage()">
        <ng-container *qorDetailItemThumbnail>
          @if (event.event_type; as type) {
            <qor-thumbnail
              qorAtom="secondary"
              iconName="app-calendar"
              [imageSrc]="iconSource()"
              [size]="iconSize()"
              [style.--custom-icon-background-color]="type.color"
              [style.--custom-icon-color]="type.invertedColor"
            />
          }
        </ng-container>

        <div *qorDetailItemContent class="content">
          <div
            class="texts"
            [attr.role]="spoken() ? 'link' : null"
            [attr.tabindex]="spoken() ? 0 : null"
            (keydown.enter)="texts.click()"
            #texts
          >
            <span class="spoken">{{ spoken() }}</span>
            <div [attr.aria-hidden]="!!spoken() || null">
              <qor-item-text [class.cancelled]="event.is_archived" [size]="isDetailPage() ? 'headline' : 'normal'">{{
                event.name
              }}</qor-item-text>
              <qor-dot-divided-text
                [class.cancelled]="event.is_archived"
                [parts]="[when, place(), teams()]"
                [style.--part-width]="hasHeldRoom() ? '100%' : null"
                [style.padding-bottom.lh]="awaitedLines()"
              />
              <ng-template #when
                ><span class="when">{{ event.range | dateRange }}</span></ng-template
              >
              @if (event.is_archived) {
                <strong>{{ 'modules.events/labels.event_canceled.val' | transloco }}</strong>
              } @else if (showBottomTags() && !isDetailPage()) {
                <qor-event-tags [event]="event" [link]="eventDetailLink()" [rights]="rights()" />
              }
            </div>
          </div>
          @if (showAttendanceChooser() && !isDetailPage() && !event.is_archived) {
            @let attendance = event.my_attendance;
            @let isOpen = event.is_enrollable && (!event.isNomination || attendance?.is_approved);
            <qor-event-attendance-chooser
              attendanceChooserType="minimal"
              [class.asked]="isOpen && (attendance?.is_attending ?? null) === null"
              [class.separated]="isOpen && (event.isNomination || event.isWithoutPurpose)"
              [event]="event"
            />
          }
        </div>

        <ng-container *qorDetailItemFooter>
          @if (isDetailPage() && event.short_description) {
            <qor-item-text size="small">{{ event.short_description }}</qor-item-text>
          }
        </ng-container>
      </qor-detail-item>
    }
  `,
  styles: `
    :host {
      display: block;
    }

    :host(.clickable) {
      cursor: pointer;
    }

    :host(.clickable:active) {
      opacity: 0.7;
    }

    qor-thumbnail {
      --custom-image-padding: 5px;
    }

    .content {
      display: flex;
      align-items: center;
      gap: var(--qor-space-2);
    }

    .texts {
      flex: 1;
      min-width: 0;
    }

    .spoken {
      position: absolute;
      width: 1px;
      height: 1px;
      overflow: hidden;
      clip-path: inset(50%);
    }

    /* As its text, for the room that is held in lines. */
    qor-dot-divided-text {
      font-size: var(--qor-text-s);
    }

    /* In two lines the times stay together. */
    .when {
      display: block;
      color: var(--ion-text-color);
      font-weight: 600;
      text-wrap: balance;
    }

    .cancelled {
      color: var(--theme-color-medium-text);
      text-decoration: line-through;

      .when {
        color: inherit;
      }
    }

    strong {
      color: var(--theme-color-danger-text);
      font-size: var(--qor-text-s);
    }

    qor-event-tags {
      margin-top: var(--qor-space-1);
    }

    qor-event-attendance-chooser {
      --attendance-type-icon-size: 26px;

      flex: none;

      &.asked {
        --undecided-icon-color: var(--theme-color-warning-text);
      }

      &.separated {
        border-inline-start: 1px solid var(--theme-line);
      }
    }
  `,
  host: {
    '[class.clickable]': 'isClickable() && !isDetailPage()',
  },
})
export class EventItemComponent {
  private readonly dateRange = inject(DateRangePipe);
  private readonly permissions = inject(ObjectsPermissionsService);
  private readonly remoteIcons = inject(RemoteIconPathService);
  private readonly translations = inject(TranslocoService);

  readonly event = input<Event | null>();
  readonly iconSize = input<ThumbnailSize>('small');
  /** At the head of the event's own page. */
  readonly isDetailPage = input(false);
  readonly showBottomTags = input(true);
  readonly showAttendanceChooser = input(true);
  readonly isClickable = input(true);
  /** Where the small facts lead. */
  readonly eventDetailLink = input<string | null>();
  /** Of an event that was read without them; null while they are on their way. */
  readonly names = input<EventNames | null>();

  protected readonly shown = followEvent(this.event);

  protected readonly rights = computed(() => ({ canManage: this.may('manage'), canAccess: this.may('access') }));

  private readonly named = computed(() => {
    const event = this.shown();
    return event && withNames(event, this.names());
  });

  protected readonly place = computed(() => {
    const { related_place, placeLink, place } = this.named() ?? {};
    return related_place?.hierarchy_full_name || placeLink?.text || place || null;
  });

  protected readonly teams = computed(() => {
    const teams = this.named()?.related_teams ?? [];
    if (teams.length < 2) return teams[0]?.name ?? null;
    return this.translations.translate<string>('modules.teams/labels.teams_count_variable.val', {
      count: teams.length,
    });
  });

  /** Room for the place and the teams, so that what stands below stays where it is when their names come. */
  protected readonly awaitedLines = computed(() => {
    const event = this.shown();
    if (!event || this.names() !== null) return null;
    const awaitsPlace = !!event.place_id && !event.related_place;
    const awaitsTeams = !!event.related_team_ids?.length && !event.related_teams;
    return Number(awaitsPlace) + Number(awaitsTeams);
  });

  /** Names that have come late keep a line each, as short as they may be. */
  protected readonly hasHeldRoom = linkedSignal<number | null, boolean>({
    source: this.awaitedLines,
    computation: (lines, before) => !!lines || !!before?.value,
  });

  /** What the row says to those who listen, when it leads somewhere. */
  protected readonly spoken = computed(() => {
    const event = this.shown();
    if (!event || !this.isClickable() || this.isDetailPage()) return null;
    const text = (key: string): string => this.translations.translate(key);
    const state = event.is_archived && text('modules.events/labels.event_canceled.val');
    const when = this.dateRange.transform(event.range, 'spoken');
    const isOver = event.isTraining && event.is_past && !event.is_archived;
    const isUnsaved = isOver && !event.attendance_saved_at && this.rights().canManage;
    const sheet = isUnsaved && text('modules.events/attendance.hints.attendance_not_saved.abbr');
    return [event.name, state, when, this.place(), this.teams(), sheet].filter(Boolean).join(', ');
  });

  protected readonly iconSource = toSignal(
    toObservable(computed(() => this.shown()?.event_type)).pipe(
      switchMap((type) => (type?.icon_id ? this.iconPath(type.icon_id, type.invertedColor) : of(null))),
    ),
    { initialValue: null },
  );

  /** The event can be answered before its icon is there. */
  private iconPath(iconId: string, color: string): Observable<SafeUrl | null> {
    return whenIdle$.pipe(switchMap(() => this.remoteIcons.getRemoteIconPath$(iconId, color)));
  }

  private may(permission: string): boolean {
    const object = this.shown();
    return (
      !!object && this.permissions.canActiveMember({ object, permission, relatedObjectType: REFERENCE_TYPE.attendance })
    );
  }
}
