import { BaseEntity } from '@core/entity/base-entity';
import { Field } from '@core/entity/field';

export class InsuranceCompany extends BaseEntity {
  @Field('Number') id!: number;
  @Field('String') name?: string | null;
  @Field('String') short_name?: string | null;
  @Field('String') code?: string | null;
  @Field('String') country_id?: string | null;

  get formatted(): string {
    return [this.code, this.name].filter(Boolean).join(' - ');
  }
}
