import { type ModuleWithProviders, NgModule, inject } from '@angular/core';
import { IonColorSchemeService } from './ion-color-scheme.service';

/** The app starts in its own colours, which are part of its style sheet. */
@NgModule()
export class IonColorSchemeModule {
  constructor() {
    const colorScheme = inject(IonColorSchemeService);
    const colorStatusBar = () => colorScheme.colorStatusBar().subscribe();
    colorStatusBar();
    matchMedia('(prefers-color-scheme: dark)').addEventListener('change', colorStatusBar);
  }

  static forRoot(): ModuleWithProviders<IonColorSchemeModule> {
    return { ngModule: IonColorSchemeModule, providers: [IonColorSchemeService] };
  }
}
