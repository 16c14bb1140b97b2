import type { SerializedEntity } from '@core/entity/base-entity';
import { Field, FieldInCreateFormat } from '@core/entity/field';
import type { EntityTransformFormat } from '@core/entity/field-descriptor';
import { getFileFormatIcon } from '@core/files/get-file-format-icon';
import type { IconName } from '@core/graphics/icon-name';
import { formatWireDate } from '@core/lib/format-wire-date';
import { NullableDateRange } from '@core/values/nullable-date-range';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import { PermissionedEntity } from '@session/records/permissioned-entity';

/** An uploaded medical check-up. */
export class MemberHealthCheckup extends PermissionedEntity {
  readonly REFERENCE_TYPE = REFERENCE_TYPE.memberHealthCheckup;

  @Field('Number') id!: number;
  @FieldInCreateFormat() @Field('Number') member_id?: number | null;
  @FieldInCreateFormat() @Field(NullableDateRange) validity?: NullableDateRange | null;
  @FieldInCreateFormat() @Field('Number') file_id?: number | null;
  @Field('String') filename?: string | null;
  @Field('Number') created_by_user_id?: number | null;
  @Field('DateTime') created_at?: Date | null;
  @FieldInCreateFormat(null) @Field('String') note?: string | null;

  /** As the data of a request to the club's office. */
  get inSecretariatRequestCreateFormat(): SerializedEntity {
    const { file_id, valid_from } = { ...this.inCreateFormat };
    return { file_id, valid_from };
  }

  get fileFormatIcon(): IconName {
    return getFileFormatIcon(this.filename);
  }

  /** The gateway wants the first day of the validity once more, by itself. */
  override transform(format: EntityTransformFormat): unknown {
    const from = this.validity?.from;
    return { ...(super.transform(format) as SerializedEntity), valid_from: from ? formatWireDate(from) : null };
  }
}
