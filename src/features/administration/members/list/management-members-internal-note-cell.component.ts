import { Component, computed, inject, input } from '@angular/core';
import { take, tap } from 'rxjs';
import type { DynamicDataViewDataItem } from '@data-grid/schemas/records/dynamic-data-view-data-item';
import { ManagementMembersApiService } from '@features/members/api/management-members-api.service';
import { MembersActionsService } from '@features/members/members-actions.service';
import { Member } from '@features/members/records/member';
import type { InternalNoteValue } from '../../internal-notes/internal-note-form.component';
import { InternalNoteComponent } from '../../internal-notes/internal-note.component';
import { PermissionedInternalNoteDirective } from '../../internal-notes/permissioned-internal-note.directive';
import { rowText } from '../../row-text';

/** What the staff keep in mind about a member. */
@Component({
  selector: 'qor-management-members-internal-note-cell',
  imports: [InternalNoteComponent, PermissionedInternalNoteDirective],
  template: `
    <qor-internal-note
      [internalNote]="note()"
      [objectId]="row().id"
      [popoverTitle]="name()"
      [qorPermissionedInternalNote]="row()"
      [saveNote]="saveNote"
    />
  `,
})
export class ManagementMembersInternalNoteCellComponent {
  private readonly members = inject(ManagementMembersApiService);
  private readonly actions = inject(MembersActionsService);

  readonly row = input.required<DynamicDataViewDataItem>();

  protected readonly name = computed(() => rowText(this.row(), 'full_name'));
  protected readonly note = computed(() => rowText(this.row(), 'internal_note') || null);

  protected readonly saveNote = ({ id, internal_note }: InternalNoteValue) =>
    this.members.updatePart(new Member({ id, internal_note })).pipe(
      take(1),
      tap((member) => this.actions.internalNoteUpdated.next(member)),
    );
}
