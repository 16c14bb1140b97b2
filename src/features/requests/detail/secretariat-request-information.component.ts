import { Component, computed, inject, input } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { IonItem } from '@ionic/angular/ion-item';
import { TranslocoPipe, TranslocoService } from '@jsverse/transloco';
import { catchError, of, switchMap } from 'rxjs';
import { FancyDateFormat } from '@core/i18n/fancy-date-format';
import { EnumeratorName } from '@features/enumerators/enumerator-name';
import type { DynamicValueListItem } from '@kit/dynamic-value-list/dynamic-value-list-item';
import { ItemListComponent } from '@kit/item-list/item-list.component';
import { TarnfoldDynamicValueListComponent } from '@kit/tarnfold-dynamic-value-list/tarnfold-dynamic-value-list.component';
import { SecretariatRequestCategoryPipe } from '../category/secretariat-request-category.pipe';
import type { SecretariatRequest } from '../records/secretariat-request';
import type { CustomSecretariatRequestFields } from '../records/secretariat-request-payloads';
import { SecretariatRequestStatus } from '../records/secretariat-request-status';

/** What is known about a request, and its text. */
@Component({
  selector: 'qor-secretariat-request-information',
  imports: [IonItem, ItemListComponent, TarnfoldDynamicValueListComponent, TranslocoPipe],
  providers: [SecretariatRequestCategoryPipe],
  template: `
    <qor-tarnfold-dynamic-value-list [heading]="'shared/labels.base_information.val' | transloco" [values]="values()" />
    @if (content(); as content) {
      <qor-item-list
        [heading]="'modules.secretariat_requests/labels.text_content.val' | transloco"
        [isSingle]="true"
        [isValueCopiable]="true"
      >
        <ion-item
          ><p>{{ content }}</p></ion-item
        >
      </qor-item-list>
    }
  `,
  styles: `
    :host {
      display: grid;
      grid-template-columns: minmax(0, 1fr);
      gap: var(--qor-space-5);
    }

    p {
      margin: var(--qor-space-2) 0;
      overflow-wrap: anywhere;
      white-space: pre-line;
    }
  `,
})
export class SecretariatRequestInformationComponent {
  private readonly categories = inject(SecretariatRequestCategoryPipe);
  private readonly translations = inject(TranslocoService);

  readonly secretariatRequest = input.required<SecretariatRequest>();

  /** Without the list of categories the row is left out. */
  private readonly category = toSignal(
    toObservable(this.secretariatRequest).pipe(
      switchMap((request) => this.categories.transform(request).pipe(catchError(() => of(null)))),
    ),
  );

  protected readonly content = computed(
    () => (this.secretariatRequest().payload?.fields as CustomSecretariatRequestFields | null | undefined)?.content,
  );

  protected readonly values = computed((): DynamicValueListItem[] => {
    const { id, created_at, last_activity_at, status, payload } = this.secretariatRequest();
    const isRejected = status === SecretariatRequestStatus.rejected;
    const dateFormat = { format: FancyDateFormat.fancyDateTime };
    return [
      this.row('modules.secretariat_requests/labels.secretariat_request_category.val', this.category()?.label),
      this.row('modules.secretariat_requests/labels.request_id.val', `#${id}`),
      this.row('modules.secretariat_requests/labels.author.val', this.author()),
      this.row('shared/labels.created_date.val', created_at, 'date', dateFormat),
      this.row('shared/labels.updated_date.val', last_activity_at, 'date', dateFormat),
      this.row('modules.secretariat_requests/labels.request_status.val', status, 'enumeratorValue', {
        enumeratorName: EnumeratorName.secretariat_request_status,
      }),
      this.row(
        'modules.secretariat_requests/label.rejection_reason_placeholder.val',
        isRejected ? payload?.meta_data?.rejected_reason : null,
      ),
    ];
  });

  private author(): string {
    const { author } = this.secretariatRequest();
    if (!author) return '';
    const type = this.translations.translate<string>(author.typeText);
    // German nouns keep their capital.
    const isNoun = this.translations.getActiveLang() === 'de';
    return `${author.name ?? ''} (${isNoun ? type : type.toLowerCase()})`;
  }

  /** Rows without a value are left out. */
  private row(label: string, value: unknown, type = 'text', params: object = {}): DynamicValueListItem {
    return {
      type,
      label$: this.translations.selectTranslate(label),
      labelPosition: 'bottom',
      params: { value: value || null, ...params },
    };
  }
}
