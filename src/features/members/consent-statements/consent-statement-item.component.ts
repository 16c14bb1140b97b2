import { Component, computed, input, output } from '@angular/core';
import { of } from 'rxjs';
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
  readonly consentStatement = input<ConsentStatement | null>();

  readonly openDetail = output();

  protected readonly items = computed((): DynamicActionItem[] | null => {
    const { consent, statusData } = this.consentStatement() ?? {};
    if (!consent || !statusData) return null;
    const icon = { name: statusData.icon, color: statusData.color };
    return [{ type: 'dialog', label$: of(consent.name ?? ''), icon, action: () => this.openDetail.emit() }];
  });
}
