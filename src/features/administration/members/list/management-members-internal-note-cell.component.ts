import { Component, inject, input } from '@angular/core';
import { tap } from 'rxjs';
import type { DynamicDataViewDataItem } from '@data-grid/schemas/records/dynamic-data-view-data-item';
import { ManagementMembersApiService } from '@features/members/api/management-members-api.service';
import { MembersActionsService } from '@features/members/members-actions.service';
import { Member } from '@features/members/records/member';
import type { InternalNoteValue } from '../../internal-notes/internal-note-form.component';
import { RowInternalNoteComponent } from '../../internal-notes/row-internal-note.component';

/** What the staff keep in mind about a member. */
@Component({
  selector: 'qor-management-members-internal-note-cell',
  imports: [RowInternalNoteComponent],
  template: `<qor-row-internal-note [row]="row()" [saveNote]="saveNote" />`,
})
export class ManagementMembersInternalNoteCellComponent {
  private readonly members = inject(ManagementMembersApiService);
  private readonly actions = inject(MembersActionsService);

  readonly row = input.required<DynamicDataViewDataItem>();

  protected readonly saveNote = ({ id, internal_note }: InternalNoteValue) =>
    this.members
      .updatePart(new Member({ id, internal_note }))
      .pipe(tap((member) => this.actions.internalNoteUpdated.next(member)));
}
