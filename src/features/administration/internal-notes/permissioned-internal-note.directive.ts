import { Directive, effect, inject, input } from '@angular/core';
import type { ObjectPermissions } from '@session/records/object-permissions';
import { InternalNoteComponent } from './internal-note.component';

/** Opens a note as far as its record's permissions go: to be changed, to be read, or not at all. */
@Directive({ selector: 'qor-internal-note[qorPermissionedInternalNote]' })
export class PermissionedInternalNoteDirective {
  private readonly note = inject(InternalNoteComponent);

  readonly qorPermissionedInternalNote = input.required<{ _permissions?: ObjectPermissions | null }>();

  constructor() {
    effect(() => {
      const basic = this.qorPermissionedInternalNote()._permissions?.basic;
      const canWrite = basic?.hasOwnPermission('write') === true;
      const canRead = canWrite || basic?.hasOwnPermission('read') === true;
      this.note.formEnabled.set(canWrite);
      this.note.isUnaccessible.set(!canRead);
    });
  }
}
