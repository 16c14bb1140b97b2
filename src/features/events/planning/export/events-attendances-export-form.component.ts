import { Component, computed, inject, linkedSignal, model, signal, viewChild } from '@angular/core';
import { toObservable } from '@angular/core/rxjs-interop';
import { FormsModule, Validators } from '@angular/forms';
import { TranslocoPipe, TranslocoService } from '@jsverse/transloco';
import { startOfDay } from 'date-fns/startOfDay';
import { distinctUntilChanged, filter } from 'rxjs';
import { takeUntilDestroyed } from '@core/lib/take-until-destroyed';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import { sortByOrder, withFilter, withSort, withoutPagination } from '@core/query/data-grid-modifiers';
import { FilterOperator } from '@core/query/filter-operator';
import { DateRange } from '@core/values/date-range';
import { previousMonth } from '@core/values/previous-month';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import type { ExportHandlerChoice } from '@data-grid/export/export-handler-choice';
import { SelectExportHandlerFormComponent } from '@data-grid/export/select-export-handler-form.component';
import type { DataViewExportHandlersOptions } from '@data-grid/views/data-view-export-handlers-options';
import { DataViewType } from '@data-grid/views/data-view-type';
import { ManagementSeasonsApiService } from '@features/teams/api/management-seasons-api.service';
import { ManagementTeamsApiService } from '@features/teams/api/management-teams-api.service';
import { SeasonsApiModule } from '@features/teams/api/seasons-api.module';
import { TeamsApiModule } from '@features/teams/api/teams-api.module';
import { DateControlShellComponent } from '@forms/controls/date/date-control-shell.component';
import { ReadonlyControlShellComponent } from '@forms/controls/readonly/readonly-control-shell.component';
import { SelectControlShellComponent } from '@forms/controls/select/select-control-shell.component';
import { BaseFormComponent } from '@forms/form-base/base-form.component';
import { FormsUiModule } from '@forms/validation-display/forms-ui.module';
import { AlertComponent } from '@kit/alert/alert.component';
import { keepLoaded } from '@kit/refresher/keep-loaded';
import { LoadedComponent } from '@kit/refresher/loaded.component';
import type { EventsExport } from './events-export';

const ALL_SEASONS = createDataGridOptions(withSort('range_to', 'descend'), withoutPagination);

/** Teams whose attendance the member may read. */
const teamsOfSeason = (seasonId: number) =>
  createDataGridOptions(
    withFilter('season_id', FilterOperator.EQUAL, seasonId),
    withFilter('can', FilterOperator.EQUAL, `read:${REFERENCE_TYPE.attendance}`),
    sortByOrder,
    withoutPagination,
  );

/** Which events, or whose attendance at them, are written into a file. */
@Component({
  selector: 'qor-events-attendances-export-form',
  imports: [
    AlertComponent,
    DateControlShellComponent,
    FormsModule,
    FormsUiModule,
    LoadedComponent,
    ReadonlyControlShellComponent,
    SeasonsApiModule,
    SelectControlShellComponent,
    SelectExportHandlerFormComponent,
    TeamsApiModule,
    TranslocoPipe,
  ],
  template: `
    <qor-alert qorAtom="warning" [content]="'modules.data_views/hints.export_warning.val' | transloco" />
    <qor-select-control
      [label]="'shared/actions.export.val' | transloco"
      [ngModel]="dataViewExportHandlersOptions().dataView"
      [options]="exportTypes"
      (ngModelChange)="handleExportTypeChange($event)"
    />
    <qor-select-export-handler-form
      [dataViewExportHandlersOptions]="dataViewExportHandlersOptions()"
      [isFooterVisible]="false"
      [labelOnTop]="false"
      (formSubmit)="handleSelectExportHandlerFormSubmit($event)"
    />
    <form [formGroup]="form">
      <qor-loaded [of]="seasons">
        <qor-select-control
          [label]="'modules.seasons/labels.season.val' | transloco"
          [ngModel]="selectedSeasonId()"
          [ngModelOptions]="{ standalone: true }"
          [options]="seasonOptions()"
          (ngModelChange)="selectedSeasonId.set($event)"
        />
      </qor-loaded>
      @if (selectedSeasonId()) {
        <qor-loaded [of]="teams">
          @if (teamOptions().length) {
            <qor-select-control
              formControlName="teamIds"
              mode="multiple"
              [label]="'modules.events/labels.teams.val' | transloco"
              [maxVisibleMultipleOptionsCount]="0"
              [maxVisibleMultipleOptionsPlaceholderText]="
                'modules.teams/labels.selected_teams_count_variable.val' | transloco: { count: teamsCount() }
              "
              [options]="teamOptions()"
            />
            <button type="button" [disabled]="!teamsCount()" (click)="unselectTeams()">
              {{ 'shared/actions.cancel_selection.val' | transloco }}
            </button>
          } @else {
            <qor-readonly-control
              [label]="'modules.events/labels.teams.val' | transloco"
              [ngModel]="'modules.teams/hints.no_accessible_teams_in_season.val' | transloco"
              [ngModelOptions]="{ standalone: true }"
            />
          }
        </qor-loaded>
      }
      <div class="range" formGroupName="range">
        <qor-date-control
          formControlName="from"
          [disabledDate]="isOutsideOfSeason()"
          [label]="'shared/labels.from.val' | transloco"
        />
        <qor-date-control
          formControlName="to"
          [disabledDate]="isOutsideOfSeason()"
          [label]="'shared/labels.to.val' | transloco"
        />
      </div>
      <qor-form-errors />
    </form>
  `,
  styles: `
    :host,
    .range {
      display: grid;
      grid-template-columns: minmax(0, 1fr);
      gap: var(--qor-space-4);
    }

    qor-select-export-handler-form {
      padding: 0;
    }

    button {
      min-height: var(--qor-touch-target);
      padding: 0;
      border: 0;
      background: none;
      color: var(--theme-color-medium-text);
      font: inherit;
      font-weight: 700;
      text-decoration: underline;
    }

    button:disabled {
      opacity: 0.5;
      text-decoration: none;
    }
  `,
})
export class EventsAttendancesExportFormComponent extends BaseFormComponent<EventsExport> {
  private readonly seasonsApi = inject(ManagementSeasonsApiService);
  private readonly teamsApi = inject(ManagementTeamsApiService);
  private readonly translations = inject(TranslocoService);
  private readonly handlerForm = viewChild.required(SelectExportHandlerFormComponent);

