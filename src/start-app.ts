import { enableProdMode } from '@angular/core';
import { bootstrapApplication } from '@angular/platform-browser';
import { initializeCrashReporting } from '@core/errors/initialize-crash-reporting';
import { appVersion } from '@environments/app-version';
import { environment } from '@environments/environment';
import { defaultColorScheme } from '@kit/color-scheme/default-color-scheme';
import { createApplicationConfiguration } from '@shell/root/application-configuration';
import { RootComponent } from '@shell/root/root.component';

export function startApp(): void {
  if (environment.production) enableProdMode();
  initializeCrashReporting(environment.crashReportSettings);

  bootstrapApplication(
    RootComponent,
    createApplicationConfiguration(environment, appVersion, defaultColorScheme),
  ).catch((error: unknown) => console.error(error));
}
