import { Injectable } from '@angular/core';
import { BaseCommentsApiService } from '@features/comments/api/base-comments-api.service';
import { SecretariatRequestComment } from '../records/secretariat-request-comment';

@Injectable()
export class SecretariatRequestCommentsApiService extends BaseCommentsApiService<SecretariatRequestComment> {
  readonly endpoint: string = 'secretariat-requests';
  readonly model = SecretariatRequestComment;
}

/** The same comments for the club's staff. */
@Injectable()
export class ManagementSecretariatRequestCommentsApiService extends SecretariatRequestCommentsApiService {
  override readonly endpoint = 'management/secretariat-requests';
}
