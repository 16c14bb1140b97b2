import { Component, ErrorHandler, computed, effect, inject } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { ReactiveFormsModule } from '@angular/forms';
import { IonItem } from '@ionic/angular/ion-item';
import { TranslocoPipe } from '@jsverse/transloco';
import { type Observable, combineLatest, distinctUntilChanged, map, merge, of, startWith, switchMap, tap } from 'rxjs';
import { reportFailure } from '@core/errors/report-failure';
import { retryWithoutAnswer } from '@core/errors/retry-without-answer';
import { deepEqual } from '@core/lib/deep-equal';
import { isAndroid } from '@core/lib/is-android';
import { takeUntilDestroyed } from '@core/lib/take-until-destroyed';
import { CheckboxControlShellComponent } from '@forms/controls/checkbox/checkbox-control-shell.component';
import { ItemListComponent } from '@kit/item-list/item-list.component';
import { ItemTextComponent } from '@kit/item-text/item-text.component';
import { NoResultsComponent } from '@kit/no-results/no-results.component';
import { keepLoaded } from '@kit/refresher/keep-loaded';
import { LoadedComponent } from '@kit/refresher/loaded.component';
import { setEnabled } from '@forms/form-base/set-enabled';
import { IonCheckbox } from '@kit/toolkit-fields/ion-checkbox.component';
import type { Team } from '../records/team';
import type { TrainingGroup } from '../records/training-group';
import { OfferedTeamsService, type TeamsOffer } from './offered-teams.service';
import type { TeamChooserFormGroup } from './team-chooser-form';
import { type TeamChooserRow, toTeamChooserRows } from './team-chooser-row';
import { VersatileTeamChooserComponent } from './versatile-team-chooser.component';

@Component({
  selector: 'qor-touch-team-chooser',
  host: { '[class.fills-dialog]': 'standaloneModalComponent' },
  imports: [
    CheckboxControlShellComponent,
    IonCheckbox,
    IonItem,
    ItemListComponent,
    ItemTextComponent,
    LoadedComponent,
    NoResultsComponent,
    ReactiveFormsModule,
    TranslocoPipe,
  ],
  providers: [OfferedTeamsService],
  template: `
    @if (form(); as form) {
      @let canBeForClub = form.group.controls.is_for_club.enabled;
      @if (canBeForClub) {
        <qor-checkbox-control
          [formControl]="form.group.controls.is_for_club"
          [label]="'modules.events/labels.is_for_club.val' | transloco"
          [labelOnTop]="labelOnTop"
        />
      }
      @if (form.value.is_for_club !== true) {
        <qor-loaded [of]="teams">
          @for (row of rows(); track row.team.id) {
            @let isChosen = form.value.team_ids?.includes(row.team.id) === true;
            <qor-item-list [lines]="isAndroid ? 'inset' : 'none'">
              <ion-item>
                <ion-checkbox
                  justify="start"
                  labelPlacement="end"
                  [checked]="isChosen"
                  [disabled]="row.someSelected || hiddenTeamIds.includes(row.team.id)"
                  (ionChange)="handleTeamToggle(row)"
                >
                  <qor-item-text>{{ row.team.name }}</qor-item-text>
                  @if (isChosen) {
                    <qor-item-text size="subtitle">{{
                      (row.someSelected
                        ? 'modules.events/labels.only_selected_groups.val'
                        : 'modules.events/labels.is_for_club.abbr'
                      ) | transloco
                    }}</qor-item-text>
                  }
                </ion-checkbox>
              </ion-item>
              @if (isChosen) {
                @for (trainingGroup of row.trainingGroups; track trainingGroup.id) {
                  <ion-item class="training-group" lines="none">
                    <ion-checkbox
                      justify="start"
                      labelPlacement="end"
                      [checked]="form.value.training_group_ids?.includes(trainingGroup.id) === true"
                      (ionChange)="handleTrainingGroupCheck(trainingGroup, $event.detail.checked)"
                    >
                      <qor-item-text size="small">{{ trainingGroup.name }}</qor-item-text>
                    </ion-checkbox>
                  </ion-item>
                }
              }
            </qor-item-list>
          }
          @if (teams.value()?.length === 0 && !canBeForClub) {
            <qor-no-results
              illustration="no-teams-dualtone"
              [title]="'modules.teams/labels.no_teams.title' | transloco"
            />
          }
        </qor-loaded>
      }
    }
  `,
  styles: `
    :host {
      display: block;
    }

    :host(.fills-dialog) {
      padding: 0 var(--qor-space-4) var(--qor-space-4);
    }

    qor-item-list {
      margin-top: var(--qor-space-3);
    }

    ion-checkbox {
      width: 100%;
      min-height: var(--qor-touch-target);

      &::part(label) {
        white-space: normal;
      }
    }

    /* The team stands out when all of it is invited by its groups. */
    ion-checkbox.checkbox-disabled,
    ion-checkbox.checkbox-disabled::part(label) {
      opacity: 1;
    }

    .training-group {
      --padding-start: var(--qor-space-6);
      --min-height: var(--qor-touch-target);
      --inner-padding-top: 0;
      --inner-padding-bottom: 0;
    }
  `,
})
export class TouchTeamChooserComponent extends VersatileTeamChooserComponent {
  private readonly offeredTeams = inject(OfferedTeamsService);
  private readonly errorHandler = inject(ErrorHandler);

