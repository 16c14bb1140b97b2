import { type EnvironmentInjector, InjectionToken } from '@angular/core';

/**
 * Where the API services of a form live. A dialog may lead them to another club; what the form creates at run time has to
 * find its own services there as well.
 */
export const FORM_ENVIRONMENT = new InjectionToken<EnvironmentInjector>('FORM_ENVIRONMENT');
