import { Component, inject } from '@angular/core';
import { Validators } from '@angular/forms';
import { TranslocoPipe } from '@jsverse/transloco';
import { withFilter } from '@core/query/data-grid-modifiers';
import { FilterOperator } from '@core/query/filter-operator';
import { MemberControlComponent } from '@features/members/choosing/member-control.component';
import { MemberFilterColumn } from '@features/members/records/member-filter-column';
import type { Member } from '@features/members/records/member';
import { BaseFormComponent } from '@forms/form-base/base-form.component';
import { FormsUiModule } from '@forms/validation-display/forms-ui.module';
import { HintComponent } from '@kit/hint/hint.component';
import { AuthService } from '@session/auth.service';

/** Chooses a grown-up member who is to act for another one. */
@Component({
  selector: 'qor-member-existsing-as-representative',
  imports: [FormsUiModule, HintComponent, MemberControlComponent, TranslocoPipe],
  template: `
    <form [formGroup]="form" (ngSubmit)="submitForm()">
      <qor-hint [text]="'modules.members/actions.add_existing_member_as_representative.desc' | transloco" />
      <qor-member-control
        formControlName="member"
        [additionalQueryModifiers]="grownUps"
        [label]="'shared/labels.member.val' | transloco"
        [labelOnTop]="true"
      />
      <qor-form-errors />
    </form>
  `,
})
export class MemberExistingAsRepresentativeFormComponent extends BaseFormComponent<Member> {
  readonly form = this.formBuilder.group({ member: [null as Member | null, Validators.required] });

  protected readonly grownUps = [
    withFilter(
      MemberFilterColumn.age,
      FilterOperator.GREATER_THAN_EQUAL,
      inject(AuthService).currentSession$.value?.club?.configuration?.deciding_age ?? undefined,
    ),
  ];

  submitForm(): void {
    this.validateForm();
    const { member } = this.form.value;
    if (this.form.valid && member) this.emitValue(member);
  }
}
