import { Component, computed, inject, input, output } from '@angular/core';
import { TranslocoService } from '@jsverse/transloco';
import { of } from 'rxjs';
import { FancyDateFormat } from '@core/i18n/fancy-date-format';
import { FancyDateService } from '@core/i18n/fancy-date.service';
import type { DynamicActionItem } from '@kit/dynamic-action-list/dynamic-action-list-item';
import { DynamicActionListComponent } from '@kit/dynamic-action-list/dynamic-action-list.component';
import type { ConsentStatement } from '../records/consent-statement';

/** An answer to a consent in a row. */
@Component({
  selector: 'qor-consent-statement-item',
  imports: [DynamicActionListComponent],
  template: `
    @if (items(); as items) {
      <qor-dynamic-action-list [items]="items" />
    }
  `,
})
export class ConsentStatementItemComponent {
  private readonly translations = inject(TranslocoService);
  private readonly dates = inject(FancyDateService);

  readonly consentStatement = input<ConsentStatement | null>();

  readonly openDetail = output();

  protected readonly items = computed((): DynamicActionItem[] | null => {
    const statement = this.consentStatement();
    const { consent, statusData } = statement ?? {};
    if (!consent || !statusData) return null;
    const icon = { name: statusData.icon, color: statusData.color };
    const note = statement && this.tellState(statement);
    return [{ type: 'dialog', label$: of(consent.name ?? ''), note, icon, action: () => this.openDetail.emit() }];
  });

  /** The same consent stands there again after each new text. */
  private tellState({ stateData, withdrawn_at, confirmed_at, created_at }: ConsentStatement): string {
    const date = withdrawn_at ?? confirmed_at ?? created_at;
    const state = stateData && this.translations.translate<string>(stateData.text);
    return [state, date && this.dates.formatDate(date, FancyDateFormat.fancyDate)].filter(Boolean).join(' ');
  }
}
