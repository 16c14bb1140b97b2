import { BaseEntity } from '@core/entity/base-entity';
import { Field, FieldInUpdateFormat } from '@core/entity/field';

/** Which fields of an event follow the federation's match. */
export class EventSyncConfig extends BaseEntity {
  @FieldInUpdateFormat() @Field('Boolean') name?: boolean | null;
  @FieldInUpdateFormat() @Field('Boolean') description?: boolean | null;
  @FieldInUpdateFormat() @Field('Boolean') short_description?: boolean | null;
  @FieldInUpdateFormat() @Field('Boolean') public_screen_description?: boolean | null;
  @FieldInUpdateFormat() @Field('Boolean') place?: boolean | null;
  @FieldInUpdateFormat() @Field('Boolean') range?: boolean | null;
  @FieldInUpdateFormat() @Field('Boolean') event_type_id?: boolean | null;
  @FieldInUpdateFormat() @Field('Boolean') purpose?: boolean | null;
  @FieldInUpdateFormat() @Field('Boolean') _target?: boolean | null;

  get disabledFieldsCount(): number {
    return Object.values(this).filter((follows) => follows === false).length;
  }
}
