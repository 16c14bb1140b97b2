import { AsyncPipe } from '@angular/common';
import { Component, type TemplateRef, input, viewChild } from '@angular/core';
import { toObservable } from '@angular/core/rxjs-interop';
import { FormsModule } from '@angular/forms';
import { switchMap } from 'rxjs';
import { takeUntilDestroyed } from '@core/lib/take-until-destroyed';
import { SelectControlShellComponent } from '@forms/controls/select/select-control-shell.component';
import { controlWithChanges } from '@forms/validation-display/control-with-changes';
import type { AbstractBaseSelectControl } from './abstract-base-select-control.component';

/** Draws a select that knows its own options. */
@Component({
  selector: 'qor-base-select-control',
  imports: [AsyncPipe, FormsModule, SelectControlShellComponent],
  template: `
    @if (controlWithChanges(); as control) {
      <qor-select-control
        [addOnAfter]="control.addOnAfter"
        [addOnBefore]="control.addOnBefore"
        [additionalIcons]="control.additionalIcons"
        [allowClear]="control.allowClear"
        [allowSearch]="allowSearch()"
        [clearSelectedValueLabel]="clearSelectedValueLabel()"
        [customOptionTemplate]="customOptionTemplate()"
        [disabled]="(control.isDisabledInUI$ | async) === true"
        [helpText]="control.helpText"
        [inputSize]="control.inputSize"
        [label]="control.label"
        [labelOnTop]="control.labelOnTop"
        [mode]="control.mode"
        [ngControlForValidationStatus]="control.ngControl"
        [ngModel]="control.value$ | async"
        [ngModelOptions]="{ standalone: true }"
        [options]="control.options$ | async"
        [placeholder]="control.placeholder"
        (ngModelChange)="control.handleModelChange($event)"
      />
    }
  `,
})
export class BaseSelectControl {
  private readonly select = viewChild(SelectControlShellComponent);

  readonly abstractControl = input.required<AbstractBaseSelectControl>();
  readonly customOptionTemplate = input<TemplateRef<unknown> | null>();
  readonly clearSelectedValueLabel = input<string | null>();
  readonly allowSearch = input(false);

  protected readonly controlWithChanges = controlWithChanges(this.abstractControl);

  constructor() {
    toObservable(this.abstractControl)
      .pipe(
        switchMap(({ focus$ }) => focus$),
        takeUntilDestroyed(),
      )
      .subscribe(() => this.select()?.focus());
  }
}
