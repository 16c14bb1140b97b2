import { BaseEntity } from '@core/entity/base-entity';
import { Field } from '@core/entity/field';

/** A problem that the gateway reports together with its answer. */
export class Issue extends BaseEntity {
  @Field('String') id!: string;
  @Field('String') type!: string;
  /** 1 is a remark, 2 a warning, 3 an error. */
  @Field('Number') severity!: number;
  @Field('String') text!: string;
  @Field('String') title?: string | null;
}
