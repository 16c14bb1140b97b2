import { BaseEntity } from '@core/entity/base-entity';
import { Field, FieldInCreateFormat, FieldInUpdateFormat } from '@core/entity/field';
import type { IconName } from '@core/graphics/icon-name';
import { getFileFormatIcon } from '../get-file-format-icon';

/** A file that the gateway keeps. */
export class FileRecord extends BaseEntity {
  @Field('Number') id!: number;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('String') name?: string | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('String') filename?: string | null;
  @Field('DateTime') created_at?: Date | null;
  @Field('DateTime') updated_at?: Date | null;
  @Field('String') fallback_name?: string | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Number') relation_id?: number | null;
  @Field('String') mime_type?: string | null;

  get fileFormatIcon(): IconName {
    return getFileFormatIcon(this.filename);
  }
}
