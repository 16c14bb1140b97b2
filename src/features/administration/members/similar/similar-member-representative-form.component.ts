import { Component, input } from '@angular/core';
import type { MemberRepresentative } from '@features/members/records/member-representative';
import { BaseFormComponent } from '@forms/form-base/base-form.component';
import { SimilarRepresentativesComponent } from './similar-representatives.component';

/** Gives the representative who is meant, or null for a new one. */
@Component({
  selector: 'qor-similar-member-representative-form',
  imports: [SimilarRepresentativesComponent],
  template: `
    <qor-similar-representatives
      [representatives]="similarRepresentatives()"
      (representativeIdSelected)="assign($event)"
    />
  `,
})
export class SimilarMemberRepresentativeFormComponent extends BaseFormComponent<number | null> {
  readonly similarRepresentatives = input<readonly MemberRepresentative[]>([]);

  readonly form = this.formBuilder.group({ representativeId: [null as number | null] });

  submitForm(): void {
    this.emitValue(this.form.getRawValue().representativeId);
  }

  protected assign(representativeId: number): void {
    this.form.setValue({ representativeId });
    this.submitForm();
    this.form.reset();
  }
}
