import { Component, EventEmitter, Input, Output } from '@angular/core';
import { BaseVersatileFormControl } from '@forms/controls/base/base-versatile-form-control.component';
import { type ControlAutoSize, DEFAULT_CONTROL_AUTO_SIZE } from './control-auto-size';
import type { WysiwygExtension } from './wysiwyg-extension';

/** What every look of the rich-text control has in common. */
@Component({ selector: 'qor-versatile-wysiwyg-control-component', template: '' })
export abstract class VersatileWysiwygControlComponent extends BaseVersatileFormControl<string> {
  /** Without it there is nothing to write on. */
  @Input() extensions?: readonly WysiwygExtension[];
  /** Whether the value is HTML or plain text. */
  @Input() allowHtml = true;
  /** For looks with room for a count of characters. */
  @Input() charactersCountVisibility = true;
  @Input() autoSize: ControlAutoSize = DEFAULT_CONTROL_AUTO_SIZE;

  /** The keyboard asks to submit. A phone's never does: there, Enter begins a new line. */
  @Output() readonly keyboardSubmit = new EventEmitter<void>();
}
