import { BaseEntity } from '@core/entity/base-entity';
import { Field, FieldInCreateFormat, FieldInUpdateFormat } from '@core/entity/field';

/** A picture's place in the gallery of a post. */
export class PostImage extends BaseEntity {
  @Field('Number') id!: number;
  @Field('Number') post_id?: number | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Number') image_id?: number | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('String') name?: string | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('String') description?: string | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Number') position?: number | null;
  @Field('DateTime') updated_at?: Date | null;
  @Field('DateTime') created_at?: Date | null;
}
