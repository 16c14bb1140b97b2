import { Injector } from '@angular/core';
import { VERSATILE_FILE_COMPONENT_DEFINITIONS } from '@forms/controls/file-upload/versatile-file-component-definitions.token';
import { VERSATILE_FORM_CONTROL_DEFINITIONS } from '@forms/controls/definitions/versatile-form-control-definitions.token';
import type { VersatileComponentData, VersatileDefinitions } from '@kit/versatile/versatile-component-data';

const never = () => new Promise<VersatileComponentData>(() => undefined);

/** Shows controls as they are before their code has arrived. */
export function createCodeUnderWayInjector(parent: Injector): Injector {
  const definitions = new Proxy<VersatileDefinitions>({}, { get: () => never });
  return Injector.create({
    providers: [
      { provide: VERSATILE_FILE_COMPONENT_DEFINITIONS, useValue: definitions },
      { provide: VERSATILE_FORM_CONTROL_DEFINITIONS, useValue: definitions },
    ],
    parent,
  });
}
