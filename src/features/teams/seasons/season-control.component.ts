import { Component, Input, type SimpleChanges, computed, effect, inject, signal, viewChild } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormsModule, NG_VALUE_ACCESSOR } from '@angular/forms';
import { TranslocoPipe, TranslocoService } from '@jsverse/transloco';
import { forkJoin, map, take } from 'rxjs';
import { deepEqual } from '@core/lib/deep-equal';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import { withRelations, withSort, withoutPagination } from '@core/query/data-grid-modifiers';
import { BaseVersatileFormControl } from '@forms/controls/base/base-versatile-form-control.component';
import type { ModelChangeOptions } from '@forms/controls/base/base-versatile-control-value-accessor.component';
import { SelectControlShellComponent } from '@forms/controls/select/select-control-shell.component';
import { FormControlWrapperComponent } from '@forms/validation-display/form-control-wrapper.component';
import { keepLoaded } from '@kit/refresher/keep-loaded';
import { LoadedComponent } from '@kit/refresher/loaded.component';
import { ManagementSeasonGroupsApiService } from '../api/management-season-groups-api.service';
import { ManagementSeasonsApiService } from '../api/management-seasons-api.service';
import { SeasonsApiModule } from '../api/seasons-api.module';
import { AdditionalSeasonChoice } from './additional-season-choice';
import { withoutContradiction } from './season-choice';
import { toGroupOptions, toSeasonOptions } from './season-options';

type GroupChoice = number | AdditionalSeasonChoice;
/** A list of seasons where several can be chosen. */
export type SeasonControlValue = GroupChoice | number[] | null;

const { allActiveSeasons, noSeason } = AdditionalSeasonChoice;

/**
 * Chooses a season: first its group or one of the additional choices, then one of the group's seasons. A club with one
 * group sees only its seasons.
 */
@Component({
  selector: 'qor-season-control',
  imports: [
    FormControlWrapperComponent,
    FormsModule,
    LoadedComponent,
    SeasonsApiModule,
    SelectControlShellComponent,
    TranslocoPipe,
  ],
  template: `
    <qor-form-control-wrapper [baseFormControl]="this">
      <qor-loaded [of]="lists">
        @if (lists.value()) {
          @if (groupOptions().length > 1) {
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
          @if (groupOptions().length === 1 || isRealGroup()) {
            <qor-select-control
              [disabled]="isDisabled() === true"
              [label]="'modules.seasons/labels.season.val' | transloco"
              [labelOnTop]="true"
              [mode]="mode"
              [ngModel]="season()"
              [ngModelOptions]="{ standalone: true }"
              [options]="seasonOptions()"
              (ngModelChange)="handleSeasonChange($event)"
            />
          }
        }
      </qor-loaded>
    </qor-form-control-wrapper>
  `,
  styles: `
    :host {
      display: block;
    }

    qor-select-control + qor-select-control {
      margin-top: var(--qor-space-2);
    }
  `,
  providers: [{ provide: NG_VALUE_ACCESSOR, useExisting: SeasonControlComponent, multi: true }],
})
export class SeasonControlComponent extends BaseVersatileFormControl<SeasonControlValue> {
  private readonly seasons = inject(ManagementSeasonsApiService);
  private readonly seasonGroups = inject(ManagementSeasonGroupsApiService);
  private readonly translations = inject(TranslocoService);

  @Input() mode: 'default' | 'multiple' = 'default';
  /** Where nothing is given: of the default group. */
  @Input() setActiveSeasonAsDefault = false;
  @Input() isNoSeasonAvailable = false;
  @Input() isAllActiveSeasonsOptionAvailable = false;

  private readonly inputs = toSignal(
    this.changes$.pipe(
      map(() => ({
        isNoSeasonAvailable: this.isNoSeasonAvailable,
        isAllActiveSeasonsOptionAvailable: this.isAllActiveSeasonsOptionAvailable,
      })),
    ),
    { initialValue: { isNoSeasonAvailable: false, isAllActiveSeasonsOptionAvailable: false } },
  );
  private readonly texts = {
    allActiveSeasons: this.translations.translate('modules.seasons/labels.all_active_seasons.val'),
    noSeason: this.translations.translate('modules.seasons/labels.without_season.val'),
    active: this.translations.translate('shared/labels.active.val').toLowerCase(),
  };

  protected readonly lists = keepLoaded({
    load: (request) =>
      forkJoin({
        seasons: this.seasons.getAll({ ...request, options: ALL_SEASONS }).pipe(take(1)),
        groups: this.seasonGroups.getAll({ ...request, options: ALL_GROUPS }).pipe(take(1)),
      }),
  });
  protected readonly isDisabled = toSignal(this.isDisabled$);
  /** What the two selects show. */
  protected readonly group = signal<GroupChoice | null>(allActiveSeasons);
  protected readonly season = signal<SeasonControlValue>(null);
  protected readonly isRealGroup = computed(() => typeof this.group() === 'number');

