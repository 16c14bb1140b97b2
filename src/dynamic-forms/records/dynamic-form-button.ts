import { BaseEntity } from '@core/entity/base-entity';
import { Field } from '@core/entity/field';

export class DynamicFormButtonConfirmation extends BaseEntity {
  /** The question. */
  @Field('String') title!: string;
  @Field('String') content?: string | null;
}

export class DynamicFormButton extends BaseEntity {
  /** 1 asks for the colours of the club. */
  @Field('Number') color?: number | null;
  /** 0 puts the button at the start of its row. */
  @Field('Number') placement?: number | null;
  @Field('Object') text?: string | null;
  /** Asked before the form is sent. */
  @Field(DynamicFormButtonConfirmation) confirmation?: DynamicFormButtonConfirmation | null;
}
