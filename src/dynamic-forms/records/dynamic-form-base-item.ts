import { BaseEntity } from '@core/entity/base-entity';
import { Field } from '@core/entity/field';

/** What all parts of a described form have in common. */
export abstract class DynamicFormBaseItem extends BaseEntity {
  @Field('String') kind!: string;
  @Field('String') label?: string | null;
  /** Lists are shown in their own order; only the items of a sub-form are known by their position. */
  @Field('Number') position?: number | null;
  /** Whatever doesn't say that it is visible is hidden. */
  @Field('Boolean') is_visible?: boolean | null;
}
