import { Component, computed, inject, input, model } from '@angular/core';
import { TranslocoPipe } from '@jsverse/transloco';
import type { Observable } from 'rxjs';
import { IconComponent } from '@kit/icon/icon.component';
import type { InternalNoteValue } from './internal-note-form.component';
import { InternalNoteService } from './internal-note.service';

/** Shows in a cell whether a record has a note, and opens it. */
@Component({
  selector: 'qor-internal-note',
  imports: [IconComponent, TranslocoPipe],
  template: `
    @if (isUnaccessible()) {
      <span
        role="img"
        class="quiet"
        [attr.aria-label]="'shared/labels.internal_note_not_accessible.val' | transloco"
        [title]="'shared/labels.internal_note_not_accessible.val' | transloco"
      >
        <qor-icon icon="notes-book-empty" width="20px" />
      </span>
    } @else {
      <button
        type="button"
        [attr.aria-label]="('shared/labels.internal_note.val' | transloco) + ': ' + (internalNote() || '–')"
        [class.quiet]="!internalNote()"
        [title]="hoverText()"
        (click)="open()"
      >
        <qor-icon width="20px" [icon]="internalNote() ? 'notes-book-text' : 'notes-book-empty'" />
      </button>
    }
  `,
  styles: `
    /* The button is taller than its line; the icon stands beside the name of the column. */
    :host {
      display: inline-grid;
      place-items: center;
      margin-block: calc((1lh - var(--qor-touch-target)) / 2);
      vertical-align: top;
    }

    button {
      display: grid;
      place-items: center;
      min-width: var(--qor-touch-target);
      min-height: var(--qor-touch-target);
      padding: 0;
      border: 0;
      background: none;
      color: var(--theme-color-secondary-text);
      cursor: pointer;
    }

    .quiet {
      color: var(--theme-color-medium-text);
    }
  `,
})
export class InternalNoteComponent {
  private readonly notes = inject(InternalNoteService);

  readonly internalNote = input<string | null>(null);
  /** Whose note it is. */
  readonly popoverTitle = input<string | null>();
  readonly objectId = input.required<number>();
  readonly saveNote = input<(value: InternalNoteValue) => Observable<unknown>>();
  readonly formEnabled = model(false);
  readonly isUnaccessible = model(false);

  protected readonly hoverText = computed(() =>
    this.internalNote() ? [this.popoverTitle(), this.internalNote()].filter(Boolean).join('\n') : '',
  );

  protected open(): void {
    this.notes.openInternalNoteForm({
      objectId: this.objectId(),
      internalNote: this.internalNote(),
      formEnabled: this.formEnabled(),
      afterSubmit: this.saveNote(),
    });
  }
}
