import { Injectable } from '@angular/core';
import { ReadApiService } from '@core/api/read-api.service';
import { MemberFile } from '../records/member-file';

@Injectable()
export class GeneralMemberFilesApiService extends ReadApiService<MemberFile> {
  static readonly endpoint = 'member-files';

  readonly endpoint = GeneralMemberFilesApiService.endpoint;
  readonly model = MemberFile;
  override readonly cacheEnabled = true;
  override readonly cacheExpiration = 900_000;
}
