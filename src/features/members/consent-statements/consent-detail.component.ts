import { Component, TemplateRef, computed, inject, input, viewChild } from '@angular/core';
import { IonItem } from '@ionic/angular/ion-item';
import { TranslocoPipe, TranslocoService } from '@jsverse/transloco';
import { map } from 'rxjs';
import { FancyDateFormat } from '@core/i18n/fancy-date-format';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import { withOnlyColumns, withRelations } from '@core/query/data-grid-modifiers';
import { ContentPillComponent } from '@kit/content-pill/content-pill.component';
import type { DynamicValueListItem } from '@kit/dynamic-value-list/dynamic-value-list-item';
import { ItemListComponent } from '@kit/item-list/item-list.component';
import { keepLoaded } from '@kit/refresher/keep-loaded';
import { LoadedComponent } from '@kit/refresher/loaded.component';
import { SkeletonComponent } from '@kit/skeleton/skeleton.component';
import { TarnfoldDynamicValueListComponent } from '@kit/tarnfold-dynamic-value-list/tarnfold-dynamic-value-list.component';
import { ConsentContentComponent } from '../consents/consent-content.component';
import { ConsentStatementsApiService } from '../consents/consent-statements-api.service';
import { ConsentsApiModule } from '../consents/consents-api.module';
import type { ConsentStatement } from '../records/consent-statement';

const ONLY_TEXT = createDataGridOptions(withRelations(['version']), withOnlyColumns(['version.content']));

/** What a member has answered, when, and to which text. */
@Component({
  selector: 'qor-consent-detail',
  imports: [
    ConsentContentComponent,
    ConsentsApiModule,
    ContentPillComponent,
    IonItem,
    ItemListComponent,
    LoadedComponent,
    SkeletonComponent,
    TarnfoldDynamicValueListComponent,
    TranslocoPipe,
  ],
  template: `
    <h2>{{ consentStatement().consent?.name }}</h2>
    <qor-tarnfold-dynamic-value-list [values]="values()" />
    <ng-template #state>
      @if (consentStatement().stateData; as data) {
        <qor-content-pill [qorAtom]="data.atomType === 'text' ? 'medium' : data.atomType">{{
          data.text | transloco
        }}</qor-content-pill>
      }
    </ng-template>
    <qor-loaded [of]="text">
      <qor-skeleton qorSkeleton variant="paragraph" />
      @if (text.value(); as content) {
        <qor-item-list [heading]="'modules.consents/labels.text_content.val' | transloco" [isSingle]="true">
          <ion-item><qor-consent-content [content]="content" /></ion-item>
        </qor-item-list>
      }
    </qor-loaded>
  `,
  styles: `
    :host {
      display: grid;
      grid-template-columns: minmax(0, 1fr);
      gap: var(--qor-space-5);
      padding: var(--qor-space-4) var(--qor-space-4) calc(var(--qor-space-5) + var(--ion-safe-area-bottom, 0px));
    }

    h2 {
      margin: 0;
      font-size: var(--qor-text-xl);
      font-weight: 650;
      overflow-wrap: anywhere;
    }

    qor-consent-content {
      width: 100%;
      padding-block: var(--qor-space-2);
    }
  `,
})
export class ConsentDetailComponent {
  private readonly statements = inject(ConsentStatementsApiService);
  private readonly translations = inject(TranslocoService);
  private readonly stateTemplate = viewChild.required<unknown, TemplateRef<unknown>>('state', { read: TemplateRef });

  readonly consentStatement = input.required<ConsentStatement>();

  protected readonly text = keepLoaded({
    params: () => this.consentStatement().id,
    load: (request, id) => this.statements.getSingle(id, { ...request, options: ONLY_TEXT }).pipe(map(textOf)),
  });

  protected readonly values = computed((): DynamicValueListItem[] => {
    const { confirmed_at, expiration_at, version } = this.consentStatement();
    const date = (label: string, value: Date | null | undefined): DynamicValueListItem => ({
      type: 'date',
      label$: this.translations.selectTranslate<string>(label),
      labelPosition: 'bottom',
      params: { value, format: FancyDateFormat.fancyDateTime },
    });
    return [
      {
        type: 'templateRef',
        label$: this.translations.selectTranslate<string>('modules.consents/labels.status.val'),
        params: { value: this.stateTemplate() },
      },
      date('modules.consents/labels.grant_date.val', confirmed_at),
      date('modules.consents/labels.expires_at.val', expiration_at),
      date('modules.consents/labels.version.val', version?.updated_at),
    ];
  });
}

const textOf = ({ version }: ConsentStatement): string => version?.content ?? '';
