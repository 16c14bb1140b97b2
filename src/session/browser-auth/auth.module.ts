import { type ModuleWithProviders, NgModule } from '@angular/core';
import { AuthTokensStorage } from '@core/platform/auth-tokens-storage';
import { AbstractAuthService, BaseAuthService } from '@core/platform/base-auth.service';
import { AuthService } from '@session/auth.service';
import { AuthApiModule } from '@session/current-session/auth-api.module';
import { BrowserAuthService } from './browser-auth.service';
import { CookieAuthTokensStorage } from './cookie-auth-tokens-storage';
import { LatestMemberCookieAuthTokensStorage } from './latest-member-cookie-auth-tokens-storage';
import { PublicSignupParticipantTokenStorage } from './public-signup-participant-token-storage';

/** For a deployment as the web site of one club, in place of `ClubManagerAuthModule`. Provide the cookie names with it. */
@NgModule({ imports: [AuthApiModule] })
export class AuthModule {
  static forRoot(): ModuleWithProviders<AuthModule> {
    return {
      ngModule: AuthModule,
      providers: [
        BrowserAuthService,
        LatestMemberCookieAuthTokensStorage,
        PublicSignupParticipantTokenStorage,
        ...[CookieAuthTokensStorage, AuthTokensStorage].map((key) => ({
          provide: key,
          useExisting: LatestMemberCookieAuthTokensStorage,
        })),
        ...[AuthService, BaseAuthService, AbstractAuthService].map((key) => ({
          provide: key,
          useExisting: BrowserAuthService,
        })),
      ],
    };
  }
}
