import { AsyncPipe } from '@angular/common';
import { Component, signal, viewChild } from '@angular/core';
import { IonItem } from '@ionic/angular/ion-item';
import { IonModal } from '@ionic/angular/ion-modal';
import { TranslocoPipe } from '@jsverse/transloco';
import { combineLatest, map } from 'rxjs';
import { PickerDialogDirective } from '@forms/controls/picker-field/picker-dialog.directive';
import { PickerFieldComponent } from '@forms/controls/picker-field/picker-field.component';
import { FormControlSubtextComponent } from '@forms/validation-display/form-control-subtext.component';
import { ButtonComponent } from '@kit/button/button.component';
import { IconButtonComponent } from '@kit/icon-button/icon-button.component';
import { ItemListComponent } from '@kit/item-list/item-list.component';
import { ItemTextComponent } from '@kit/item-text/item-text.component';
import { BaseVersatileFulltextSelectControl } from './base-versatile-fulltext-select-control.component';
import { OptionChooserComponent } from './option-chooser.component';
import { summarizeOptions } from '@forms/controls/select/summarize-options';

/** A field, or the chosen options with a button, and the page that it opens over the app. */
@Component({
  selector: 'qor-touch-fulltext-select-control',
  imports: [
    AsyncPipe,
    ButtonComponent,
    FormControlSubtextComponent,
    IconButtonComponent,
    IonItem,
    IonModal,
    ItemListComponent,
    ItemTextComponent,
    OptionChooserComponent,
    PickerDialogDirective,
    PickerFieldComponent,
    TranslocoPipe,
  ],
  template: `
    @let isDisabled = (isDisabled$ | async) === true;
    @if (buttonRendererOptions) {
      @for (option of selectedOptions$ | async; track getValueIdentifier(option.value)) {
        <qor-item-list [inset]="false">
          <ion-item>
            <qor-item-text>{{ option.label }}</qor-item-text>
            @if (!isDisabled) {
              <qor-icon-button
                slot="end"
                qorAtom="medium"
                iconName="remove-circle-2"
                size="18px"
                [attr.aria-label]="('shared/actions.remove.val' | transloco) + ': ' + option.label"
                (click)="removeWithConfirmation(option)"
              />
            }
          </ion-item>
        </qor-item-list>
      }
      <qor-button fill="outline" [isDisabled]="isDisabled" (click)="focusHandler()">{{
        buttonRendererOptions.buttonText
      }}</qor-button>
      <qor-form-control-subtext [baseFormControl]="this" />
    } @else {
      <qor-picker-field
        iconName="search"
        [control]="this"
        [isDisabled]="isDisabled"
        [placeholder]="placeholder"
        [text]="displayValue$ | async"
        (opened)="focusHandler()"
      />
    }
    <ion-modal
      [attr.aria-label]="label || placeholder || ('shared/labels.choose_variant.val' | transloco)"
      [isOpen]="isModalOpen()"
      [qorPickerDialog]="this"
      (didDismiss)="isModalOpen.set(false)"
      (didPresent)="chooser()?.focusSearch()"
      (willPresent)="userOpenedSelect$.next()"
    >
      <ng-template><qor-option-chooser [control]="this" /></ng-template>
    </ion-modal>
  `,
  styles: `
    qor-item-list + qor-button,
    qor-form-control-subtext:not(:empty) {
      margin-block-start: var(--qor-space-2);
    }

    qor-icon-button:not(:active) {
      --background: none;
    }
  `,
})
export class FulltextSelectControlComponent extends BaseVersatileFulltextSelectControl {
  /** How many labels the field writes out before it counts the rest. */
  protected readonly maxVisibleSelectedItemsCount = 1;

  protected readonly isModalOpen = signal(false);
  protected readonly chooser = viewChild(OptionChooserComponent);

  /** A value whose label is still on its way is shown as something, or the field would look empty. */
  protected readonly displayValue$ = combineLatest([
    this.selectedOptions$,
    this.value$,
    this.initialValueDefinition$,
  ]).pipe(
    map(([options, value, definition]) => {
      if (options.length) return summarizeOptions(options, this.maxVisibleSelectedItemsCount);
      return definition || this.isAwaitingLabels(value) ? '…' : '';
    }),
  );

  protected override closeNativeSelect(): void {
    this.isModalOpen.set(false);
  }

  protected override focusHandler(): void {
    if (!this.isDisabled$.value) this.isModalOpen.set(true);
  }
}
