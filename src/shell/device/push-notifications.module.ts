import { type ModuleWithProviders, NgModule } from '@angular/core';
import { PushNotificationsService } from '@core/platform/push-notifications.service';
import { NativePushNotificationsService } from './native-push-notifications.service';

@NgModule()
export class PushNotificationsModule {
  static forRoot(): ModuleWithProviders<PushNotificationsModule> {
    return {
      ngModule: PushNotificationsModule,
      providers: [{ provide: PushNotificationsService, useExisting: NativePushNotificationsService }],
    };
  }
}
