import { Component, input } from '@angular/core';
import { TranslocoPipe } from '@jsverse/transloco';
import type { Member } from '@features/members/records/member';
import { BaseFormComponent } from '@forms/form-base/base-form.component';
import { ModalFormFooterComponent } from '@forms/modal-form/modal-form-footer.component';
import { ButtonComponent } from '@kit/button/button.component';
import { SimilarMembersComponent } from './similar-members.component';

/** Asks whether a member is to be created although the club seems to know them. */
@Component({
  selector: 'qor-similar-members-modal-wrapper',
  imports: [ButtonComponent, ModalFormFooterComponent, SimilarMembersComponent, TranslocoPipe],
  template: `
    <qor-similar-members [members]="members()" />
    <qor-modal-form-footer>
      <qor-button fill="outline" (click)="emitValue(false)">{{
        'modules.members/actions.abort_duplicate_member_creation.val' | transloco
      }}</qor-button>
      <qor-button (click)="emitValue(true)">{{
        'modules.members/actions.confirm_duplicate_member_creation.val' | transloco
      }}</qor-button>
    </qor-modal-form-footer>
  `,
  styles: `
    :host {
      display: block;
      padding: var(--qor-space-4);
    }
  `,
})
export class SimilarMembersModalWrapperComponent extends BaseFormComponent<boolean> {
  readonly members = input<readonly Member[]>([]);

  readonly form = undefined;

  submitForm(): void {
    return;
  }

  /** Nothing is typed here that could be lost. */
  override registerAsSafelyDeactivatedForm(): void {
    return;
  }
}
