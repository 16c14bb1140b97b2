import { AsyncPipe } from '@angular/common';
import { Component, type ElementRef, ViewEncapsulation, computed, inject, signal, viewChild } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { KeyboardService } from '@core/platform/keyboard.service';
import { FieldAriaDirective } from '@forms/controls/touch-field/field-aria.directive';
import { IonFormControlWrapperComponent } from '@forms/controls/touch-field/ion-form-control-wrapper.component';
import { controlLabelId } from '@forms/validation-display/control-label-id';
import { BaseVersatileWysiwygControl } from './base-versatile-wysiwyg-control.component';
import { WysiwygToolbarComponent } from './wysiwyg-toolbar.component';

@Component({
  selector: 'qor-touch-wysiwyg-control',
  imports: [AsyncPipe, FieldAriaDirective, IonFormControlWrapperComponent, WysiwygToolbarComponent],
  template: `
    <qor-ion-form-control-wrapper [baseFormControl]="this">
      <div
        class="wysiwyg"
        [class.disabled]="isDisabled$ | async"
        [class.has-label]="label"
        [class.label-floating]="isEditorFocused() || !isEmpty()"
        [style.--max-rows]="autoSize.maxRows"
        [style.--min-rows]="autoSize.minRows"
      >
        @if (label) {
          <div class="label-text-wrapper" [id]="labelId">
            <span class="label-text">{{ label }}</span>
          </div>
          <!-- The label moves over it, in as many lines as it needs. -->
          <div class="label-room" aria-hidden="true">
            <span class="label-text">{{ label }}</span>
          </div>
        }
        <div class="text">
          @if (placeholder && isEmpty() && (isEditorFocused() || !label)) {
            <span class="placeholder" aria-hidden="true">{{ placeholder }}</span>
          }
          <div
            #surface
            class="editor prose prose--touch"
            role="textbox"
            aria-multiline="true"
            [attr.aria-disabled]="isDisabled$ | async"
            [attr.aria-label]="label ? null : placeholder"
            [attr.aria-labelledby]="label ? labelId : null"
            [attr.aria-placeholder]="placeholder"
            [class.textarea-styling]="!allowHtml"
            [qorFieldAria]="this"
          ></div>
        </div>
      </div>
    </qor-ion-form-control-wrapper>
    @if (isToolbarVisible()) {
      <qor-wysiwyg-toolbar
        [actions]="wysiwygActions()"
        [activeTypes]="activeTypes()"
        [attr.aria-label]="label"
        (focusin)="isToolbarFocused.set(true)"
        (focusout)="isToolbarFocused.set(false); handleEditorBlur($event)"
      />
    }
  `,
  styleUrls: ['../../../ui-kit/rte/prose.scss', './wysiwyg-control.scss'],
  encapsulation: ViewEncapsulation.None,
  host: { '(mousedown)': 'handleLabelClick($event)' },
})
export class WysiwygControlComponent extends BaseVersatileWysiwygControl {
  private readonly toolbar = viewChild(WysiwygToolbarComponent);

  protected readonly surface = viewChild.required<ElementRef<HTMLElement>>('surface');
  protected readonly labelId = controlLabelId(this);

  private readonly isNativeKeyboardVisible = toSignal(inject(KeyboardService).isVisible$);

  protected readonly isToolbarFocused = signal(false);
  protected readonly isToolbarVisible = computed(() => {
    const isTyping = this.isNativeKeyboardVisible() || this.isToolbarFocused();
    return this.isEditorFocused() && isTyping && !!this.wysiwygActions().length;
  });

  /** A tap beside the text, such as on the label, is meant for it. */
  protected handleLabelClick(event: MouseEvent): void {
    const { target } = event;
    if (!(target instanceof Element) || !target.closest('.wysiwyg')) return;
    if (this.surface().nativeElement.contains(target)) return;
    event.preventDefault();
    this.focusHandler();
  }

  protected override uncoverCursor(bottom: number): void {
    this.toolbar()?.uncover(bottom);
  }
}
