import { type ModuleWithProviders, NgModule } from '@angular/core';
import { AuthTokensStorage } from '@core/platform/auth-tokens-storage';
import { AbstractAuthService, BaseAuthService } from '@core/platform/base-auth.service';
import { AuthService } from '@session/auth.service';
import { ClubManagerAuthTokensStorage } from '@session/tokens/club-manager-auth-tokens-storage';
import { AuthApiModule } from './auth-api.module';
import { ClubManagerAuthService } from './club-manager-auth.service';
import { PushNotificationTokensApiModule } from './push-notification-tokens-api.service';

/** Lets the whole app act for the login that the club manager has selected. */
@NgModule({ imports: [AuthApiModule, PushNotificationTokensApiModule] })
export class ClubManagerAuthModule {
  static forRoot(): ModuleWithProviders<ClubManagerAuthModule> {
    return {
      ngModule: ClubManagerAuthModule,
      providers: [
        { provide: AuthTokensStorage, useExisting: ClubManagerAuthTokensStorage },
        ...[BaseAuthService, AbstractAuthService, AuthService].map((key) => ({
          provide: key,
          useExisting: ClubManagerAuthService,
        })),
      ],
    };
  }
}