  protected readonly groupOptions = computed(() =>
    toGroupOptions(this.lists.value()?.groups ?? [], this.inputs(), this.texts),
  );
  protected readonly seasonOptions = computed(() => {
    const options = toSeasonOptions(this.lists.value()?.seasons ?? [], this.group(), this.texts);
    const hasNoSeason = this.groupOptions().length === 1 && this.inputs().isNoSeasonAvailable;
    return hasNoSeason ? [{ value: noSeason, label: this.texts.noSeason }, ...options] : options;
  });

  private readonly groupSelect = viewChild(SelectControlShellComponent);
  private isStarted = false;

  constructor() {
    super();
    effect((onCleanup) => {
      if (!this.lists.value() || this.isStarted) return;
      // Later, so that the form has written its value.
      const start = setTimeout(() => this.start());
      onCleanup(() => clearTimeout(start));
    });
  }

  override ngOnChanges(changes: SimpleChanges): void {
    super.ngOnChanges(changes);
    const group = this.group();
    if (this.isStarted && 'isAllActiveSeasonsOptionAvailable' in changes && group) this.handleGroupChange(group);
  }

  /** An empty value, and the one that the form has just heard, leave the selects as they are. */
  override writeValue(value: SeasonControlValue | undefined): void {
    const isNews = !deepEqual(value, this.value$.value);
    super.writeValue(value);
    if (this.isStarted && isNews && !isEmpty(value)) this.show(value);
  }

  protected handleGroupChange(group: GroupChoice): void {
    if (group === allActiveSeasons && !this.isAllActiveSeasonsOptionAvailable) return;
    this.group.set(group);
    this.season.set(typeof group === 'number' ? this.activeSeasonOf(group) : null);
    this.report(typeof group === 'number' ? this.season() : group);
  }

  protected handleSeasonChange(chosen: SeasonControlValue): void {
    const season = Array.isArray(chosen) ? withoutContradiction(chosen, [this.season()].flat()) : chosen;
    this.season.set(season);
    this.report(season);
  }

  protected override focusHandler(): void {
    this.groupSelect()?.focus();
  }

  private start(): void {
    this.isStarted = true;
    const value = this.value$.value;
    const options = this.groupOptions();
    if (options.length === 1) return this.startWithSingleGroup(options[0].value as number);
    if (!isEmpty(value)) return this.show(value);
    if (this.isAllActiveSeasonsOptionAvailable) return;
    const group = this.lists.value()?.groups.find(({ is_default }) => is_default);
    if (!this.setActiveSeasonAsDefault) this.group.set(group?.id ?? null);
    else if (!group?.seasons_count && this.isNoSeasonAvailable) this.handleGroupChange(noSeason);
    else if (group) this.handleGroupChange(group.id);
  }

  private startWithSingleGroup(group: number): void {
    const value = this.value$.value;
    this.group.set(group);
    if (value !== null && value !== undefined && value !== allActiveSeasons) this.season.set(value);
    else if (this.setActiveSeasonAsDefault) {
      this.season.set(this.activeSeasonOf(group));
      this.report(this.season(), { isSilent: true });
    }
  }

  /** What the form has written; an unknown season changes nothing. */
  private show(value: SeasonControlValue | undefined): void {
    const isAdditional = value === allActiveSeasons || value === noSeason;
    if (isAdditional && this.groupOptions().length > 1) {
      this.group.set(value);
      return this.season.set(null);
    }
    const [id] = [value].flat();
    const season = this.lists.value()?.seasons.find((one) => one.id === id);
    if (season) this.group.set(season.season_group_id ?? null);
    if (season || value === noSeason) this.season.set(value ?? null);
  }

  private activeSeasonOf(group: number): SeasonControlValue {
    const active = this.lists.value()?.seasons.find((one) => one.season_group_id === group && one.is_active);
    if (!active) return null;
    return this.mode === 'multiple' ? [active.id] : active.id;
  }

  /** Each value once: choosing a group again brings back its season, whatever was chosen in between. */
  private report(value: SeasonControlValue, options?: ModelChangeOptions): void {
    const reported = isEmpty(value) ? (this.mode === 'multiple' ? [] : null) : value;
    if (!deepEqual(reported, this.value$.value)) this.handleModelChange(reported, options);
  }
}

const ALL_SEASONS = createDataGridOptions(withoutPagination, withSort('range_to', 'descend'));
const ALL_GROUPS = createDataGridOptions(withoutPagination, withRelations(['seasons_count']));

const isEmpty = (value: unknown): boolean => !value || (Array.isArray(value) && !value.length);
