import { Field, FieldInCreateFormat, FieldInUpdateFormat } from '@core/entity/field';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import { PermissionedEntity } from '@session/records/permissioned-entity';

/** What a player plays in a team, such as "Goalkeeper". */
export class PlayerPosition extends PermissionedEntity {
  readonly REFERENCE_TYPE = REFERENCE_TYPE.playerPosition;

  @Field('Number') id!: number;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('String') name?: string | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Number') order?: number | null;

  get inShortFormat(): string {
    return (this.name ?? '').charAt(0).toUpperCase();
  }
}
