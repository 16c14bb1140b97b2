import { Injectable, inject } from '@angular/core';
import { type Observable, switchMap, take } from 'rxjs';
import { type HttpOptions, ignoreInterceptorsHeaders } from '@core/api/request-options';
import { ImagesApiService } from '@core/files/api/images-api.service';
import { SKIP_TOKEN_INTERCEPTOR_HEADERS } from '@core/http/skip-token-interceptor-headers';
import { AuthTokensStorage } from '@core/platform/auth-tokens-storage';
import { authorizationHeaders } from '@session/tokens/authorization-headers';

/** The club's pictures for a user who has yet to choose a member and holds a refresh token only. */
@Injectable()
export class UserImagesApiService extends ImagesApiService {
  private readonly tokensStorage = inject(AuthTokensStorage);

  /** A refusal costs the picture, not the login. */
  override get<T = unknown>(url: string, httpOptions: HttpOptions = {}): Observable<T> {
    return this.tokensStorage.getBearerToken(true).pipe(
      take(1),
      switchMap((bearer) => {
        const headers = {
          ...authorizationHeaders(bearer),
          ...ignoreInterceptorsHeaders(SKIP_TOKEN_INTERCEPTOR_HEADERS),
        };
        return super.get<T>(url, { ...httpOptions, headers: { ...httpOptions.headers, ...headers } });
      }),
    );
  }
}
