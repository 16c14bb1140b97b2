import { Component, computed, inject, input } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { type FormControl, ReactiveFormsModule } from '@angular/forms';
import { EMPTY, catchError, map, startWith, switchMap, take, tap } from 'rxjs';
import { QUIET_REQUEST } from '@core/http/quiet-request';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import { withPagination } from '@core/query/data-grid-modifiers';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import { ManagementSeasonsApiService } from '@features/teams/api/management-seasons-api.service';
import { SeasonsApiModule } from '@features/teams/api/seasons-api.module';
import type { TeamChooserFormGroup } from '@features/teams/choosing/team-chooser-form';
import { TeamChooserShellComponent } from '@features/teams/choosing/team-chooser-shell.component';
import { AdditionalSeasonChoice } from '@features/teams/seasons/additional-season-choice';
import { SeasonControlComponent } from '@features/teams/seasons/season-control.component';
import { GlobalPermissionsService } from '@session/permissions/global-permissions.service';

const EVENT = REFERENCE_TYPE.event;

/** Whom a new event is for. It writes into the form that has opened it, so nothing is lost when the dialog closes. */
@Component({
  selector: 'qor-event-form-team-chooser',
  imports: [ReactiveFormsModule, SeasonControlComponent, SeasonsApiModule, TeamChooserShellComponent],
  template: `
    @if (clubHasSeasons()) {
      <qor-season-control
        [formControl]="seasonIdFormControl()"
        [isNoSeasonAvailable]="true"
        [labelOnTop]="true"
        [setActiveSeasonAsDefault]="true"
      />
    }
    <qor-team-chooser
      endpointType="general"
      [canBeForClub]="isClubOffered()"
      [hideTrainingGroupsLabel]="true"
      [labelOnTop]="true"
      [permissionForRelatedObject]="eventPermissionObject"
      [seasonId]="seasonId() ?? noSeason"
      [teamChooserFormGroup]="teamChooserFormGroup()"
    />
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--qor-space-4);
      padding: var(--qor-space-4);
    }
  `,
})
export class EventFormTeamChooserComponent {
  private readonly seasons = inject(ManagementSeasonsApiService);

  readonly seasonIdFormControl = input.required<FormControl<number | AdditionalSeasonChoice | null>>();
  readonly teamChooserFormGroup = input.required<TeamChooserFormGroup>();
  /** Events with attendance are for teams. */
  readonly canBeForClub = input(true);

  protected readonly eventPermissionObject = { permission: 'write', relatedObjectType: EVENT };
  protected readonly noSeason = AdditionalSeasonChoice.noSeason;

  protected readonly seasonId = toSignal(
    toObservable(this.seasonIdFormControl).pipe(
      switchMap((control) => control.valueChanges.pipe(startWith(control.value))),
      map((id) => id || this.noSeason),
    ),
  );

  /** Asked at each opening. Without an answer the form keeps the season that it has. */
  protected readonly clubHasSeasons = toSignal(
    toObservable(this.seasonIdFormControl).pipe(
      switchMap((control) =>
        this.seasons.getAllWithMeta({ ...QUIET_REQUEST, options: createDataGridOptions(withPagination(0)) }).pipe(
          take(1),
          map(({ meta }) => meta.item_count > 0),
          tap((hasSeasons) => hasSeasons || control.disable()),
          catchError(() => EMPTY),
        ),
      ),
    ),
  );

  private readonly canWriteClubEvents = toSignal(
    inject(GlobalPermissionsService).canActiveMember$({ objectReferenceType: EVENT, policyType: 'writeGlobal' }),
  );
  /** Null while nobody knows: a choice that was made before must stay. */
  protected readonly isClubOffered = computed(() => {
    const mayWrite = this.canWriteClubEvents();
    return mayWrite === undefined ? null : mayWrite && this.canBeForClub();
  });
}
