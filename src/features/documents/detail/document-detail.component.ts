import { Component, computed, inject, input } from '@angular/core';
import { TranslocoPipe } from '@jsverse/transloco';
import { FancyDatePipe } from '@core/i18n/fancy-date.pipe';
import { ItemTextComponent } from '@kit/item-text/item-text.component';
import { keepLoaded } from '@kit/refresher/keep-loaded';
import { LoadedComponent } from '@kit/refresher/loaded.component';
import { RteComponent } from '@kit/rte/rte.component';
import { DocumentsApiService } from '../api/documents-api.service';

/** What a document is called and what it says. */
@Component({
  selector: 'qor-document-detail',
  imports: [FancyDatePipe, ItemTextComponent, LoadedComponent, RteComponent, TranslocoPipe],
  template: `
    <qor-loaded [of]="document">
      @let shown = document.value();
      @if (shown?.name || shown?.description) {
        <article class="card">
          @if (shown?.name; as name) {
            <header>
              <qor-item-text class="name" role="heading" aria-level="2">{{ name }}</qor-item-text>
              @if (shown?.updated_at; as updatedAt) {
                <qor-item-text size="subtitle">
                  {{ 'shared/labels.updated_date.val' | transloco }} {{ updatedAt | fancyDate: 'fancyDateTime' }}
                </qor-item-text>
              }
            </header>
          }
          @if (shown?.description; as description) {
            <qor-rte [content]="description" />
          }
        </article>
      }
    </qor-loaded>
  `,
  styles: `
    :host {
      display: block;
    }

    article {
      display: grid;
      grid-template-columns: minmax(0, 1fr);
      gap: var(--qor-space-4);
      padding: var(--qor-space-4);
      user-select: text;
    }

    .name {
      font-weight: 650;
    }
  `,
})
export class DocumentDetailComponent {
  private readonly documents = inject(DocumentsApiService);

  readonly documentId = input<number | null>();

  protected readonly document = keepLoaded({
    params: () => this.documentId() ?? undefined,
    load: (request, id) => this.documents.getSingle(id, request),
  });

  /** The offer to try again stands in its place. */
  readonly isMissing = computed(() => this.document.value() === undefined && this.document.hasFailed());

  /** It is there, and says nothing. */
  readonly isEmpty = computed(() => {
    const document = this.document.value();
    return !!document && !document.description;
  });
}
