import { JsonPipe } from '@angular/common';
import { Component, type Type, inject, signal } from '@angular/core';
import { of } from 'rxjs';
import { MemberInvitationRecipientsTypeFormComponent } from '@features/members/management/member-invitation-recipients-type-form.component';
import { MemberRolesFormComponent } from '@features/members/management/member-roles-form.component';
import { PairWithExistingRepresentativeFormComponent } from '@features/members/management/pair-with-existing-representative-form.component';
import { PersonalDataCheckFormComponent } from '@features/members/management/personal-data-check-form.component';
import { Member } from '@features/members/records/member';
import { ModalFormService } from '@forms/modal-form/modal-form.service';
import { ButtonComponent } from '@kit/button/button.component';
import { GalleryExampleComponent } from '../frame/gallery-example.component';

const BOB = new Member({
  id: 81,
  first_name: 'Bob',
  last_name: 'Turner',
  team_group_ids: [1, 2],
  roles: [
    { team_group_id: null, role_ids: [1] },
    { team_group_id: 1, role_ids: [2] },
  ],
});

@Component({
  selector: 'qor-gallery-member-forms',
  imports: [ButtonComponent, GalleryExampleComponent, JsonPipe, MemberRolesFormComponent],
  template: `
    <qor-gallery-example heading="In a dialog">
      @for (form of forms; track form.title) {
        <qor-button fill="outline" (click)="open(form)">{{ form.title }}</qor-button>
      }
      <output>{{ submitted() | json }}</output>
    </qor-gallery-example>
    <qor-gallery-example heading="What a member may do">
      <qor-member-roles-form [member]="bob" (formSubmit)="submitted.set($event.inUpdateFormat)" />
    </qor-gallery-example>
  `,
})
export class MemberFormsPage {
  private readonly modalForms = inject(ModalFormService);

  protected readonly bob = BOB;
  protected readonly submitted = signal<unknown>(null);
  protected readonly forms: { title: string; component: Type<unknown>; defaults?: Member }[] = [
    { title: 'Add a representative', component: PairWithExistingRepresentativeFormComponent, defaults: BOB },
    { title: 'Send invitations', component: MemberInvitationRecipientsTypeFormComponent },
    { title: 'Request a data check', component: PersonalDataCheckFormComponent },
  ];

  protected open({ title, component, defaults }: (typeof this.forms)[number]): void {
    this.modalForms.create({
      modalTitle$: of(title),
      formComponent: { standaloneComponent: component },
      defaults,
      afterSubmit$: (value) => {
        this.submitted.set(value);
        return of(value);
      },
    });
  }
}
