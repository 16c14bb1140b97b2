import { NgModule } from '@angular/core';

/**
 * For forms that are created under an injector of their own: with it, the API services that a form brings along ask the
 * club of that injector.
 */
@NgModule()
export class DynamicFormsModule {}
