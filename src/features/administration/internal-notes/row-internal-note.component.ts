import { Component, computed, input } from '@angular/core';
import type { Observable } from 'rxjs';
import type { DynamicDataViewDataItem } from '@data-grid/schemas/records/dynamic-data-view-data-item';
import { rowText, storedText } from '../row-text';
import type { InternalNoteValue } from './internal-note-form.component';
import { InternalNoteComponent } from './internal-note.component';
import { PermissionedInternalNoteDirective } from './permissioned-internal-note.directive';

/** The note of a person in a list, as far as the row grants it. */
@Component({
  selector: 'qor-row-internal-note',
  imports: [InternalNoteComponent, PermissionedInternalNoteDirective],
  template: `
    <qor-internal-note
      [internalNote]="note()"
      [objectId]="row().id"
      [popoverTitle]="name()"
      [qorPermissionedInternalNote]="row()"
      [saveNote]="saveNote()"
    />
  `,
})
export class RowInternalNoteComponent {
  readonly row = input.required<DynamicDataViewDataItem>();
  readonly saveNote = input.required<(value: InternalNoteValue) => Observable<unknown>>();

  protected readonly name = computed(() => rowText(this.row(), 'full_name'));
  protected readonly note = computed(() => storedText(this.row(), 'internal_note') || null);
}
