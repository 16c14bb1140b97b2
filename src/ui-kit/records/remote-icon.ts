import { BaseEntity } from '@core/entity/base-entity';
import { Field } from '@core/entity/field';

/** An icon that the gateway draws in any colour. */
export class RemoteIcon extends BaseEntity {
  @Field('String') id!: string;
}
