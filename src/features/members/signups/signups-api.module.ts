import { NgModule } from '@angular/core';
import { SignupCategoriesApiService } from './signup-categories-api.service';
import { SignupParticipantsApiService } from './signup-participants-api.service';

@NgModule({ providers: [SignupCategoriesApiService, SignupParticipantsApiService] })
export class SignupsApiModule {}
