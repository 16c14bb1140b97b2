import { DestroyRef, type ModuleWithProviders, NgModule, inject } from '@angular/core';
import { PageLeaveService } from '@core/pages/page-leave.service';
import { UnsavedFormsService } from '@core/platform/unsaved-forms.service';
import { SafelyDeactivatedFormsWindowUnloadService } from './safely-deactivated-forms-window-unload.service';
import { SafelyDeactivatedFormsService } from './safely-deactivated-forms.service';

export interface SafelyDeactivatedFormsOptions {
  /** For builds that run in a desktop browser. */
  setupWindowUnloadListener?: boolean;
}

/** Protects the forms of everything below it. */
@NgModule()
export class SafelyDeactivatedFormsModule {
  constructor() {
    const stopWatching = inject(PageLeaveService).watch(inject(SafelyDeactivatedFormsService));
    inject(DestroyRef).onDestroy(stopWatching);
    inject(SafelyDeactivatedFormsWindowUnloadService, { optional: true });
  }

  static forRoot({
    setupWindowUnloadListener,
  }: SafelyDeactivatedFormsOptions = {}): ModuleWithProviders<SafelyDeactivatedFormsModule> {
    return {
      ngModule: SafelyDeactivatedFormsModule,
      providers: [
        SafelyDeactivatedFormsService,
        { provide: UnsavedFormsService, useExisting: SafelyDeactivatedFormsService },
        setupWindowUnloadListener ? SafelyDeactivatedFormsWindowUnloadService : [],
      ],
    };
  }
}
