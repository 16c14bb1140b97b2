import { Component, Input } from '@angular/core';
import { BaseVersatileFormControl } from '@forms/controls/base/base-versatile-form-control.component';
import { EllipsisPosition } from './ellipsis-position';

export type TextControlType = 'date' | 'email' | 'number' | 'password' | 'search' | 'tel' | 'text' | 'url';

/** What every look of the text control has in common. */
@Component({ selector: 'qor-versatile-text-control', template: '' })
export abstract class VersatileTextControlComponent extends BaseVersatileFormControl<string> {
  /** For templates. */
  readonly EllipsisPosition = EllipsisPosition;

  /** Chooses the keyboard; the value is a text in any case. */
  @Input() controlType: TextControlType = 'text';
  @Input() autoCapitalize = 'on';
  @Input() ellipsisPosition?: EllipsisPosition;
  @Input() isReadonly = false;
  /** What the text should look like. Neither blocks typing nor makes the value wrong. */
  @Input() inputMask?: RegExp;
}
