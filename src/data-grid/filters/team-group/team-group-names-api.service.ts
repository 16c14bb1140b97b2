import { Injectable } from '@angular/core';
import { ReadApiService } from '@core/api/read-api.service';
import { BaseEntity } from '@core/entity/base-entity';
import { Field } from '@core/entity/field';

export class TeamGroupName extends BaseEntity {
  @Field('Number') id!: number;
  @Field('String') name!: string;
}

/** Only what a filter offers of the club's team groups. Its cache is that of the endpoint, whoever changes them. */
@Injectable()
export class TeamGroupNamesApiService extends ReadApiService<TeamGroupName> {
  readonly endpoint = 'management/team-groups';
  readonly model = TeamGroupName;
  override readonly cacheEnabled = true;
  override readonly cacheExpiration = 900_000;
}
