import { Component } from '@angular/core';
import { type FormGroup, type FormControl, Validators } from '@angular/forms';
import { TranslocoPipe } from '@jsverse/transloco';
import { BaseFormComponent } from '@forms/form-base/base-form.component';
import { FormsUiModule } from '@forms/validation-display/forms-ui.module';
import { HintComponent } from '@kit/hint/hint.component';
import { MemberRepresentativeIdControlComponent } from '../choosing/member-representative-id-control.component';
import type { Member } from '../records/member';

export interface MemberRepresentativePair {
  member_id: number;
  representative_id: number;
}

/** Makes somebody whom the club knows already a representative of one more member. */
@Component({
  selector: 'qor-pair-with-existing-representative-form',
  imports: [FormsUiModule, HintComponent, MemberRepresentativeIdControlComponent, TranslocoPipe],
  template: `
    @if (form) {
      <form [formGroup]="form" (ngSubmit)="submitForm()">
        <qor-hint [text]="'modules.members/actions.pair_with_existing_representative.desc' | transloco" />
        <qor-member-representative-id-control
          formControlName="representative_id"
          [label]="'modules.members/labels.search_representative.val' | transloco"
          [labelOnTop]="true"
        />
        <qor-form-errors />
        <input hidden type="submit" />
      </form>
    }
  `,
})
export class PairWithExistingRepresentativeFormComponent extends BaseFormComponent<MemberRepresentativePair> {
  private member?: Member;

  form?: FormGroup<{ representative_id: FormControl<number | null> }>;

  setDefaults(member: Member): void {
    this.member = member;
    this.form = this.formBuilder.group({
      representative_id: this.formBuilder.control<number | null>(null, Validators.required),
    });
    this.changeDetector.markForCheck();
  }

  submitForm(): void {
    this.validateForm();
    const representative_id = this.form?.value.representative_id;
    if (!this.form?.valid || !this.member || !representative_id) return;
    this.emitValue({ representative_id, member_id: this.member.id });
  }
}
