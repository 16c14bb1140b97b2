import { Injector } from '@angular/core';
import { VERSATILE_FILE_COMPONENT_DEFINITIONS } from '@forms/controls/file-upload/versatile-file-component-definitions.token';
import { VERSATILE_FORM_CONTROL_DEFINITIONS } from '@forms/controls/definitions/versatile-form-control-definitions.token';
import { VERSATILE_COLOR_SCHEME_FORM_CONTROL_DEFINITIONS } from '@forms/controls/preset-color/versatile-color-scheme-form-control-definitions.token';
import { VERSATILE_REMOTE_ICONS_FORM_CONTROL_DEFINITIONS } from '@forms/controls/remote-icon/versatile-remote-icons-form-control-definitions.token';
import type { VersatileComponentData, VersatileDefinitions } from '@kit/versatile/versatile-component-data';

const never = () => new Promise<VersatileComponentData>(() => undefined);

const TABLES = [
  VERSATILE_COLOR_SCHEME_FORM_CONTROL_DEFINITIONS,
  VERSATILE_FILE_COMPONENT_DEFINITIONS,
  VERSATILE_FORM_CONTROL_DEFINITIONS,
  VERSATILE_REMOTE_ICONS_FORM_CONTROL_DEFINITIONS,
];

/** Shows controls as they are before their code has arrived. */
export function createCodeUnderWayInjector(parent: Injector): Injector {
  const useValue = new Proxy<VersatileDefinitions>({}, { get: () => never });
  return Injector.create({
    providers: TABLES.map((provide) => ({ provide, useValue })),
    parent,
  });
}
