import { BaseEntity } from '@core/entity/base-entity';
import { Field } from '@core/entity/field';

export class FisModuleLink extends BaseEntity {
  @Field('String') hash?: string | null;
  @Field('String') url?: string | null;
}
