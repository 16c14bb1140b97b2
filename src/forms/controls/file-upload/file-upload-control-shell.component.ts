import { Component, inject } from '@angular/core';
import { NG_VALUE_ACCESSOR } from '@angular/forms';
import { CONTROL_SHELL_STYLES } from '@forms/controls/base/control-shell-styles';
import { CONTROL_SHELL_TEMPLATE } from '@forms/controls/base/control-shell-template';
import { VersatileControlValueAccessorComponentRendererDirective } from '@kit/versatile/versatile-control-value-accessor-component-renderer.directive';
import { VERSATILE_FILE_COMPONENT_DEFINITIONS } from './versatile-file-component-definitions.token';
import { VersatileFileUploadControlComponent } from './versatile-file-upload-control.component';

/** Files and photos: picked on the phone, stored at once; the form holds their ids. */
@Component({
  selector: 'qor-file-upload-control',
  imports: [VersatileControlValueAccessorComponentRendererDirective],
  template: CONTROL_SHELL_TEMPLATE,
  styles: CONTROL_SHELL_STYLES,
  providers: [{ provide: NG_VALUE_ACCESSOR, useExisting: FileUploadControlShellComponent, multi: true }],
})
export class FileUploadControlShellComponent extends VersatileFileUploadControlComponent {
  readonly versatileComponentLoader = inject(VERSATILE_FILE_COMPONENT_DEFINITIONS)[0];
}
