import { type ModuleWithProviders, NgModule, inject } from '@angular/core';
import { DEFAULT_COLOR_SCHEME } from './default-color-scheme.token';
import { IonColorSchemeService } from './ion-color-scheme.service';

/** The app starts in its own colours, which are part of its style sheet. */
@NgModule()
export class IonColorSchemeModule {
  constructor() {
    inject(IonColorSchemeService).colorStatusBar(inject(DEFAULT_COLOR_SCHEME)).subscribe();
  }

  static forRoot(): ModuleWithProviders<IonColorSchemeModule> {
    return { ngModule: IonColorSchemeModule, providers: [IonColorSchemeService] };
  }
}
