import { type TranslocoService } from '@jsverse/transloco';
import type { Club } from '@core/records/club';
import type { DynamicValueListItem } from '@kit/dynamic-value-list/dynamic-value-list-item';

type Row = Omit<DynamicValueListItem, 'label$'> & { label: string };

/** Who answers questions about the club. */
export function administratorValues(club: Club, translations: TranslocoService): DynamicValueListItem[] {
  return withLabels(translations, [
    {
      type: 'text',
      label: 'modules.clubs/contact_dialog.labels.admin.title',
      labelPosition: 'bottom',
      params: { value: club.contact_name },
      isEmptyValueVisible: true,
    },
    {
      type: 'externalLink',
      label: 'shared/labels.phone_number.val',
      labelPosition: 'bottom',
      params: { value: club.contact_phone || null, linkType: 'phone' },
    },
    {
      type: 'externalLink',
      label: 'shared/labels.email.val',
      labelPosition: 'bottom',
      params: { value: club.contact_email, linkType: 'email' },
      isEmptyValueVisible: true,
    },
  ]);
}

/** What somebody types to add the club to their own phone. */
export function appCodeValues({ app_code: value }: Club, translations: TranslocoService): DynamicValueListItem[] {
  if (!value) return [];
  return withLabels(translations, [{ type: 'text', label: 'modules.clubs/labels.app_code.abbr', params: { value } }]);
}

/** The legal person behind the club, if the club shows it. */
export function operatorValues(club: Club, translations: TranslocoService): DynamicValueListItem[] {
  if (!club.configuration?.show_public_billing_data) return [];
  const { street, postal_code, city, country_name } = club.fullContactAddress;
  const town = [postal_code, city].filter(Boolean).join(' ');
  const address = [street, town, country_name].filter(Boolean).join(', ');
  return withLabels(translations, [
    {
      type: 'text',
      label: 'shared/labels.name.val',
      labelPosition: 'bottom',
      params: { value: club.official_name },
    },
    { type: 'text', label: 'shared/labels.address.val', labelPosition: 'bottom', params: { value: address || null } },
    { type: 'text', label: 'shared/labels.company_id.val', params: { value: club.company_id } },
    { type: 'text', label: 'shared/labels.company_vat_id.val', params: { value: club.company_vat_id } },
  ]);
}

const withLabels = (translations: TranslocoService, rows: readonly Row[]): DynamicValueListItem[] =>
  rows.map(({ label, ...row }) => ({ ...row, label$: translations.selectTranslate<string>(label) }));
