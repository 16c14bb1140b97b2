import { type ModuleWithProviders, NgModule } from '@angular/core';
import { DialogService } from '@core/platform/dialog.service';
import { DrawerService } from '@core/platform/drawer.service';
import { ShareService } from '@core/platform/share.service';
import { ToastService } from '@core/platform/toast.service';
import { IonDialogService } from '@kit/dialog/ion-dialog.service';
import { IonDrawerService } from '@kit/drawer/ion-drawer.service';
import { DROPDOWN_INITIALIZERS } from '@kit/dropdown/dropdown-initializers.token';
import { IonAlertDropdownInitializer } from '@kit/dropdown/ion-alert-dropdown-initializer';
import { IonShareService } from '@kit/share/ion-share.service';
import { IonToastService } from '@kit/toast/ion-toast.service';
import { touchComponentsDefinitions } from '@kit/versatile/touch-components-definitions';
import { VERSATILE_COMPONENTS_DEFINITIONS } from '@kit/versatile/versatile-components-definitions.token';

/** Everything of the kit that looks and behaves as on a phone. Imported once, at the root. */
@NgModule()
export class IonUiRootModule {
  static forRoot(): ModuleWithProviders<IonUiRootModule> {
    return {
      ngModule: IonUiRootModule,
      providers: [
        { provide: VERSATILE_COMPONENTS_DEFINITIONS, useValue: touchComponentsDefinitions },
        {
          provide: DROPDOWN_INITIALIZERS,
          useValue: {
            click: IonAlertDropdownInitializer,
            hover: IonAlertDropdownInitializer,
            context: IonAlertDropdownInitializer,
          },
        },
        { provide: DialogService, useClass: IonDialogService },
        { provide: ShareService, useClass: IonShareService },
        { provide: ToastService, useClass: IonToastService },
        { provide: DrawerService, useClass: IonDrawerService },
      ],
    };
  }
}
