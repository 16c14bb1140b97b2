import { Component, type TemplateRef, computed, inject, input, signal, viewChild } from '@angular/core';
import { TranslocoPipe, TranslocoService } from '@jsverse/transloco';
import { of } from 'rxjs';
import { AtomDirective } from '@kit/atom/atom.directive';
import type { DynamicValueListItem } from '@kit/dynamic-value-list/dynamic-value-list-item';
import { IconComponent } from '@kit/icon/icon.component';
import { TarnfoldDynamicValueListComponent } from '@kit/tarnfold-dynamic-value-list/tarnfold-dynamic-value-list.component';
import type { MemberAccount } from '../records/member-account';

/** What is in an account; on request also what can be done with it. */
@Component({
  selector: 'qor-member-account-balance',
  imports: [AtomDirective, IconComponent, TarnfoldDynamicValueListComponent, TranslocoPipe],
  template: `
    @if (formattedBalance()) {
      <qor-tarnfold-dynamic-value-list [values]="rows()" />
    }
    <ng-template #balance
      ><strong>{{ formattedBalance() }}</strong></ng-template
    >
    <ng-template #yes>
      <qor-icon
        icon="notification-type-approved"
        qorAtom="success"
        role="img"
        width="16px"
        [attr.aria-label]="'shared/labels.boolean.val' | transloco: { value: true }"
      />
    </ng-template>
    <ng-template #no>
      <qor-icon
        icon="attendance-type-cross"
        qorAtom="danger"
        role="img"
        width="16px"
        [attr.aria-label]="'shared/labels.boolean.val' | transloco: { value: false }"
      />
    </ng-template>
  `,
  styles: `
    :host {
      display: block;
    }

    strong {
      font-weight: 650;
      font-variant-numeric: tabular-nums;
    }

    qor-icon {
      margin: 0;
      color: var(--atom-color-text);
    }
  `,
})
export class MemberAccountBalanceComponent {
  private readonly translations = inject(TranslocoService);
  private readonly balance = viewChild.required<TemplateRef<unknown>>('balance');
  private readonly yes = viewChild.required<TemplateRef<unknown>>('yes');
  private readonly no = viewChild.required<TemplateRef<unknown>>('no');

  readonly memberAccount = input.required<MemberAccount>();

  private readonly areSettingsShown = signal(false);

  protected readonly formattedBalance = computed(() => this.memberAccount().member_account_analytics?.state?.formatted);
  protected readonly rows = computed<DynamicValueListItem[]>(() => {
    const { can_pay_payments, is_top_up_allowed, send_transaction_notifications } = this.memberAccount();
    const areShown = this.areSettingsShown();
    return [
      this.row('modules.member_accounts/labels.balance.value', this.balance()),
      ...(areShown
        ? [
            this.setting('modules.member_accounts/labels.can_pay_payments.abbr', can_pay_payments),
            this.setting('modules.member_accounts/labels.is_top_up_allowed.abbr', is_top_up_allowed),
            this.setting(
              'modules.member_accounts/labels.send_transaction_notifications.abbr',
              send_transaction_notifications,
            ),
          ]
        : []),
      {
        type: 'text',
        label$: of(''),
        params: {
          value: this.translations.translate(areShown ? 'shared/labels.less_info.val' : 'shared/labels.more_info.val'),
        },
        action: () => this.changeDetailedInformationVisibility(!areShown),
      },
    ];
  });

  changeDetailedInformationVisibility(areShown: boolean): void {
    this.areSettingsShown.set(areShown);
  }

  private setting(key: string, isOn: boolean | null | undefined): DynamicValueListItem {
    return this.row(key, isOn ? this.yes() : this.no());
  }

  private row(key: string, value: TemplateRef<unknown>): DynamicValueListItem {
    return { type: 'templateRef', label$: this.translations.selectTranslate(key), params: { value } };
  }
}
