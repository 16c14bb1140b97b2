import { Component, inject } from '@angular/core';
import { NG_VALUE_ACCESSOR } from '@angular/forms';
import { CONTROL_SHELL_STYLES } from '@forms/controls/base/control-shell-styles';
import { CONTROL_SHELL_TEMPLATE } from '@forms/controls/base/control-shell-template';
import { VersatileControlValueAccessorComponentRendererDirective } from '@kit/versatile/versatile-control-value-accessor-component-renderer.directive';
import { VERSATILE_REMOTE_ICONS_FORM_CONTROL_DEFINITIONS } from './versatile-remote-icons-form-control-definitions.token';
import { VersatileRemoteIconControlComponent } from './versatile-remote-icon-control.component';

/** One icon of the gateway's library. */
@Component({
  selector: 'qor-remote-icon-control',
  imports: [VersatileControlValueAccessorComponentRendererDirective],
  template: CONTROL_SHELL_TEMPLATE,
  styles: CONTROL_SHELL_STYLES,
  providers: [{ provide: NG_VALUE_ACCESSOR, useExisting: RemoteIconControlShellComponent, multi: true }],
})
export class RemoteIconControlShellComponent extends VersatileRemoteIconControlComponent {
  readonly versatileComponentLoader = inject(VERSATILE_REMOTE_ICONS_FORM_CONTROL_DEFINITIONS)[0];
}
