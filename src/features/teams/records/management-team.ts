import { Field, FieldInCreateFormat, FieldInUpdateFormat } from '@core/entity/field';
import { Team } from './team';
import { TeamWebSettings } from './team-web-settings';

/** A team as the club's staff manage it. */
export class ManagementTeam extends Team {
  @FieldInCreateFormat(() => TeamWebSettings.createEmpty().inCreateFormat)
  @FieldInUpdateFormat()
  @Field(TeamWebSettings)
  web_settings?: TeamWebSettings | null;
}
