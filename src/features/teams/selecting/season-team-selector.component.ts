import { Component, computed, inject, input, linkedSignal, signal } from '@angular/core';
import { type ControlValueAccessor, FormsModule, NgControl } from '@angular/forms';
import { TranslocoPipe } from '@jsverse/transloco';
import { map } from 'rxjs';
import { SkipInterceptorHeader } from '@core/http/skip-interceptor-header';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import {
  type DataGridModifier,
  sortByOrder,
  withFilter,
  withPagination,
  withoutPagination,
} from '@core/query/data-grid-modifiers';
import { FilterOperator } from '@core/query/filter-operator';
import { SelectControlShellComponent } from '@forms/controls/select/select-control-shell.component';
import { keepLoaded } from '@kit/refresher/keep-loaded';
import { LoadedComponent } from '@kit/refresher/loaded.component';
import { ManagementSeasonsApiService } from '../api/management-seasons-api.service';
import { ManagementTeamsApiService } from '../api/management-teams-api.service';
import { SeasonsApiModule } from '../api/seasons-api.module';
import { TeamsApiModule } from '../api/teams-api.module';
import type { ManagementTeam } from '../records/management-team';
import { TeamAccessType } from '../records/team-access-type';
import { AdditionalSeasonChoice } from '../seasons/additional-season-choice';
import { type SeasonChoice, toSeasonIdFilterValue } from '../seasons/season-choice';
import { SeasonControlComponent, type SeasonControlValue } from '../seasons/season-control.component';
import { toTeamOptions } from './team-select-options';

/** One squad: first its season, then the team. The value is the team's record. */
@Component({
  selector: 'qor-season-team-selector',
  imports: [
    FormsModule,
    LoadedComponent,
    SeasonControlComponent,
    SeasonsApiModule,
    SelectControlShellComponent,
    TeamsApiModule,
    TranslocoPipe,
  ],
  template: `
    @if (seasonSelectorVisible() && hasSeasons.value()) {
      <qor-season-control
        [disabled]="isDisabled()"
        [isNoSeasonAvailable]="true"
        [ngModel]="season()"
        [ngModelOptions]="{ standalone: true }"
        [setActiveSeasonAsDefault]="true"
        (ngModelChange)="handleSeasonChange($event)"
      />
    }
    <qor-loaded [of]="teams">
      <span qorSkeleton></span>
      <qor-select-control
        [disabled]="isDisabled() || !season()"
        [label]="'modules.teams/labels.team.val' | transloco"
        [labelOnTop]="true"
        [ngControlForValidationStatus]="ngControl"
        [ngModel]="team()?.id"
        [ngModelOptions]="{ standalone: true }"
        [options]="teamOptions()"
        (ngModelChange)="handleTeamChange($event)"
      />
    </qor-loaded>
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--qor-space-2);
    }
  `,
})
export class SeasonTeamSelectorComponent implements ControlValueAccessor {
  private readonly seasonsApi = inject(ManagementSeasonsApiService);
  private readonly teamsApi = inject(ManagementTeamsApiService);
  private reportChange?: (team: ManagementTeam | null) => void;
  private reportTouch?: () => void;

  /** What is wrong with the choice stands under the team. */
  protected readonly ngControl = inject(NgControl, { self: true, optional: true });

  readonly seasonId = input<SeasonChoice>();
  readonly seasonSelectorVisible = input(true);
  /** Offers only these. */
  readonly onlyTeamIds = input<readonly number[] | null>(null);
  /** These come first. */
  readonly highlightedTeamIds = input<readonly number[] | null>(null);
  /** What the acting member must be allowed to do with a team. Without it no teams are asked for. */
  readonly teamsPermissionsQueryBuilderModifier = input<DataGridModifier>();

  protected readonly season = linkedSignal<SeasonControlValue>(() => toControlValue(this.seasonId()));
  protected readonly team = signal<ManagementTeam | null>(null);
  protected readonly isDisabled = signal(false);

  protected readonly hasSeasons = keepLoaded({
    load: (request) =>
      this.seasonsApi
        .getAllWithMeta({ ...request, options: createDataGridOptions(withPagination(0)) })
        .pipe(map(({ meta }) => meta.item_count > 0)),
  });

  private readonly wanted = computed(() => {
    const [season, modifier] = [this.season(), this.teamsPermissionsQueryBuilderModifier()];
    const isKnown = season && season !== AdditionalSeasonChoice.allActiveSeasons && !Array.isArray(season);
    return modifier && isKnown ? { season, modifier } : undefined;
  });

  protected readonly teams = keepLoaded({
    params: this.wanted,
    load: (request, { season, modifier }) => {
      const options = createDataGridOptions(
        withFilter('access_type', FilterOperator.EQUAL, TeamAccessType.squad),
        withFilter('season_id', FilterOperator.EQUAL, toSeasonIdFilterValue(season)),
        modifier,
        sortByOrder,
        withoutPagination,
      );
      return this.teamsApi.getAll({ ignoreInterceptors: [SkipInterceptorHeader.loading], ...request, options });
    },
  });

  private readonly offeredTeams = computed(() => {
    const only = this.onlyTeamIds();
    const highlighted = this.highlightedTeamIds() ?? [];
    const offered = (this.teams.value() ?? []).filter(({ id }) => !only || only.includes(id));
    const isHighlighted = ({ id }: ManagementTeam) => highlighted.includes(id);
    return [...offered.filter(isHighlighted), ...offered.filter((team) => !isHighlighted(team))];
  });
  protected readonly teamOptions = computed(() => toTeamOptions(this.offeredTeams()));

  constructor() {
    if (this.ngControl) this.ngControl.valueAccessor = this;
  }

  writeValue(team: ManagementTeam | null): void {
    this.team.set(team);
  }

  registerOnChange(report: (team: ManagementTeam | null) => void): void {
    this.reportChange = report;
  }

  registerOnTouched(report: () => void): void {
    this.reportTouch = report;
  }

  setDisabledState(isDisabled: boolean): void {
    this.isDisabled.set(isDisabled);
  }

  /** Another season has other teams: nobody may act for one that is no longer shown. */
  protected handleSeasonChange(season: SeasonControlValue): void {
    this.season.set(season);
    if (!this.team()) return;
    this.team.set(null);
    this.reportChange?.(null);
  }

  protected handleTeamChange(id: number): void {
    const team = this.offeredTeams().find((one) => one.id === id) ?? null;
    this.team.set(team);
    this.reportTouch?.();
    this.reportChange?.(team);
  }
}

function toControlValue(choice: SeasonChoice): SeasonControlValue {
  return (typeof choice === 'object' ? choice?.id : choice) ?? null;
}
