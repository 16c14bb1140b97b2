import { Component, computed, inject, input, signal } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { of, switchMap } from 'rxjs';
import { FancyDateFormat } from '@core/i18n/fancy-date-format';
import { ViewportService } from '@core/platform/viewport.service';
import type { DescribedFormControl } from '@forms/controls/base/described-form-control';
import { StringTemplateOutletDirective } from '@kit/string-template-outlet/string-template-outlet.directive';
import { injectIsBrowser } from '@kit/versatile/inject-is-browser';
import { controlTextsId } from './control-texts-id';
import { controlWithChanges } from './control-with-changes';
import { FormControlAdditionalErrorComponent } from './form-control-additional-error.component';
import { FormControlErrorsComponent } from './form-control-errors.component';

/** The texts under a control: what is wrong, a warning, and help. */
@Component({
  selector: 'qor-form-control-subtext',
  imports: [FormControlAdditionalErrorComponent, FormControlErrorsComponent, StringTemplateOutletDirective],
  template: `
    @if (validationControl(); as errorsControl) {
      @if (isControlInvalid()) {
        <qor-form-control-errors
          [control]="errorsControl"
          [generalErrorMessage]="generalErrorMessage()"
          [dateValidatorsFormat]="dateValidatorsFormat() ?? control()?.dateValidatorsFormat ?? defaultDateFormat"
        />
      }
    }
    @if (control(); as control) {
      @if (control.additionalError) {
        <qor-form-control-additional-error [additionalError]="control.additionalError" />
      }
      @if (control.helpText) {
        <div class="help">
          <ng-container *qorStringTemplateOutlet="control.helpText">{{ control.helpText }}</ng-container>
        </div>
      }
      @if (control.toolTip && isToolTipVisible()) {
        <div class="help">{{ control.toolTip }}</div>
      }
    }
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--qor-space-1);
      font-size: var(--qor-text-m);
    }

    :host(.touch) {
      font-size: var(--qor-text-s);
      line-height: 1.3;
    }

    .help {
      color: var(--theme-color-medium-text);
    }
  `,
  host: { '[class.touch]': '!isBrowser', '[attr.id]': 'id()' },
})
export class FormControlSubtextComponent {
  readonly baseFormControl = input<DescribedFormControl | null>();
  readonly generalErrorMessage = input<string | null>();
  /** In place of the control's own, which is a day by default. */
  readonly dateValidatorsFormat = input<string | null>();

  private readonly control$ = toObservable(this.baseFormControl);

  protected readonly defaultDateFormat = FancyDateFormat.fancyDate;
  protected readonly isBrowser = injectIsBrowser();
  /** Nothing can hover on a small screen. On a phone there are no tooltips at all. */
  protected readonly isToolTipVisible = this.isBrowser ? toSignal(inject(ViewportService).isMobile$) : signal(false);
  protected readonly control = controlWithChanges(this.baseFormControl);
  protected readonly id = computed(() => {
    const control = this.baseFormControl();
    return control ? controlTextsId(control) : null;
  });
  protected readonly validationControl = toSignal(
    this.control$.pipe(switchMap((control) => control?.validationControl$ ?? of(null))),
  );
  protected readonly isControlInvalid = toSignal(
    this.control$.pipe(switchMap((control) => control?.isControlInvalid$ ?? of(false))),
  );
}
