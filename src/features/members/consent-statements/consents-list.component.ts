import { Component, DestroyRef, inject } from '@angular/core';
import { IonRouterOutlet } from '@ionic/angular/ion-router-outlet';
import { TranslocoPipe, TranslocoService } from '@jsverse/transloco';
import type { RequestOptions } from '@core/api/request-options';
import { takeUntilDestroyed } from '@core/lib/take-until-destroyed';
import { DialogService } from '@core/platform/dialog.service';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import { withExceptColumns, withRelations, withSort } from '@core/query/data-grid-modifiers';
import { EntityListShellComponent } from '@data-grid/entity-list/entity-list-shell.component';
import { NoResultsComponent } from '@kit/no-results/no-results.component';
import { ConsentStatementsApiService } from '../consents/consent-statements-api.service';
import { ConsentsApiModule } from '../consents/consents-api.module';
import type { ConsentStatement } from '../records/consent-statement';
import { ConsentDetailComponent } from './consent-detail.component';
import { ConsentStatementItemComponent } from './consent-statement-item.component';

/** The acting member's answers to consents, the latest first. */
@Component({
  selector: 'qor-consents-list',
  imports: [
    ConsentStatementItemComponent,
    ConsentsApiModule,
    EntityListShellComponent,
    NoResultsComponent,
    TranslocoPipe,
  ],
  template: `
    <qor-entity-list [dataLoader]="dataLoader" [emptyContentTpl]="empty" [options]="options" [recordTpl]="record" />
    <ng-template let-statement #record>
      <qor-consent-statement-item [consentStatement]="statement" (openDetail)="handleConsentButtonClick(statement)" />
    </ng-template>
    <ng-template #empty>
      <qor-no-results
        illustration="no-consents-dualtone"
        [subTitle]="'modules.consents/hints.no_consents.desc' | transloco"
        [title]="'modules.consents/hints.no_consents.title' | transloco"
      />
    </ng-template>
  `,
})
export class ConsentsListComponent {
  private readonly statements = inject(ConsentStatementsApiService);
  private readonly dialogs = inject(DialogService);
  private readonly translations = inject(TranslocoService);
  private readonly outlet = inject(IonRouterOutlet, { optional: true });
  private readonly destroyRef = inject(DestroyRef);

  protected readonly options = createDataGridOptions(
    withSort('confirmed_at', 'descend'),
    withRelations(['version', 'consent']),
    withExceptColumns(['version.content']),
  );
  protected readonly dataLoader = (options: RequestOptions) => this.statements.getAllWithMeta(options);

  protected handleConsentButtonClick(consentStatement: ConsentStatement): void {
    this.dialogs
      .openDialog({
        title$: this.translations.selectTranslate<string>('modules.consents/labels.consent.val'),
        componentData: { standaloneComponent: ConsentDetailComponent },
        componentParams: { consentStatement },
        presentingElement: this.outlet?.nativeEl,
      })
      .pipe(takeUntilDestroyed({ destroyRef: this.destroyRef }))
      .subscribe();
  }
}