  protected readonly isAndroid = isAndroid();

  private readonly group$ = this.changes$.pipe(
    map(() => this.teamChooserFormGroup),
    distinctUntilChanged(),
    switchMap((group) =>
      group
        ? merge(group.valueChanges, group.statusChanges).pipe(
            startWith(null),
            map(() => group),
          )
        : of(undefined),
    ),
  );

  /** With every change of the form, whoever makes it. */
  protected readonly form = toSignal(this.group$.pipe(map((group) => group && { group, value: group.getRawValue() })));

  private readonly offer = toSignal(this.changes$.pipe(map(() => this.readOffer())), { equal: deepEqual });

  protected readonly teams = keepLoaded({
    params: this.offer,
    load: (request, offer) =>
      this.offeredTeams.getTeams(offer, request).pipe(tap((teams) => this.keepOfferedTeams(teams))),
  });

  private readonly chosenTeamIds = computed(() => this.form()?.value.team_ids ?? [], { equal: deepEqual });

  /** Of the chosen teams. */
  private readonly trainingGroups = toSignal(
    combineLatest([toObservable(this.teams.value), toObservable(this.chosenTeamIds)]).pipe(
      switchMap(([teams, ids]) => (teams ? this.loadTrainingGroups(ids) : of([]))),
    ),
  );

  protected readonly rows = computed(() =>
    toTeamChooserRows(
      this.teams.value() ?? [],
      this.trainingGroups() ?? [],
      this.form()?.value.training_group_ids ?? [],
    ),
  );

  constructor() {
    super();
    this.changes$.subscribe(() => this.resolveIsForClubVisibility());
    this.group$.pipe(takeUntilDestroyed()).subscribe((group) => this.keepInStep(group));
    effect(() => {
      this.teams.value();
      this.keepInStep(this.teamChooserFormGroup);
    });
  }

  protected handleTeamToggle({ team }: TeamChooserRow): void {
    this.toggle('team_ids', team.id, !this.form()?.value.team_ids?.includes(team.id));
  }

  protected handleTrainingGroupCheck({ id }: TrainingGroup, isTicked: boolean): void {
    this.toggle('training_group_ids', id, isTicked);
  }

  private toggle(name: 'team_ids' | 'training_group_ids', id: number, isChosen: boolean): void {
    const control = this.teamChooserFormGroup?.controls[name];
    const others = (control?.value ?? []).filter((one) => one !== id);
    control?.setValue(isChosen ? [...others, id] : others);
    control?.markAsDirty();
  }

  private readOffer(): TeamsOffer {
    const { seasonId, teamGroupId, endpointType, permissionForRelatedObject: permission } = this;
    return { seasonId, teamGroupId, endpointType, permission };
  }

  private loadTrainingGroups(teamIds: readonly number[]): Observable<TrainingGroup[]> {
    return this.offeredTeams.getTrainingGroups(this.readOffer(), teamIds).pipe(
      // Without them a coach would believe that there are none, and invite the whole team.
      retryWithoutAnswer(),
      reportFailure(this.errorHandler),
    );
  }

  /** Another season has other teams. */
  private keepOfferedTeams(teams: readonly Team[]): void {
    const control = this.teamChooserFormGroup?.controls.team_ids;
    const offered = new Set(teams.map(({ id }) => id));
    const chosen = new Set([...(control?.value ?? []), ...this.hiddenTeamIds]);
    control?.setValue([...chosen].filter((id) => offered.has(id)));
  }

  private resolveIsForClubVisibility(): void {
    const control = this.teamChooserFormGroup?.controls.is_for_club;
    if (!control || this.canBeForClub === null) return;
    if (!this.canBeForClub && control.value) control.setValue(false);
    setEnabled(this.canBeForClub, control);
  }

  /** Who invites the whole club chooses no teams, and teams without training groups have none to choose from. */
  private keepInStep(group: TeamChooserFormGroup | undefined): void {
    if (!group) return;
    const { is_for_club, team_ids, with_training_groups } = group.controls;
    setEnabled(!is_for_club.value, team_ids);
    const teams = this.teams.value();
    if (!teams && !is_for_club.value) return;
    const hasTrainingGroups =
      !is_for_club.value &&
      !!teams?.some(({ id, training_groups_count }) => training_groups_count && team_ids.value?.includes(id));
    if (!hasTrainingGroups && with_training_groups.value) with_training_groups.setValue(false);
    setEnabled(hasTrainingGroups, with_training_groups);
  }
}
