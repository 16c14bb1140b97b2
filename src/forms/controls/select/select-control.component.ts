/*
 * Shows a select as a picker field and asks for the choice in an alert with radio buttons or
 * checkboxes. The field's text and the alert's inputs are both worked out from the current value
 * and the options. A confirmed choice goes through handleModelChange of the base class, which
 * turns the entry for clearing into null or an empty list. Options may still change while the
 * alert is open, and an alert without inputs is then filled.
 */
import { AsyncPipe } from '@angular/common';
import { Component, inject } from '@angular/core';
import type { AlertInput, AlertOptions } from '@ionic/angular';
import { AlertController } from '@ionic/angular/alert-controller';
import { TranslocoService } from '@jsverse/transloco';
import { filter } from 'rxjs';
import { isDeepBlank } from '@core/lib/is-deep-blank';
import { PickerFieldComponent } from '@forms/controls/picker-field/picker-field.component';
import { pickerId } from '@forms/controls/picker-field/picker-id';
import { labelClearingOption } from './label-clearing-option';
import { CLEAR_VALUE } from './clear-value';
import type { SelectControlOption } from './select-control-option';
import { summarizeOptions } from './summarize-options';
import { VersatileSelectControlComponent } from './versatile-select-control.component';

/** A field, and an alert of the toolkit with the options. */
@Component({
  selector: 'qor-touch-select-control',
  imports: [AsyncPipe, PickerFieldComponent],
  template: `
    <qor-picker-field
      iconName="arrow-down-1"
      [control]="this"
      [isDisabled]="(isDisabled$ | async) === true"
      [placeholder]="placeholder"
      [text]="describe(value$ | async)"
      (opened)="focus()"
    />
  `,
})
export class SelectControlComponent extends VersatileSelectControlComponent {
  private readonly alertController = inject(AlertController);
  private readonly transloco = inject(TranslocoService);

  protected describe(value: unknown): string {
    // Options that are still on their way: the field isn't empty.
    if (!this.options?.length && !isDeepBlank(value)) return '…';
    const { maxVisibleMultipleOptionsCount: count, maxVisibleMultipleOptionsPlaceholderText: fixedText } = this;
    // Found by identity, so a record needs to be the very object that an option holds. The labels
    // follow the order of the value, and a value without an option is neither named nor counted.
    const chosen = this.valuesOf(value)
      .map((one) => this.options?.find((option) => option.value === one))
      .filter((option) => !!option);
    // With three chosen in multiple mode and a count of 1, the text is the first label and "+ 2".
    // Without a count, all labels are written out.
    if (this.mode !== 'multiple' || typeof count !== 'number') return summarizeOptions(chosen, chosen.length);
    return fixedText ?? summarizeOptions(chosen, count);
  }

  protected override focusHandler(): void {
    if (!this.isDisabled$.value) void this.choose();
  }

  /**
   * A run that completes ends in one of two calls: handleModelChange with the choice, or
   * handleBlur if nothing was confirmed.
   */
  private async choose(): Promise<void> {
    const content = this.createContent();
    const alert = await this.alertController.create({
      id: pickerId(this),
      cssClass: 'select-control-alert',
      header: this.label || this.placeholder || this.transloco.translate('shared/labels.choose_variant.val'),
      ...content,
      buttons: [
        { text: this.transloco.translate('shared/actions.abort.val'), role: 'cancel' },
        { text: this.transloco.translate('shared/actions.ok.val'), role: 'confirm' },
      ],
    });
    // The filter looks at the alert anew for each change: once it has inputs, later changes leave
    // it alone, and with it what the user has ticked.
    const lateOptions = this.changes$.pipe(filter(() => !alert.inputs.length));
    // Subscribed before the alert is presented, so that options arriving during its opening aren't
    // missed.
    const following = lateOptions.subscribe(() => Object.assign(alert, this.createContent()));
    await alert.present();
    alert.querySelector('[aria-checked=true]')?.scrollIntoView({ block: 'center' });
    const { role, data } = await alert.onWillDismiss<{ values: unknown }>();
    following.unsubscribe();
    const choice = data?.values;
    // Confirming radio buttons of which none is checked gives undefined, which counts as no
    // choice. With 1 and 9 chosen and only 1 and 2 offered, ticking both gives 9, 1, 2. If the
    // entry for clearing is among the ticked, the list becomes empty, 9 included.
    if (role !== 'confirm' || choice === undefined) this.handleBlur();
    else this.handleModelChange(Array.isArray(choice) ? [...this.chosenWithoutOption, ...choice] : choice);
  }

  /** What was chosen once and is no longer offered. Nobody has asked for it to go. */
  private get chosenWithoutOption(): readonly unknown[] {
    const value: unknown = this.value$.value;
    if (!Array.isArray(value)) return [];
    return value.filter((one) => !this.options?.some((option) => option.value === one));
  }

  /** Null stands for options that are still on their way. */
  private createContent(): Pick<AlertOptions, 'inputs' | 'message'> {
    const inputs = this.createInputs();
    const reason = this.options ? 'shared/hints.empty_page.title' : 'shared/labels.loading.val';
    // The message is named even when it is undefined, so that Object.assign removes the loading
    // text as soon as there are inputs.
    return { inputs, message: inputs.length ? undefined : this.transloco.translate(reason) };
  }

  private createInputs(): AlertInput[] {
    const chosen = this.valuesOf(this.value$.value);
    const type = this.mode === 'multiple' ? 'checkbox' : 'radio';
    return this.offeredOptions.map(({ value, label, isDisabled }) => ({
      type,
      value,
      label,
      disabled: isDisabled,
      checked: chosen.includes(value),
    }));
  }

  /**
   * The entry for clearing comes first, and only where there is a value to clear.
   */
  private get offeredOptions(): readonly SelectControlOption[] {
    const options = this.options ?? [];
    if (!this.allowClear || isDeepBlank(this.value$.value)) return options;
    return [
      { value: CLEAR_VALUE, label: labelClearingOption(this.clearSelectedValueLabel, this.transloco) },
      ...options,
    ];
  }

  /**
   * Gives both modes one shape to search in. Null becomes a list holding null, so an option whose
   * value is null can be found too.
   */
  private valuesOf(value: unknown): readonly unknown[] {
    return Array.isArray(value) ? value : [value];
  }
}
