import { Injectable } from '@angular/core';
import { CrudApiService } from '@core/api/crud-api.service';
import { MemberTag } from '../records/member-tag';

@Injectable()
export class ManagementMemberTagsApiService extends CrudApiService<MemberTag> {
  readonly endpoint = 'management/member-tags';
  readonly model = MemberTag;
  override readonly cacheEnabled = true;
  override readonly cacheExpiration = 900_000;
}
