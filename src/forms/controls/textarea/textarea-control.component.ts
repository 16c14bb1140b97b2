/*
 * Wraps the rich text editor with HTML switched off and presents it to forms as a control of its
 * own. The value goes down through an inner ngModel and comes back through handleModelChange. That
 * ngModel is standalone, so it doesn't register with a surrounding form. The validation status is
 * taken from the outer ngControl, which is passed along.
 */
import { AsyncPipe } from '@angular/common';
import { Component, EventEmitter, Input, Output, viewChild } from '@angular/core';
import { FormsModule, NG_VALUE_ACCESSOR } from '@angular/forms';
import { BaseVersatileFormControl } from '@forms/controls/base/base-versatile-form-control.component';
import { type ControlAutoSize, DEFAULT_CONTROL_AUTO_SIZE } from '@forms/controls/rich-text/control-auto-size';
import { WysiwygControlShellComponent } from '@forms/controls/rich-text/wysiwyg-control-shell.component';
import type { WysiwygExtension } from '@forms/controls/rich-text/wysiwyg-extension';
import { BLANKS_VALIDATOR } from '@forms/validation/blanks-validator';

/**
 * Constants outside the class keep the same array between checks; a list written anew each time
 * would look like a changed input to the editor.
 */
const PLAIN: readonly WysiwygExtension[] = ['history'];
const WITH_EMOTICONS: readonly WysiwygExtension[] = ['emoticons', 'history'];

/** A text of several lines without formatting: comments, notes, requests. It is the editor of rich text, kept plain. */
@Component({
  selector: 'qor-textarea-control',
  imports: [AsyncPipe, FormsModule, WysiwygControlShellComponent],
  template: `
    <qor-wysiwyg-control
      [additionalIcons]="additionalIcons"
      [addOnAfter]="addOnAfter"
      [addOnBefore]="addOnBefore"
      [allowHtml]="false"
      [autoSize]="autoSize"
      [charactersCountVisibility]="!!characterCountVisibility"
      [disabled]="(isDisabled$ | async) === true"
      [extensions]="allowEmoticons ? withEmoticons : plain"
      [helpText]="helpText"
      [label]="label"
      [labelOnTop]="labelOnTop"
      [ngControlForValidationStatus]="ngControl"
      [ngModel]="value$ | async"
      [ngModelOptions]="{ standalone: true }"
      [placeholder]="placeholder"
      [toolTip]="toolTip"
      (controlBlur)="handleBlur()"
      (keyboardSubmit)="keyboardSubmit.emit()"
      (ngModelChange)="handleModelChange($event)"
    />
  `,
  styles: ':host { display: block; }',
  providers: [{ provide: NG_VALUE_ACCESSOR, useExisting: TextareaControlComponent, multi: true }, BLANKS_VALIDATOR],
})
export class TextareaControlComponent extends BaseVersatileFormControl<string> {
  /**
   * There only once the view has been created; asking for it earlier throws.
   */
  private readonly text = viewChild.required(WysiwygControlShellComponent);

  /**
   * Templates reach members of the class but not constants of the module, hence these two fields.
   */
  protected readonly plain = PLAIN;
  protected readonly withEmoticons = WITH_EMOTICONS;

  @Input() autoSize: ControlAutoSize = DEFAULT_CONTROL_AUTO_SIZE;
  /**
   * Accepts anything and is made a boolean with !! in the template, so even the text 'false'
   * switches the count on.
   */
  @Input() characterCountVisibility: unknown = false;
  /** Turns typed emoticons into emoji. */
  @Input() allowEmoticons = false;

  /**
   * Passes on the editor's event without the text, which listeners have to take from the control.
   */
  @Output() readonly keyboardSubmit = new EventEmitter<void>();

  protected override focusHandler(): void {
    this.text().focus();
  }
}
