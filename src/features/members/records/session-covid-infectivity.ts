import { BaseEntity } from '@core/entity/base-entity';
import { Field } from '@core/entity/field';
import { CovidInfectivity } from './covid-infectivity';

/** What the current session says about the acting member's infectivity. */
export class SessionCovidInfectivity extends BaseEntity {
  @Field(CovidInfectivity) current?: CovidInfectivity | null;
  @Field('DateTime') event_antigen_test_validity_up_to?: Date | null;
  @Field('DateTime') event_pcr_test_validity_up_to?: Date | null;
}
