import { Component, ErrorHandler, Input, computed, effect, inject, input, signal, untracked } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormsModule, NG_VALUE_ACCESSOR } from '@angular/forms';
import { IonItem } from '@ionic/angular/ion-item';
import { TranslocoPipe, TranslocoService } from '@jsverse/transloco';
import { map, tap } from 'rxjs';
import { retryWithoutAnswer } from '@core/errors/retry-without-answer';
import type { DataGridModifier } from '@core/query/data-grid-modifiers';
import { BaseVersatileFormControl } from '@forms/controls/base/base-versatile-form-control.component';
import { SelectControlShellComponent } from '@forms/controls/select/select-control-shell.component';
import { FormControlWrapperComponent } from '@forms/validation-display/form-control-wrapper.component';
import { ItemListComponent } from '@kit/item-list/item-list.component';
import { ItemTextComponent } from '@kit/item-text/item-text.component';
import { LinkComponent } from '@kit/link/link.component';
import { keepLoaded } from '@kit/refresher/keep-loaded';
import { LoadedComponent } from '@kit/refresher/loaded.component';
import { SeasonsApiModule } from '../api/seasons-api.module';
import { TeamsApiModule } from '../api/teams-api.module';
import type { ManagementTeam } from '../records/management-team';
import { AdditionalSeasonChoice } from '../seasons/additional-season-choice';
import { SelectableTeamsService, type TeamsOfSeason } from './selectable-teams.service';
import { describeSelectedTeam } from './selected-team';
import { toSeasonGroupOptions, toSeasonOptions, toTeamOptions } from './team-select-options';

type TeamIds = number | number[] | null;

const { noSeason } = AdditionalSeasonChoice;

/** Teams of any seasons, by their ids: the season group where there are several, the season, then its teams. */
@Component({
  selector: 'qor-cascader-season-team-ids-control',
  imports: [
    FormControlWrapperComponent,
    FormsModule,
    IonItem,
    ItemListComponent,
    ItemTextComponent,
    LinkComponent,
    LoadedComponent,
    SeasonsApiModule,
    SelectControlShellComponent,
    TeamsApiModule,
    TranslocoPipe,
  ],
  template: `
    <qor-form-control-wrapper [baseFormControl]="this">
      <qor-loaded [of]="lists">
        @if (hasSeveralGroups()) {
          <qor-select-control
            [disabled]="isDisabled() === true"
            [label]="'modules.seasons/labels.season_group.val' | transloco"
            [labelOnTop]="true"
            [ngModel]="group()"
            [ngModelOptions]="{ standalone: true }"
            [options]="groupOptions()"
            (ngModelChange)="handleGroupChange($event)"
          />
        }
        @if (seasonOptions().length) {
          <qor-select-control
            [disabled]="isDisabled() === true"
            [label]="'modules.seasons/labels.season.val' | transloco"
            [labelOnTop]="true"
            [ngModel]="season()"
            [ngModelOptions]="{ standalone: true }"
            [options]="seasonOptions()"
            (ngModelChange)="season.set($event)"
          />
        }
        <qor-loaded [of]="teams">
          <span qorSkeleton></span>
          <qor-select-control
            [disabled]="isDisabled() === true || !teams.value()"
            [label]="
              (mode === 'multiple'
                ? 'modules.members.filters/teams.labels.select_teams.val'
                : 'shared.forms/labels.select_single_option.val'
              ) | transloco
            "
            [labelOnTop]="true"
            [mode]="mode === 'multiple' ? 'multiple' : 'default'"
            [ngModel]="chosenHere()"
            [ngModelOptions]="{ standalone: true }"
            [options]="teamOptions()"
            (ngModelChange)="handleTeamsChange($event)"
          />
        </qor-loaded>
        @if (selectedTeams().length) {
          <qor-item-list [inlineLines]="true">
            @for (team of selectedTeams(); track team.id) {
              <ion-item>
                <qor-item-text size="small">{{ team.description }}</qor-item-text>
                @if (!isDisabled()) {
                  <qor-link slot="end" [useClubColors]="true" (click)="pickTeam(team.id)">{{
                    'shared/actions.remove.val' | transloco
                  }}</qor-link>
                }
              </ion-item>
            }
          </qor-item-list>
        }
      </qor-loaded>
    </qor-form-control-wrapper>
  `,
  styles: `
    :host {
      display: block;
    }

    qor-select-control + qor-select-control,
    qor-select-control + qor-loaded,
    qor-item-list {
      margin-top: var(--qor-space-2);
    }

    qor-link {
      min-height: var(--qor-touch-target);
    }
  `,
  providers: [
    SelectableTeamsService,
    { provide: NG_VALUE_ACCESSOR, useExisting: CascaderSeasonTeamIdsControlComponent, multi: true },
  ],
})
export class CascaderSeasonTeamIdsControlComponent extends BaseVersatileFormControl<TeamIds> {
  private readonly selectable = inject(SelectableTeamsService);
  private readonly errorHandler = inject(ErrorHandler);
  private readonly translations = inject(TranslocoService);

