import { NgModule } from '@angular/core';
import { AuthSessionsApiService } from './auth-sessions-api.service';
import { CurrentSessionApiService } from './current-session-api.service';
import { UserPasswordService } from './user-password.service';
import { UserTokensApiService } from './user-tokens-api.service';

@NgModule({
  providers: [CurrentSessionApiService, AuthSessionsApiService, UserTokensApiService, UserPasswordService],
})
export class AuthApiModule {}
