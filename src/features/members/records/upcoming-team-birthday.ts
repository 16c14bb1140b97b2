import { BaseEntity } from '@core/entity/base-entity';
import { Field } from '@core/entity/field';

export class UpcomingTeamBirthday extends BaseEntity {
  /** The day of birth, with its year. */
  @Field('Date') date?: Date | null;
  /** The age that the birthday brings. */
  @Field('Number') age?: number | null;
}
