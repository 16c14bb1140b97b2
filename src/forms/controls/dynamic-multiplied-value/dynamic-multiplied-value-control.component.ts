import { AsyncPipe } from '@angular/common';
import { Component, type SimpleChanges, signal, viewChild, viewChildren } from '@angular/core';
import { type AbstractControl, FormArray, FormControl, ReactiveFormsModule, type ValidatorFn } from '@angular/forms';
import type { ReorderEndCustomEvent } from '@ionic/angular';
import { IonReorder } from '@ionic/angular/ion-reorder';
import { IonReorderGroup } from '@ionic/angular/ion-reorder-group';
import { TranslocoPipe } from '@jsverse/transloco';
import { type Subscription, startWith } from 'rxjs';
import { deepEqual } from '@core/lib/deep-equal';
import { isBlank } from '@core/lib/is-blank';
import { takeUntilDestroyed } from '@core/lib/take-until-destroyed';
import { CONTROL_GROUP } from '@forms/controls/base/control-group.token';
import type { ControlComponentConfiguration } from '@forms/controls/dynamic-control/control-component-configuration';
import { DynamicControlDirective } from '@forms/controls/dynamic-control/dynamic-control.directive';
import { setEnabledQuietly } from '@forms/form-base/set-enabled';
import { FormControlWrapperComponent } from '@forms/validation-display/form-control-wrapper.component';
import { ValidatorErrorKey } from '@forms/validation/validator-error-key';
import { ButtonComponent } from '@kit/button/button.component';
import { IconButtonComponent } from '@kit/icon-button/icon-button.component';
import { ItemDetailIconComponent } from '@kit/item-detail-icon/item-detail-icon.component';
import { IsEmptyPipe } from '@kit/pipes/is-empty.pipe';
import { ReorderKeysDirective } from '@kit/reorder-keys/reorder-keys.directive';
import { removeControlComponentOptions } from './remove-control-component-options';
import { VersatileDynamicMultipliedValueControlComponent } from './versatile-dynamic-multiplied-value-control.component';

type Row = FormControl<unknown>;

/** A new row needs a moment to stand. */
const FOCUS_DELAY = 100;

@Component({
  selector: 'qor-touch-dynamic-multiplied-value-control',
  imports: [
    AsyncPipe,
    ButtonComponent,
    DynamicControlDirective,
    FormControlWrapperComponent,
    IconButtonComponent,
    IonReorder,
    IonReorderGroup,
    IsEmptyPipe,
    ItemDetailIconComponent,
    ReactiveFormsModule,
    ReorderKeysDirective,
    TranslocoPipe,
  ],
  template: `
    @let isEnabled = (isDisabled$ | async) === false;
    <qor-form-control-wrapper [baseFormControl]="this">
      <ion-reorder-group
        [disabled]="!isEnabled || !isDraggingAvailable"
        [formArray]="list()"
        (ionReorderEnd)="handleReorder($event)"
      >
        @for (row of rows(); track row) {
          @let name = [label, $index + 1].join(' ');
          <div class="row" role="group" [attr.aria-label]="name">
            <div class="control">
              <ng-container [qorDynamicControl]="rowConfiguration()" [qorDynamicControlName]="$index" />
            </div>
            @if (isEnabled && (rows().length > minValuesCount || !(row.value | isEmpty))) {
              <qor-icon-button
                qorAtom="medium"
                iconName="close"
                size="14px"
                [attr.aria-label]="('shared/actions.remove.val' | transloco) + ': ' + name"
                (click)="handleRemoveControlClick($index)"
              />
            }
            @if (isEnabled && isDraggingAvailable) {
              <ion-reorder
                [attr.aria-label]="
                  'shared.forms/controls.multiplied_value.actions.move_control.val'
                    | transloco: { position: $index + 1, count: $count }
                "
                [class.at-start]="dragHandlePosition === 'start'"
                (qorReorderKeys)="moveRow($index, $index + $event)"
              >
                <qor-item-detail-icon icon="drag" />
              </ion-reorder>
            }
          </div>
        }
      </ion-reorder-group>
      @if (isEnabled && !(maxValuesCount && rows().length >= maxValuesCount)) {
        <qor-button color="systemContrast" (click)="addControl()">{{
          'shared.forms/controls.multiplied_value.actions.add_control.val' | transloco
        }}</qor-button>
      }
    </qor-form-control-wrapper>
  `,
  styles: `
    :host {
      --control-min-height: max(var(--qor-touch-target), 2.75rem);

      display: block;
    }

    .row {
      display: flex;
      align-items: flex-start;
      gap: var(--qor-space-1);
      margin-block-end: var(--qor-space-2);
    }

    .control {
      flex: 1;
      min-width: 0;
    }

    qor-button {
      margin-block-end: var(--qor-space-2);
    }

    qor-icon-button {
      height: var(--control-min-height);

      &:not(:active) {
        --background: none;
      }
    }

    ion-reorder {
      display: grid;
      place-items: center;
      width: var(--qor-touch-target);
      height: var(--control-min-height);
      border-radius: var(--qor-radius-m);

      &.at-start {
        order: -1;
      }
    }
  `,
  viewProviders: [{ provide: CONTROL_GROUP, useExisting: DynamicMultipliedValueControlComponent }],
})
export class DynamicMultipliedValueControlComponent extends VersatileDynamicMultipliedValueControlComponent {
  private readonly dynamicControls = viewChildren(DynamicControlDirective);
  private readonly addButton = viewChild(ButtonComponent);

