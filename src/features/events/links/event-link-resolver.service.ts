import { Injectable, inject } from '@angular/core';
import { type Observable, map, of, switchMap, take, tap } from 'rxjs';
import { StorageProviderService } from '@core/api/storage-provider.service';
import type { ExpiringMap } from '@core/lib/expiring-map';
import { type PathParams, fillPathParams } from '@core/lib/fill-path-params';
import { sortBy } from '@core/lib/sort-by';
import { EVENTS_PAGES } from '@core/pages/events-pages';
import { PagesRegisterService } from '@core/pages/pages-register.service';
import { TEAMS_PAGES } from '@core/pages/teams-pages';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import { GeneralTeamsApiService } from '@features/teams/api/general-teams-api.service';
import { ObjectsPermissionsService } from '@session/permissions/objects-permissions.service';
import type { Event } from '../records/event';

const KEPT_ADDRESSES = 25;

/** Finds the page on which an event opens: its own, or one on the wall of a team. */
@Injectable()
export class EventLinkResolver {
  private readonly pages = inject(PagesRegisterService);
  private readonly teams = inject(GeneralTeamsApiService);
  private readonly permissions = inject(ObjectsPermissionsService);
  private readonly storages = inject(StorageProviderService);
  private readonly detailUrls = this.storages.provideStorage<string, string>(
    'eventDetailLinkResolverStorage',
    KEPT_ADDRESSES,
  );
  private readonly attendanceUrls = this.storages.provideStorage<string, string>(
    'eventAttendanceLinkResolverStorage',
    KEPT_ADDRESSES,
  );

  /** Null for an event that the member can't open. */
  resolveEventDetailUrl(event: Event, teamId?: number | null): Observable<string | null> {
    const key = keyOf(event, teamId);
    const known = this.detailUrls.get(key);
    if (known) return of(known);
    const { specificType, id: eventId } = event;
    if (event.hasPurpose && specificType) {
      const params = { eventSpecificType: specificType, eventId };
      return this.urlOf(EVENTS_PAGES.generalPurposeEventDetail, params).pipe(keep(this.detailUrls, key));
    }
    if (event.is_for_club) {
      return this.teams.getDefaultBoardTeamId().pipe(
        take(1),
        switchMap((boardId) => this.teamUrlOf(TEAMS_PAGES.generalTeamEventDetail, boardId, event)),
      );
    }
    return this.teamOf(event, teamId).pipe(
      switchMap((id) => this.teamUrlOf(TEAMS_PAGES.generalTeamEventDetail, id, event)),
      keep(this.detailUrls, key),
    );
  }

  /** Only trainings of teams have one, for those who may see who comes. */
  resolveEventAttendanceUrl(event: Event, teamId?: number | null): Observable<string | null> {
    const key = keyOf(event, teamId);
    const known = this.attendanceUrls.get(key);
    if (known) return of(known);
    if (!event.isTraining || event.is_for_club) return of(null);
    return this.teamOf(event, teamId).pipe(
      switchMap((id) =>
        id && this.canSeeAttendance(event)
          ? this.teamUrlOf(TEAMS_PAGES.generalTeamEventAttendance, id, event)
          : of(null),
      ),
      keep(this.attendanceUrls, key),
    );
  }

  /** Of several teams the member's own comes first, and of those the one whose staff the member belongs to. */
  getFirstEventRelatedTeamId({ related_team_ids, season_id }: Event): Observable<number | null> {
    const candidates = related_team_ids ?? [];
    if (candidates.length < 2) return of(candidates[0] ?? null);
    return this.teams.getAllByTargetSeason(season_id).pipe(
      take(1),
      map((teams) => {
        const [first] = sortBy(teams.filter(({ id }) => candidates.includes(id))).by([
          { desc: ({ team_member }) => Number(!!team_member) },
          { desc: ({ team_member }) => Number(!!team_member?.is_organizer) },
          { asc: ({ order }) => order },
        ]);
        return first?.id ?? null;
      }),
    );
  }

  private teamOf(event: Event, teamId: number | null | undefined): Observable<number | null> {
    return teamId ? of(teamId) : this.getFirstEventRelatedTeamId(event);
  }

  private canSeeAttendance(event: Event): boolean {
    return this.permissions.canActiveMember({
      object: event,
      permission: 'access',
      relatedObjectType: REFERENCE_TYPE.attendance,
    });
  }

  private teamUrlOf(pageId: string, teamId: number | null, { id: eventId }: Event): Observable<string | null> {
    return teamId ? this.urlOf(pageId, { teamId, eventId }) : of(null);
  }

  private urlOf(pageId: string, params: PathParams): Observable<string | null> {
    return this.pages.get(pageId).pipe(
      take(1),
      map((page) => (page ? fillPathParams(page.absolutePath, params) : null)),
    );
  }
}

const keyOf = ({ id }: Event, teamId?: number | null): string => JSON.stringify([id, teamId ?? null]);

const keep = (storage: ExpiringMap<string, string>, key: string) =>
  tap<string | null>((url) => {
    if (url) storage.set(key, url);
  });
