import { BaseEntity } from '@core/entity/base-entity';
import { Field, FieldInCreateFormat, FieldInUpdateFormat } from '@core/entity/field';
import type { IconName } from '@core/graphics/icon-name';
import { getFileFormatIcon } from '../get-file-format-icon';

/** A file's place in the record that it is attached to. */
export class AttachedFile extends BaseEntity {
  @Field('Number') id!: number;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('String') name?: string | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('String') filename?: string | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('Number') file_id?: number | null;

  get fileFormatIcon(): IconName {
    return getFileFormatIcon(this.filename);
  }
}
