import type { Injector, Type } from '@angular/core';
import type { Observable } from 'rxjs';

/** A form control that is only known at run time, and what it gets and says. */
export interface ControlComponentConfiguration {
  /** As a rule the shell of a control. */
  component: Type<unknown>;
  /** For services that only this control needs. */
  module?: Type<unknown>;
  injector?: Injector;
  componentStaticInputs?: Readonly<Record<string, unknown>>;
  componentReactiveInputs?: Readonly<Record<string, Observable<unknown>>>;
  componentReactiveOutputs?: Readonly<Record<string, (value: unknown) => void>>;
  /** Creates the control anew with each configuration, also when its class stays. */
  enforceComponentRerender?: boolean;
}
