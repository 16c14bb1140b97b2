import { Component, type TemplateRef, computed, inject, input } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { NgControl } from '@angular/forms';
import { of, switchMap } from 'rxjs';
import type { DescribedFormControl } from '@forms/controls/base/described-form-control';
import { IconComponent } from '@kit/icon/icon.component';
import { StringTemplateOutletDirective } from '@kit/string-template-outlet/string-template-outlet.directive';
import { TooltipDirective } from '@kit/tooltip/tooltip.directive';
import { ControlFormItemStatusPipe } from './control-form-item-status.pipe';
import { controlWithChanges } from './control-with-changes';
import { FormControlSubtextComponent } from './form-control-subtext.component';
import { watchIsControlRequired } from './watch-is-control-required';

/** The width, in columns of 24, of a label beside its control. */
const DEFAULT_LABEL_COLUMNS = 6;

/**
 * A control with its label, and the texts under it. The label stands above the control; where there is room, beside it
 * on a grid of 24 columns, so that all controls of a form line up.
 */
@Component({
  selector: 'qor-form-control-wrapper',
  imports: [FormControlSubtextComponent, IconComponent, StringTemplateOutletDirective, TooltipDirective],
  template: `
    @if (control(); as control) {
      @if (labelVisible() && control.label) {
        <label
          class="label"
          [attr.for]="control._id"
          [attr.title]="control.label"
          [class.label-on-top]="control.labelOnTop"
          [class.required]="isRequired()"
        >
          <span class="label-text" [class.has-tooltip]="control.toolTip" [qorTooltip]="control.toolTip">{{
            control.label
          }}</span>
          @for (icon of control.additionalIcons; track $index) {
            <qor-icon width="16px" [icon]="icon.iconName" [qorTooltip]="icon.hint" />
          }
        </label>
      }
      <div class="control" [class]="controlClasses()">
        <div class="input-group">
          <ng-container *qorStringTemplateOutlet="control.addOnBefore">{{ control.addOnBefore }}</ng-container>
          <ng-container *qorStringTemplateOutlet="prefix()">{{ prefix() }}</ng-container>
          <div class="input"><ng-content /></div>
          <ng-container *qorStringTemplateOutlet="suffix()">{{ suffix() }}</ng-container>
          <ng-container *qorStringTemplateOutlet="control.addOnAfter">{{ control.addOnAfter }}</ng-container>
        </div>
        <qor-form-control-subtext
          [baseFormControl]="control"
          [generalErrorMessage]="generalErrorMessage()"
          [dateValidatorsFormat]="dateValidatorsFormat()"
        />
      </div>
    }
  `,
  styles: `
    :host {
      display: grid;
      grid-template-columns: repeat(24, minmax(0, 1fr));
      gap: var(--qor-space-2) 0;
    }

    .label,
    .control {
      grid-column: 1 / -1;
    }

    .label {
      display: flex;
      align-items: center;
      gap: var(--qor-space-1);
      color: var(--theme-color-medium-text);
      font-size: var(--qor-text-s);
    }

    .label-text {
      overflow: hidden;
      text-overflow: ellipsis;
      white-space: nowrap;
    }

    .required .label-text::before {
      color: var(--theme-color-danger-text);
      content: '* ' / '';
    }

    .label qor-icon {
      flex: none;
      margin: 0;
    }

    .input-group {
      display: flex;
      align-items: center;
      gap: var(--qor-space-2);
    }

    .input {
      flex: 1;
      min-width: 0;
    }

    qor-form-control-subtext:not(:empty) {
      margin-block-start: var(--qor-space-1);
    }

    @media (min-width: 576px) {
      .label:not(.label-on-top) {
        grid-column: span var(--label-columns);
        justify-content: flex-end;
        padding-inline-end: var(--qor-space-3);
      }

      .control.beside-label {
        grid-column: calc(var(--label-columns) + 1) / -1;
      }
    }

    @media (min-width: 768px) {
      .label-text.has-tooltip {
        text-decoration: underline dashed;
      }

      .classic-width .input-group {
        max-width: 768px;
      }

      .limited-width .input-group {
        max-width: 300px;
      }
    }
  `,
  host: { '[style.--label-columns]': 'labelSmSize()', '[class]': 'status()' },
})
export class FormControlWrapperComponent {
  readonly baseFormControl = input<DescribedFormControl | null>();
  readonly labelSmSize = input(DEFAULT_LABEL_COLUMNS);
  readonly prefix = input<string | TemplateRef<unknown> | null>();
  readonly suffix = input<string | TemplateRef<unknown> | null>();
  readonly labelVisible = input(true);
  /** No wider than a date picker. */
  readonly hasLimitedWidth = input(false);
  readonly generalErrorMessage = input<string | null>();
  readonly dateValidatorsFormat = input<string | null>();

  private readonly directive = inject(NgControl, { optional: true });
  private readonly statusPipe = new ControlFormItemStatusPipe();
  private readonly control$ = toObservable(this.baseFormControl);

  protected readonly control = controlWithChanges(this.baseFormControl);
  protected readonly isRequired = toSignal(
    this.control$.pipe(
      switchMap((control) => control?.validationControl$ ?? of(null)),
      switchMap(watchIsControlRequired),
    ),
  );
  protected readonly status = toSignal(
    this.control$.pipe(
      switchMap((control) => this.statusPipe.transform(control?.ngControlForValidationStatus ?? this.directive)),
    ),
  );
  protected readonly controlClasses = computed(() => ({
    'beside-label': !this.control()?.labelOnTop,
    'limited-width': this.hasLimitedWidth(),
    'classic-width': !this.hasLimitedWidth(),
  }));
}
