import { Component, input } from '@angular/core';
import { Validators } from '@angular/forms';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import type { ManagementTeam } from '@features/teams/records/management-team';
import { SeasonTeamSelectorComponent } from '@features/teams/selecting/season-team-selector.component';
import { BaseFormComponent } from '@forms/form-base/base-form.component';
import { FormsUiModule } from '@forms/validation-display/forms-ui.module';
import { HintComponent } from '@kit/hint/hint.component';
import { canPermissionFilterModifier } from '@session/permissions/can-permission-filter-modifier';

/** One of the teams whose roster the acting member may change. */
@Component({
  selector: 'qor-bulk-team-chooser',
  imports: [FormsUiModule, HintComponent, SeasonTeamSelectorComponent],
  template: `
    <form [formGroup]="form" (ngSubmit)="submitForm()">
      <qor-hint [text]="description()" />
      <qor-season-team-selector formControlName="team" [teamsPermissionsQueryBuilderModifier]="isRosterWritable" />
      <qor-form-errors />
    </form>
  `,
})
export class BulkTeamChooserComponent extends BaseFormComponent<number> {
  readonly description = input<string>();

  readonly form = this.formBuilder.group({ team: [null as ManagementTeam | null, Validators.required] });
  override readonly validatorFieldsMap = { 'data.team_id': 'team' };

  protected readonly isRosterWritable = canPermissionFilterModifier({
    permission: 'write',
    relatedObjectType: REFERENCE_TYPE.teamMember,
  });

  submitForm(): void {
    this.validateForm();
    const { team } = this.form.value;
    if (this.form.valid && team) this.emitValue(team.id);
  }
}