  protected override readonly isChosen = true;
  protected readonly list = signal(new FormArray<Row>([]));
  /** For the template: a list doesn't say when its rows change. */
  protected readonly rows = signal<readonly Row[]>([]);
  protected readonly rowConfiguration = signal<ControlComponentConfiguration | null>(null);

  private listening?: Subscription;
  private isReporting = false;

  override ngOnChanges(changes: SimpleChanges): void {
    super.ngOnChanges(changes);
    const configuration = this.multipliedDynamicControlComponentConfiguration;
    if ('multipliedDynamicControlComponentConfiguration' in changes)
      this.rowConfiguration.set(configuration ? removeControlComponentOptions(configuration) : null);
    if ('singleControlValidators' in changes) this.replaceValidators();
  }

  override ngOnInit(): void {
    super.ngOnInit();
    this.initInternalForm(Math.max(this.value$.value?.length ?? 0, this.minValuesCount));
    this.isDisabled$.subscribe(() => this.applyEditStatuses());
    if (this.ngControl?.control) this.judgeTogetherWith(this.ngControl.control);
  }

  /** Rows that already say the same stay as they are, with what is being typed there. */
  override writeValue(value: readonly unknown[] | null | undefined): void {
    super.writeValue(value);
    if (this.listening && !(value?.length && deepEqual(value, this.filledValues())))
      this.initInternalForm(value?.length || this.minValuesCount);
  }

  override ngOnDestroy(): void {
    this.listening?.unsubscribe();
    super.ngOnDestroy();
  }

  protected addControl(): void {
    this.list().push(this.createRow());
    this.applyEditStatuses();
    setTimeout(() => this.dynamicControls().at(-1)?.focus(), FOCUS_DELAY);
  }

  protected handleRemoveControlClick(index: number): void {
    if (this.rows().length > this.minValuesCount) return this.removeControl(index);
    this.list().at(index).reset();
    this.applyEditStatuses(index);
    this.dynamicControls().at(index)?.focus();
  }

  protected removeControl(index: number): void {
    this.list().removeAt(index);
    if (this.rows().length === 1) this.applyEditStatuses();
  }

  /** The toolkit puts the row back; the template then draws it where it belongs. */
  protected handleReorder({ detail: { from, to, complete } }: ReorderEndCustomEvent): void {
    complete(false);
    this.moveRow(from, to);
  }

  protected moveRow(from: number, to: number): void {
    const list = this.list();
    if (to < 0 || to >= list.length) return;
    const row = list.at(from);
    list.removeAt(from, { emitEvent: false });
    list.insert(to, row);
  }

  protected override focusHandler(): void {
    const [first] = this.dynamicControls();
    if (first) first.focus();
    else this.addButton()?.focus();
  }

  private initInternalForm(rowCount: number): void {
    const list = new FormArray(Array.from({ length: rowCount }, () => this.createRow()));
    list.patchValue([...(this.value$.value ?? [])], { emitEvent: false });
    this.listening?.unsubscribe();
    this.listening = list.valueChanges.subscribe(() => this.reportValues());
    this.list.set(list);
    this.rows.set(list.controls);
    this.applyEditStatuses();
  }

  private replaceValidators(): void {
    for (const row of this.list().controls) {
      row.setValidators([...this.singleControlValidators]);
      row.updateValueAndValidity({ emitEvent: false });
    }
    this.ngControl?.control?.updateValueAndValidity({ emitEvent: false });
  }

  private createRow(): Row {
    return new FormControl<unknown>(null, {
      validators: [...this.singleControlValidators],
      updateOn: this.ngControl?.control?.updateOn === 'blur' ? 'blur' : 'change',
    });
  }

  private filledValues(): readonly unknown[] {
    const list = this.list();
    const values: readonly unknown[] = this.isEditModeAvailable ? list.getRawValue() : list.value;
    return values.filter((value) => !isBlank(value));
  }

  private reportValues(): void {
    this.rows.set([...this.list().controls]);
    this.isReporting = true;
    this.handleModelChange(this.filledValues());
    this.isReporting = false;
  }

  /** In edit mode, one row can be changed: the last one unless another is named. */
  private applyEditStatuses(editableIndex = this.list().length - 1): void {
    this.list().controls.forEach((row, index) => {
      const isEditable = !this.isDisabled$.value && (!this.isEditModeAvailable || index === editableIndex);
      setEnabledQuietly(isEditable, row);
    });
  }

  /** A wrong row makes the whole value wrong, and a value that is judged as a whole shows it on its rows. */
  private judgeTogetherWith(control: AbstractControl): void {
    const validateRows: ValidatorFn = () => (this.list().invalid ? { [ValidatorErrorKey.invalidRows]: true } : null);
    control.addValidators(validateRows);
    control.updateValueAndValidity({ emitEvent: false });
    control.statusChanges.pipe(startWith(null), takeUntilDestroyed({ destroyRef: this.destroyRef })).subscribe(() => {
      // Whoever replaces the validators doesn't know of this one.
      if (!control.hasValidator(validateRows)) {
        control.addValidators(validateRows);
        control.updateValueAndValidity();
      }
      if (this.isReporting || !control.dirty || !control.touched) return;
      for (const row of this.list().controls) {
        row.markAsTouched();
        row.markAsDirty();
        row.updateValueAndValidity({ onlySelf: true });
      }
    });
    this.destroyRef.onDestroy(() => control.removeValidators(validateRows));
  }
}
