import { Field, FieldInCreateFormat, FieldInUpdateFormat } from '@core/entity/field';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import { PermissionedEntity } from '@session/records/permissioned-entity';
import { AttendanceTypeMeaning } from './attendance-type-meaning';

/** An answer that the club offers for trainings: coming, coming late, ill and so on. */
export class AttendanceType extends PermissionedEntity {
  readonly REFERENCE_TYPE = REFERENCE_TYPE.attendanceType;

  @Field('Number') id!: number;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('String') label!: string;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('String') meaning?: AttendanceTypeMeaning | null;
  /** Only a team's staff may choose it, never the member. */
  @FieldInCreateFormat(false) @FieldInUpdateFormat() @Field('Boolean') is_for_organizing?: boolean | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('String') icon?: string | null;
  @FieldInCreateFormat(false) @Field('Boolean') is_default?: boolean | null;
  @FieldInCreateFormat(null) @Field('Number') order?: number | null;
  @Field('Boolean') is_protected?: boolean | null;

  get isPositive(): boolean {
    return this.meaning === AttendanceTypeMeaning.yes;
  }
}
