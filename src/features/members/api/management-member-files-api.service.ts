import { Injectable } from '@angular/core';
import { CrudApiService } from '@core/api/crud-api.service';
import { MemberFile } from '../records/member-file';
import { GeneralMemberFilesApiService } from './general-member-files-api.service';

@Injectable()
export class ManagementMemberFilesApiService extends CrudApiService<MemberFile> {
  static readonly endpoint = 'management/member-files';

  readonly endpoint = ManagementMemberFilesApiService.endpoint;
  readonly model = MemberFile;
  override readonly cacheEnabled = true;
  override readonly cacheExpiration = 900_000;
  protected override readonly relatedEndpoints = [GeneralMemberFilesApiService.endpoint];
}
