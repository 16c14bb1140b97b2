import { Injectable, inject } from '@angular/core';
import { TranslocoService } from '@jsverse/transloco';
import { type Observable, combineLatest, distinctUntilChanged, map, of, switchMap } from 'rxjs';
import type { ReadApiService } from '@core/api/read-api.service';
import { REFERENCE_TYPE, type ReferenceType } from '@core/values/reference-type';
import type { AdvancedFilterDefinition } from '@data-grid/add-ons/advanced-filters/advanced-filter-definition';
import { AdvancedTeamGroupFilterModule } from '@data-grid/filters/team-group/advanced-team-group-filter.module';
import { CreatedAtFilterComponent } from '@data-grid/filters/timestamps/created-at-filter.component';
import { UpdatedAtFilterComponent } from '@data-grid/filters/timestamps/updated-at-filter.component';
import { ManagementSeasonsApiService } from '@features/teams/api/management-seasons-api.service';
import { ManagementTeamGroupsApiService } from '@features/teams/api/management-team-groups-api.service';
import { AuthService } from '@session/auth.service';
import { GlobalPermissionsService } from '@session/permissions/global-permissions.service';
import { askForAny } from '../../ask-for-any';
import { EventCancelledFilterComponent } from './event-cancelled-filter.component';
import { EventPurposeFilterComponent } from './event-purpose-filter.component';
import { EventTypeFilterComponent } from './event-type-filter.component';
import { HasAttendanceFilterComponent } from './has-attendance-filter.component';
import { HasBonusFilterComponent } from './has-bonus-filter.component';
import { HasFeeFilterComponent } from './has-fee-filter.component';
import { IsForClubFilterComponent } from './is-for-club-filter.component';
import { IsVisibleOnWebFilterComponent } from './is-visible-on-web-filter.component';
import { PlaceFilterComponent } from './place-filter.component';
import { RangeFromFilterComponent } from './range-from-filter.component';
import { RangeToFilterComponent } from './range-to-filter.component';
import { SeasonFilterComponent } from './season-filter.component';
import { TeamFilterComponent } from './team-filter.component';
import { TeamGroupsFilterComponent } from './team-groups-filter.component';

/** What some of the filters need. */
interface Conditions {
  hasWebsite: boolean;
  hasRanges: boolean;
  hasSeasons: boolean;
  hasTeamGroups: boolean;
}

interface OfferedFilter extends Pick<AdvancedFilterDefinition, 'component'> {
  /** Of the filter's texts; or a translation key of its name and the name of its description. */
  texts: string | readonly [nameKey: string, description: string];
  needs?: keyof Conditions;
}

const FILTERS: readonly OfferedFilter[] = [
  { component: { component: IsVisibleOnWebFilterComponent }, texts: 'is_visible_on_web', needs: 'hasWebsite' },
  { component: { component: RangeFromFilterComponent }, texts: 'range_from', needs: 'hasRanges' },
  { component: { component: RangeToFilterComponent }, texts: 'range_to', needs: 'hasRanges' },
  { component: { component: CreatedAtFilterComponent }, texts: ['shared/labels.created_date.val', 'creation_date'] },
  { component: { component: UpdatedAtFilterComponent }, texts: ['shared/labels.updated_date.val', 'updated_date'] },
  { component: { component: IsForClubFilterComponent }, texts: 'is_for_club' },
  { component: { component: HasAttendanceFilterComponent }, texts: 'has_attendance' },
  { component: { component: HasBonusFilterComponent }, texts: 'has_bonus' },
  { component: { component: HasFeeFilterComponent }, texts: 'has_fee' },
  { component: { component: EventTypeFilterComponent }, texts: 'event_type' },
  { component: { component: EventCancelledFilterComponent }, texts: 'event_cancellation_type' },
  { component: { component: SeasonFilterComponent }, texts: 'season', needs: 'hasSeasons' },
  { component: { component: TeamFilterComponent }, texts: 'teams' },
  { component: { component: EventPurposeFilterComponent }, texts: 'purpose' },
  { component: { component: PlaceFilterComponent }, texts: 'place' },
  {
    component: { component: TeamGroupsFilterComponent, module: AdvancedTeamGroupFilterModule },
    texts: 'team_groups',
    needs: 'hasTeamGroups',
  },
];

/** Decides by what the club's events can be filtered. */
@Injectable()
export class ManagementEventsAdvancedFiltersService {
  private readonly permissions = inject(GlobalPermissionsService);
  private readonly auth = inject(AuthService);
  private readonly seasons = inject(ManagementSeasonsApiService);
  private readonly teamGroups = inject(ManagementTeamGroupsApiService);
  private readonly translations = inject(TranslocoService);
  private readonly hasAny = askForAny();

  /** Speaks again only when something else is offered. */
  getAvailableAdvancedFilters({ includeRangeFilters = true } = {}): Observable<readonly AdvancedFilterDefinition[]> {
    return combineLatest({
      hasWebsite: this.auth.isClubWebEnabled().pipe(distinctUntilChanged()),
      hasRanges: of(includeRangeFilters),
      hasSeasons: this.isThere(REFERENCE_TYPE.season, this.seasons),
      hasTeamGroups: this.isThere(REFERENCE_TYPE.team, this.teamGroups),
    }).pipe(
      map((conditions) => FILTERS.filter(({ needs }) => !needs || conditions[needs])),
      distinctUntilChanged((before, now) => before.length === now.length && before.every((one, i) => one === now[i])),
      map((filters) => filters.map((filter) => this.describe(filter))),
    );
  }

  private isThere(
    objectReferenceType: ReferenceType,
    api: Pick<ReadApiService<object>, 'getAllWithMeta'>,
  ): Observable<boolean> {
    return this.permissions.canActiveMember$({ objectReferenceType, permissionType: 'indirect' }).pipe(
      distinctUntilChanged(),
      switchMap((isAllowed) => (isAllowed ? this.hasAny(api) : of(false))),
    );
  }

  private describe({ component, texts }: OfferedFilter): AdvancedFilterDefinition {
    const [nameKey, description] =
      typeof texts === 'string' ? [`modules.events.filters/${texts}.labels.${texts}.val`, texts] : texts;
    const descriptionKey = `modules.events.filters/${description}.labels.${description}.desc`;
    return {
      component,
      name$: this.translations.selectTranslate<string>(nameKey),
      description$: this.translations.selectTranslate<string>(descriptionKey),
    };
  }
}
