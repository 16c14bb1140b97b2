import { BaseEntity } from '@core/entity/base-entity';
import { Field } from '@core/entity/field';
import { Issue } from '@kit/records/issue';

/** A column that the gateway describes. */
export class DynamicDataViewSchemaProperty extends BaseEntity {
  /** Stands for the column in requests, sorts and filters. */
  @Field('String') key!: string;
  @Field('String') label!: string;
  /** The name of the values' type; it chooses their renderer. */
  @Field('String') type!: string;
  @Field('Boolean') nullable?: boolean;
  @Field('Boolean') sortable?: boolean;
  @Field('Boolean') tooltip?: boolean;
  /** The head of the column stays empty. */
  @Field('Boolean') hide_label?: boolean;
  /** What is wrong with the column. */
  @Field(Issue) error?: Issue | null;
}
