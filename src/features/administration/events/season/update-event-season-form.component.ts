import { Component, computed, inject, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Validators } from '@angular/forms';
import { TranslocoPipe, TranslocoService } from '@jsverse/transloco';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import { withSort, withoutPagination } from '@core/query/data-grid-modifiers';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import { EventFormGroupsBuilderModule } from '@features/events/planning/form/event-form-groups-builder.module';
import { EventFormGroupsBuilder } from '@features/events/planning/form/event-form-groups-builder.service';
import { Event } from '@features/events/records/event';
import { ManagementSeasonsApiService } from '@features/teams/api/management-seasons-api.service';
import { SeasonsApiModule } from '@features/teams/api/seasons-api.module';
import { TeamChooserShellComponent } from '@features/teams/choosing/team-chooser-shell.component';
import type { Season } from '@features/teams/records/season';
import type { SelectControlOption } from '@forms/controls/select/select-control-option';
import { SelectControlShellComponent } from '@forms/controls/select/select-control-shell.component';
import { BaseFormComponent } from '@forms/form-base/base-form.component';
import { FormsUiModule } from '@forms/validation-display/forms-ui.module';
import { keepLoaded } from '@kit/refresher/keep-loaded';
import { LoadedComponent } from '@kit/refresher/loaded.component';
import { canPermissionFilterModifier } from '@session/permissions/can-permission-filter-modifier';
import { GlobalPermissionsService } from '@session/permissions/global-permissions.service';

export interface EventSeasonDefaults {
  id: number;
  /** The event's present season. */
  season_id: number | null;
  is_for_club?: boolean | null;
  isApplication: boolean;
  isOrganizing: boolean;
}

const WRITE_EVENTS = { permission: 'write', relatedObjectType: REFERENCE_TYPE.event };
const SEASONS = createDataGridOptions(
  canPermissionFilterModifier(WRITE_EVENTS),
  withSort('range_to', 'descend'),
  withoutPagination,
);

/** Moves an event to another season. Teams belong to a season, so they are chosen anew. */
@Component({
  selector: 'qor-update-event-season-form',
  imports: [
    EventFormGroupsBuilderModule,
    FormsUiModule,
    LoadedComponent,
    SeasonsApiModule,
    SelectControlShellComponent,
    TeamChooserShellComponent,
    TranslocoPipe,
  ],
  template: `
    <qor-loaded [of]="seasons">
      @if (seasons.value()) {
        <form class="form-layout" [formGroup]="form" (ngSubmit)="submitForm()">
          <qor-select-control
            formControlName="season_id"
            [label]="'modules.seasons/labels.season.val' | transloco"
            [labelOnTop]="true"
            [options]="seasonOptions()"
          />
          @if (seasonId(); as seasonId) {
            <qor-team-chooser
              [canBeForClub]="canBeForClub()"
              [hideTrainingGroupsLabel]="true"
              [labelOnTop]="true"
              [permissionForRelatedObject]="writeEvents"
              [seasonId]="seasonId"
              [showTeamGroupLabel]="true"
              [teamChooserFormGroup]="form.controls.teamChooser"
            />
          }
          <qor-form-errors />
        </form>
      }
    </qor-loaded>
  `,
})
export class UpdateEventSeasonFormComponent extends BaseFormComponent<Event> {
  private readonly seasonsApi = inject(ManagementSeasonsApiService);
  private readonly translations = inject(TranslocoService);

  readonly form = this.formBuilder.group({
    season_id: this.formBuilder.control<number | null>(null, Validators.required),
    teamChooser: inject(EventFormGroupsBuilder).buildTeamChooserFormGroup(),
  });
  override readonly validatorFieldsMap = Object.fromEntries(
    Object.keys(this.form.controls.teamChooser.controls).map((name) => [name, `teamChooser.${name}`]),
  );

  protected readonly writeEvents = WRITE_EVENTS;
  private readonly defaults = signal<EventSeasonDefaults | null>(null);

  protected readonly seasons = keepLoaded({
    load: (request) => this.seasonsApi.getAll({ ...request, options: SEASONS }),
  });
  protected readonly seasonOptions = computed(() =>
    (this.seasons.value() ?? []).map((season) => this.toOption(season, this.defaults()?.season_id)),
  );
  protected readonly seasonId = toSignal(this.form.controls.season_id.valueChanges);

  private readonly canWriteGlobal = toSignal(
    inject(GlobalPermissionsService).canActiveMember$({
      objectReferenceType: REFERENCE_TYPE.event,
      policyType: 'writeGlobal',
    }),
  );
  /** Null until the right is known: a no would untick the choice. */
  protected readonly canBeForClub = computed(() => {
    const { isApplication, isOrganizing } = this.defaults() ?? {};
    return isApplication || isOrganizing ? (this.canWriteGlobal() ?? null) : false;
  });

  setDefaults(defaults: EventSeasonDefaults): void {
    this.defaults.set(defaults);
    this.form.controls.teamChooser.controls.is_for_club.reset(!!defaults.is_for_club);
  }

  submitForm(): void {
    this.validateForm();
    if (!this.form.valid) return;
    const { season_id, teamChooser } = this.form.getRawValue();
    const { is_for_club, team_ids, training_group_ids } = teamChooser;
    this.emitValue(new Event({ id: this.defaults()?.id, season_id, is_for_club, team_ids, training_group_ids }));
  }

  private toOption({ id, name, is_active }: Season, currentId: number | null | undefined): SelectControlOption {
    const isCurrent = id === currentId;
    const notes = [
      ...(is_active ? ['shared/labels.active.val'] : []),
      ...(isCurrent ? ['modules.events/labels.is_current_event_season.val'] : []),
    ];
    const label = [name, ...notes.map((key) => `(${this.translations.translate<string>(key)})`)].join(' ');
    return { value: id, label, isDisabled: isCurrent };
  }
}
