import { BaseEntity } from '@core/entity/base-entity';
import { Field } from '@core/entity/field';

/** A rate of value-added tax. */
export class VatDefinition extends BaseEntity {
  @Field('Number') id!: number;
  @Field('String') country_id?: string | null;
  @Field('String') name?: string | null;
  @Field('Number') percentage?: number | null;
  @Field('Boolean') is_active?: boolean | null;
}

/** The field names, for selects that name what they show. */
export const VAT_DEFINITION_FIELDS = {
  id: 'id',
  country_id: 'country_id',
  name: 'name',
  percentage: 'percentage',
  is_active: 'is_active',
} as const satisfies Partial<Record<keyof VatDefinition, string>>;
