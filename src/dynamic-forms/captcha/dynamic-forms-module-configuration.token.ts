import { InjectionToken } from '@angular/core';

/** The settings of the bot protection. */
export interface DynamicFormsModuleConfiguration {
  /** The site key. */
  googleRecaptchaV3Key: string;
  /** Where the service's script lies. */
  captchaScriptUrl: string;
}

export const DYNAMIC_FORMS_MODULE_CONFIGURATION = new InjectionToken<DynamicFormsModuleConfiguration>(
  'DYNAMIC_FORMS_MODULE_CONFIGURATION',
);
