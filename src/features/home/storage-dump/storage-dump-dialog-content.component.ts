import { JsonPipe } from '@angular/common';
import { Component, ErrorHandler, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { map, take, tap } from 'rxjs';
import { DebugError } from '@core/errors/debug-error';
import { MODAL_CONTENT_ELEMENT_REF } from '@core/platform/dialog.service';
import { KeyValueStorageService } from '@core/platform/key-value-storage.service';
import { readStorageEntry } from './read-storage-entry';

/** What the phone keeps for the app, for those who build it. They get it as a report, too. */
@Component({
  selector: 'qor-storage-dump-dialog-content',
  imports: [JsonPipe],
  template: `
    @for (entry of entries(); track entry.key) {
      <section>
        <h2>{{ entry.key }}</h2>
        <pre tabindex="0">{{ entry.value | json }}</pre>
      </section>
    }
  `,
  styles: `
    :host {
      display: block;
      padding: var(--qor-space-4);
      overflow-wrap: anywhere;
    }

    section {
      padding-block: var(--qor-space-3);

      + section {
        border-top: 0.55px solid var(--theme-line);
      }
    }

    h2 {
      margin: 0 0 var(--qor-space-2);
      font-weight: 700;
    }

    pre {
      margin: 0;
      white-space: pre-wrap;
      user-select: all;
    }
  `,
})
export class StorageDumpDialogContentComponent {
  private readonly errorHandler = inject(ErrorHandler);

  private readonly allStorageData$ = inject(KeyValueStorageService)
    .getAll$()
    .pipe(
      take(1),
      map((entries) => entries.map(readStorageEntry)),
      tap((data) => this.errorHandler.handleError(new DebugError('[Storage]: Mobile app storage dump.', { data }))),
    );
  protected readonly entries = toSignal(this.allStorageData$);

  constructor() {
    inject(MODAL_CONTENT_ELEMENT_REF).setTitle('Storage dump');
  }
}
