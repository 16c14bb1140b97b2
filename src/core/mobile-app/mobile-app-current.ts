import { BaseEntity } from '@core/entity/base-entity';
import { Field } from '@core/entity/field';

/** The ways to add a club, by the numbers of the gateway. */
export enum ClubAddMethod {
  location = 1,
  qrCode = 2,
  appCode = 3,
  list = 4,
}

export class MobileAppConfiguration extends BaseEntity {
  @Field('Array') app_club_add_methods?: ClubAddMethod[];
}

/** What the platform says about this app. */
export class MobileAppCurrent extends BaseEntity {
  @Field('Number') id!: number;
  @Field('String') name!: string;
  @Field(MobileAppConfiguration) configuration?: MobileAppConfiguration;
}
