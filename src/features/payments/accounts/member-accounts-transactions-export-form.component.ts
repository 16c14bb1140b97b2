import { Component, computed, inject, input, signal, viewChild } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Validators } from '@angular/forms';
import { TranslocoPipe, TranslocoService } from '@jsverse/transloco';
import { distinctUntilChanged, map, startWith } from 'rxjs';
import { QUIET_REQUEST } from '@core/http/quiet-request';
import { takeUntilDestroyed } from '@core/lib/take-until-destroyed';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import { withPagination } from '@core/query/data-grid-modifiers';
import { DateRange } from '@core/values/date-range';
import { previousMonth } from '@core/values/previous-month';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import type { ExportHandlerChoice } from '@data-grid/export/export-handler-choice';
import { SelectExportHandlerFormComponent } from '@data-grid/export/select-export-handler-form.component';
import { TeamGroupChoice, teamGroupFilterModifier } from '@data-grid/filters/team-group/team-group-choice';
import type { DataViewExportHandlersOptions } from '@data-grid/views/data-view-export-handlers-options';
import { DataViewType } from '@data-grid/views/data-view-type';
import { ManagementTeamGroupsApiService } from '@features/teams/api/management-team-groups-api.service';
import { TeamsApiModule } from '@features/teams/api/teams-api.module';
import { TeamGroupIdControlComponent } from '@features/teams/choosing/team-group-id-control.component';
import { DateControlShellComponent } from '@forms/controls/date/date-control-shell.component';
import { BaseFormComponent } from '@forms/form-base/base-form.component';
import { FormsUiModule } from '@forms/validation-display/forms-ui.module';
import { AlertComponent } from '@kit/alert/alert.component';
import { MemberAccountIdControlComponent } from '../choosing/member-account-id-control.component';

export interface MemberAccountsTransactionsExport extends ExportHandlerChoice {
  dataView: DataViewExportHandlersOptions;
  /** Null for all. */
  memberAccountIds: readonly number[] | null;
  /** Null for accounts that belong to no unit of the club; empty when it doesn't matter. */
  teamGroupIds: readonly number[] | null;
  range: DateRange;
}

/** Which changes of which member accounts are written into a file. */
@Component({
  selector: 'qor-member-accounts-transactions-export-form',
  imports: [
    AlertComponent,
    DateControlShellComponent,
    FormsUiModule,
    MemberAccountIdControlComponent,
    SelectExportHandlerFormComponent,
    TeamGroupIdControlComponent,
    TeamsApiModule,
    TranslocoPipe,
  ],
  template: `
    <qor-alert qorAtom="warning" [content]="'modules.data_views/hints.export_warning.val' | transloco" />
    <qor-select-export-handler-form
      [dataViewExportHandlersOptions]="dataViewExportHandlersOptions()"
      [isFooterVisible]="false"
      [labelOnTop]="false"
      (formSubmit)="handleSelectExportHandlerFormSubmit($event)"
    />
    <form [formGroup]="form">
      @if (hasTeamGroups() && !areAccountsGiven()) {
        <qor-team-group-id-control
          formControlName="teamGroupId"
          [allowClear]="true"
          [customOptions]="wholeClub"
          [label]="'modules.team_groups/labels.team_group.val' | transloco"
          [permissionForRelatedObject]="readsAccounts"
        />
      }
      <qor-member-account-id-control
        formControlName="memberAccountIds"
        mode="multiple"
        [additionalQueryModifiers]="accountsOfTeamGroup()"
        [allowClear]="true"
        [label]="'modules.member_accounts/labels.member_account.val' | transloco"
        [placeholder]="'modules.member_accounts/labels.all_accounts.val' | transloco"
      />
      <div class="range" formGroupName="range">
        <qor-date-control formControlName="from" [label]="'shared/labels.from.val' | transloco" />
        <qor-date-control formControlName="to" [label]="'shared/labels.to.val' | transloco" />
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
  `,
})
export class MemberAccountsTransactionsExportFormComponent extends BaseFormComponent<MemberAccountsTransactionsExport> {
  private readonly handlerForm = viewChild.required(SelectExportHandlerFormComponent);

  readonly dataViewExportHandlersOptions = input<DataViewExportHandlersOptions>({
    dataView: DataViewType.memberAccounts,
  });

  readonly form = this.formBuilder.group({
    exportHandler: this.formBuilder.control<ExportHandlerChoice['exportHandler']>(null, Validators.required),
    fileType: this.formBuilder.control<ExportHandlerChoice['fileType']>(null, Validators.required),
    memberAccountIds: this.formBuilder.control<readonly number[] | null>(null),
    teamGroupId: this.formBuilder.control<number | TeamGroupChoice | null>(null),
    range: this.formBuilder.group({
      from: this.formBuilder.control<Date | null>(null),
      to: this.formBuilder.control<Date | null>(null),
    }),
  });

  protected readonly readsAccounts = { permission: 'read', relatedObjectType: REFERENCE_TYPE.memberAccount };
  protected readonly wholeClub = [
    {
      id: TeamGroupChoice.none,
      name: inject(TranslocoService).translate<string>('modules.team_groups/labels.not_restricted_for_team_groups.val'),
    },
  ];
  protected readonly areAccountsGiven = signal(false);
  protected readonly hasTeamGroups = toSignal(
    inject(ManagementTeamGroupsApiService)
      .getAllWithMeta({ options: createDataGridOptions(withPagination(0)), ...QUIET_REQUEST })
      .pipe(map(({ meta }) => meta.item_count > 0)),
  );
  private readonly teamGroupId = toSignal(
    this.form.controls.teamGroupId.valueChanges.pipe(startWith(null), distinctUntilChanged()),
  );
  protected readonly accountsOfTeamGroup = computed(() => [teamGroupFilterModifier(this.teamGroupId())]);

  constructor() {
    super();
    const { memberAccountIds, range, teamGroupId } = this.form.controls;
    range.setValue(previousMonth());
    teamGroupId.valueChanges.pipe(distinctUntilChanged(), takeUntilDestroyed()).subscribe(() => {
      if (!this.areAccountsGiven()) memberAccountIds.setValue(null);
    });
  }

  setDefaults({
    teamGroupIds,
    memberAccountIds,
  }: {
    teamGroupIds?: readonly number[] | null;
    memberAccountIds?: readonly number[] | null;
  }): void {
    const { controls } = this.form;
    if (memberAccountIds) {
      this.areAccountsGiven.set(true);
      controls.memberAccountIds.setValue(memberAccountIds);
      controls.memberAccountIds.disable();
    }
    if (teamGroupIds?.length) controls.teamGroupId.setValue(teamGroupIds[0]);
  }

  /** The form of the file types speaks first. */
  submitForm(): void {
    this.handlerForm().submitForm();
  }

  handleSelectExportHandlerFormSubmit({ exportHandler, fileType }: ExportHandlerChoice): void {
    this.form.patchValue({ exportHandler, fileType });
    this.validateForm();
    if (!this.form.valid) return;
    const { memberAccountIds, teamGroupId, range } = this.form.getRawValue();
    this.emitValue({
      dataView: this.dataViewExportHandlersOptions(),
      exportHandler,
      fileType,
      memberAccountIds,
      teamGroupIds: teamGroupIdsOf(teamGroupId),
      range: new DateRange(range),
    });
  }
}

function teamGroupIdsOf(choice: number | TeamGroupChoice | null): number[] | null {
  if (!choice || choice === TeamGroupChoice.all) return [];
  return choice === TeamGroupChoice.none ? null : [choice];
}