  @Input() mode: 'multiple' | 'single' = 'multiple';

  /** Units of the club to whose teams the choice is limited. */
  readonly teamGroupIds = input<readonly number[] | null>(null);
  readonly additionalTeamQueryModifiers = input<readonly DataGridModifier[]>([]);

  private readonly texts = {
    noSeason: this.translations.translate('modules.seasons/labels.without_season.val'),
  };
  protected readonly isDisabled = toSignal(this.isDisabled$);
  private readonly ids = toSignal(this.value$.pipe(map(toIds)), { initialValue: [] });
  /** Whatever has been loaded, by id: chosen teams may be of other seasons. */
  private readonly knownTeams = signal<ReadonlyMap<number, ManagementTeam>>(new Map());

  protected readonly lists = keepLoaded({
    params: () => this.teamGroupIds() ?? NONE,
    load: (request, teamGroupIds) => this.selectable.getSeasons(teamGroupIds, request),
  });
  protected readonly hasSeveralGroups = computed(() => (this.lists.value()?.groups.length ?? 0) > 1);

  protected readonly group = signal<number | AdditionalSeasonChoice.noSeason | null>(null);
  protected readonly season = signal<number | AdditionalSeasonChoice.noSeason | null>(null);

  protected readonly groupOptions = computed(() => [
    { value: noSeason, label: this.texts.noSeason },
    ...toSeasonGroupOptions(this.lists.value()?.groups ?? []),
  ]);
  protected readonly seasonOptions = computed(() => {
    const seasons = this.lists.value()?.seasons ?? [];
    const group = this.group();
    if (this.hasSeveralGroups()) return toSeasonOptions(seasons.filter((season) => season.season_group_id === group));
    return seasons.length ? [{ value: noSeason, label: this.texts.noSeason }, ...toSeasonOptions(seasons)] : [];
  });

  private readonly wanted = computed((): TeamsOfSeason | undefined => {
    const { seasons } = this.lists.value() ?? {};
    const season = seasons?.length === 0 ? noSeason : this.season();
    const modifiers = this.additionalTeamQueryModifiers();
    return seasons && season ? { season, teamGroupIds: this.teamGroupIds() ?? NONE, modifiers } : undefined;
  });
  protected readonly teams = keepLoaded({
    params: this.wanted,
    load: (request, wanted) => this.selectable.getTeams(wanted, request).pipe(tap((teams) => this.remember(teams))),
  });
  protected readonly teamOptions = computed(() => toTeamOptions(this.teams.value() ?? []));

  /** Of the teams that are offered now. */
  protected readonly chosenHere = computed(() => {
    const offered = this.teams.value() ?? [];
    const chosen = this.ids().filter((id) => offered.some((team) => team.id === id));
    return this.mode === 'multiple' ? chosen : (chosen[0] ?? null);
  });

  protected readonly selectedTeams = computed(() => {
    const { seasons = [], groups = [] } = this.lists.value() ?? {};
    return this.ids().flatMap((id) => {
      const team = this.knownTeams().get(id);
      return team ? [{ id, description: describeSelectedTeam(team, seasons, groups, this.texts) }] : [];
    });
  });

  constructor() {
    super();
    effect((onCleanup) => {
      const unknown = this.ids().filter((id) => !untracked(this.knownTeams).has(id));
      const loading = this.selectable
        .getTeamsByIds(unknown)
        .pipe(retryWithoutAnswer())
        .subscribe({
          next: (teams) => this.remember(teams),
          error: (error: unknown) => this.errorHandler.handleError(error),
        });
      onCleanup(() => loading.unsubscribe());
    });
  }

  protected handleGroupChange(group: number | AdditionalSeasonChoice.noSeason): void {
    this.group.set(group);
    this.season.set(group === noSeason ? noSeason : null);
  }

  /** Adds what is new to the end, and keeps the teams of other seasons. */
  protected handleTeamsChange(choice: TeamIds): void {
    if (this.mode === 'single') return this.report(toIds(choice));
    const offered = new Set(this.teams.value()?.map(({ id }) => id));
    const chosen = toIds(choice);
    const kept = this.ids().filter((id) => !offered.has(id) || chosen.includes(id));
    this.report([...kept, ...chosen]);
  }

  /** Picking a chosen team again takes it out. */
  protected pickTeam(id: number): void {
    const ids = this.ids();
    if (ids.includes(id)) this.report(ids.filter((one) => one !== id));
    else this.report(this.mode === 'multiple' ? [...ids, id] : [id]);
  }

  private report(ids: readonly number[]): void {
    const unique = [...new Set(ids)];
    this.handleModelChange(this.mode === 'multiple' ? unique : (unique[0] ?? null));
  }

  private remember(teams: readonly ManagementTeam[]): void {
    if (!teams.length) return;
    this.knownTeams.update((known) => new Map([...known, ...teams.map((team) => [team.id, team] as const)]));
  }
}

const NONE: readonly number[] = [];

const toIds = (value: TeamIds | undefined): number[] => [...new Set([value].flat().filter((id) => !!id))] as number[];
