import { NgModule } from '@angular/core';

/**
 * The dialog creates it under its own injector, so that the API services of the modules imported here ask the club of
 * the dialog instead of the selected one.
 */
@NgModule()
export class RegisterToClubFormModule {}