  readonly dataViewExportHandlersOptions = model<DataViewExportHandlersOptions>({ dataView: DataViewType.events });

  readonly form = this.formBuilder.group({
    exportHandler: this.formBuilder.control<ExportHandlerChoice['exportHandler']>(null, Validators.required),
    fileType: this.formBuilder.control<ExportHandlerChoice['fileType']>(null, Validators.required),
    teamIds: this.formBuilder.control<number[] | null>(null, Validators.required),
    range: this.formBuilder.group({
      from: this.formBuilder.control<Date | null>(null, Validators.required),
      to: this.formBuilder.control<Date | null>(null, Validators.required),
    }),
  });

  protected readonly exportTypes = [
    {
      value: DataViewType.events,
      label: this.translations.translate<string>('modules.events/export_types.labels.events.val'),
    },
    {
      value: DataViewType.eventAttendances,
      label: this.translations.translate<string>('modules.events/export_types.labels.presence.val'),
    },
  ];

  protected readonly seasons = keepLoaded({
    load: (request) => this.seasonsApi.getAll({ ...request, options: ALL_SEASONS }),
  });
  protected readonly seasonOptions = computed(() =>
    (this.seasons.value() ?? []).map((season) => ({ value: season.id, label: season.name, originalValue: season })),
  );
  protected readonly selectedSeasonId = linkedSignal(
    () => this.seasons.value()?.find(({ is_active }) => is_active)?.id ?? null,
  );
  private readonly selectedSeason = computed(
    () => this.seasons.value()?.find(({ id }) => id === this.selectedSeasonId()) ?? null,
  );
  protected readonly isOutsideOfSeason = computed(() => {
    const { from, to } = this.selectedSeason()?.range ?? {};
    return (date: Date): boolean => (!!from && date < startOfDay(from)) || (!!to && startOfDay(date) > to);
  });

  protected readonly teams = keepLoaded({
    params: () => this.selectedSeasonId() ?? undefined,
    load: (request, id) => this.teamsApi.getAll({ ...request, options: teamsOfSeason(id) }),
  });
  protected readonly teamOptions = computed(() =>
    (this.teams.value() ?? []).map((team) => ({ value: team.id, label: team.name, originalValue: team })),
  );
  protected readonly teamsCount = signal(0);

  constructor() {
    super();
    const { teamIds, range } = this.form.controls;
    teamIds.valueChanges.pipe(takeUntilDestroyed()).subscribe((ids) => this.teamsCount.set(ids?.length ?? 0));
    toObservable(this.teams.value)
      .pipe(takeUntilDestroyed())
      .subscribe((teams) => teamIds.setValue(teams?.map(({ id }) => id) ?? null));
    toObservable(this.selectedSeason)
      .pipe(
        filter((season) => season !== null),
        distinctUntilChanged(),
        takeUntilDestroyed(),
      )
      .subscribe((season) => {
        if (season.is_active) this.setRangeToPreviousMonth();
        else range.setValue({ from: season.range?.from ?? null, to: season.range?.to ?? null });
      });
  }

  /** The form of the file types speaks first. */
  submitForm(): void {
    this.handlerForm().submitForm();
  }

  handleSelectExportHandlerFormSubmit({ exportHandler, fileType }: ExportHandlerChoice): void {
    this.form.patchValue({ exportHandler, fileType });
    this.validateForm();
    if (!this.form.valid) return;
    const { teamIds, range } = this.form.getRawValue();
    this.emitValue({
      dataView: this.dataViewExportHandlersOptions(),
      exportHandler,
      fileType,
      teamIds: teamIds ?? [],
      range: new DateRange(range),
    });
  }

  handleExportTypeChange(dataView: DataViewType): void {
    this.dataViewExportHandlersOptions.set({ dataView });
  }

  unselectTeams(): void {
    this.form.controls.teamIds.setValue([]);
  }

  setRangeToPreviousMonth(): void {
    this.form.controls.range.setValue(previousMonth());
  }
}
