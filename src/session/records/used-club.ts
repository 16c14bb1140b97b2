import { BaseEntity, type SerializedEntity } from '@core/entity/base-entity';
import { Field, FieldInCreateFormat } from '@core/entity/field';
import { EntityTransformFormat } from '@core/entity/field-descriptor';
import { Club } from '@core/records/club';
import { ApiEnvironment } from './api-environment';

const STORED_CLUB_FIELDS = ['uuid', 'id', 'domain_name', 'name'] as const;

/** A club that this phone is paired with. */
export class UsedClub extends BaseEntity {
  @FieldInCreateFormat() @Field(Club) club!: Club;
  @FieldInCreateFormat() @Field(ApiEnvironment) apiEnvironment!: ApiEnvironment;

  /** Of the club a phone remembers only what names, reaches and colours it. */
  override transform(format: EntityTransformFormat): unknown {
    const body = super.transform(format) as SerializedEntity;
    return format === EntityTransformFormat.create && this.club ? { ...body, club: toStoredClub(this.club) } : body;
  }

  toJSON(): unknown {
    return this.inCreateFormat;
  }
}

function toStoredClub(club: Club): SerializedEntity {
  const { inCreateFormat: ui_settings } = club.ui_settings ?? {};
  return {
    ...Object.fromEntries(STORED_CLUB_FIELDS.map((field) => [field, club[field]])),
    ...(ui_settings && { ui_settings }),
  };
}
