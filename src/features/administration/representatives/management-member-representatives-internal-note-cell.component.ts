import { Component, inject, input } from '@angular/core';
import type { DynamicDataViewDataItem } from '@data-grid/schemas/records/dynamic-data-view-data-item';
import { MemberRepresentative } from '@features/members/records/member-representative';
import type { InternalNoteValue } from '../internal-notes/internal-note-form.component';
import { RowInternalNoteComponent } from '../internal-notes/row-internal-note.component';
import { ManagementMemberRepresentativeActionsService } from '../members/actions/management-member-representative-actions.service';

/** What the staff keep in mind about a representative. */
@Component({
  selector: 'qor-management-member-representatives-internal-note-cell',
  imports: [RowInternalNoteComponent],
  template: `<qor-row-internal-note [row]="row()" [saveNote]="saveNote" />`,
})
export class ManagementMemberRepresentativesInternalNoteCellComponent {
  private readonly actions = inject(ManagementMemberRepresentativeActionsService);

  readonly row = input.required<DynamicDataViewDataItem>();

  protected readonly saveNote = ({ id, internal_note }: InternalNoteValue) =>
    this.actions.updateMemberRepresentative(new MemberRepresentative({ id, internal_note }));
}
