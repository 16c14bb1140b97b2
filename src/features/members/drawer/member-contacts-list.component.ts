import { Component, computed, inject, input } from '@angular/core';
import { TranslocoPipe, TranslocoService } from '@jsverse/transloco';
import { FancyDateFormat } from '@core/i18n/fancy-date-format';
import type { DynamicValueListItem } from '@kit/dynamic-value-list/dynamic-value-list-item';
import { TarnfoldDynamicValueListComponent } from '@kit/tarnfold-dynamic-value-list/tarnfold-dynamic-value-list.component';
import type { FullAddress } from '@core/records/full-address';
import type { Member } from '../records/member';

/** How to reach a member. */
@Component({
  selector: 'qor-member-contacts-list',
  imports: [TarnfoldDynamicValueListComponent, TranslocoPipe],
  template: `
    <qor-tarnfold-dynamic-value-list
      [heading]="
        (showBirthDate() ? 'shared/labels.base_information.val' : 'modules.members/labels.contacts.val') | transloco
      "
      [values]="values()"
    />
  `,
})
export class MemberContactsListComponent {
  private readonly translations = inject(TranslocoService);

  readonly member = input<Member | null>();
  readonly showBirthDate = input(false);

  protected readonly values = computed(() => {
    const member = this.member();
    return member ? this.createMemberData(member) : [];
  });

  private createMemberData(member: Member): DynamicValueListItem[] {
    const row = (type: string, label: string, params: DynamicValueListItem['params']): DynamicValueListItem => ({
      type,
      label$: this.translations.selectTranslate<string>(label),
      params,
    });
    const address = (label: string, value: FullAddress | null | undefined): DynamicValueListItem => ({
      ...row('fullAddress', label, { value: value?.isNotEmpty ? value : null }),
      labelPosition: 'bottom',
    });
    const profile = (label: string, value: string | null | undefined) => {
      const displayValue = this.translations.translate<string>('modules.members/actions.view_profile.val');
      const name = `${displayValue}: ${this.translations.translate(label)}`;
      return row('externalLink', label, { value, linkType: 'link', displayValue, name, showArrowIcon: true });
    };
    return [
      row('externalLink', 'shared/labels.phone_number.val', { value: member.phone_number, linkType: 'phone' }),
      row('externalLink', 'shared/labels.email.val', { value: member.contact_email, linkType: 'email' }),
      address('modules.members/labels.home_address.val', member.address),
      address('modules.members/labels.contact_address.val', member.contact_address),
      profile('shared/socials.labels.facebook.val', member.facebook_profile),
      profile('shared/socials.labels.instagram.val', member.instagram_profile),
      profile('shared/socials.labels.youtube.val', member.youtube_profile),
      ...(this.showBirthDate()
        ? [
            row('date', 'modules.members/labels.birth_date.val', {
              value: member.birthdate,
              format: FancyDateFormat.fancyDate,
            }),
          ]
        : []),
    ];
  }
}
