import { AsyncPipe } from '@angular/common';
import { Component, signal } from '@angular/core';
import { IonModal } from '@ionic/angular/ion-modal';
import { TranslocoPipe } from '@jsverse/transloco';
import { PickerDialogDirective } from '@forms/controls/picker-field/picker-dialog.directive';
import { PickerFieldComponent } from '@forms/controls/picker-field/picker-field.component';
import { ButtonComponent } from '@kit/button/button.component';
import { presetColors } from './preset-colors';
import { VersatileSinglePresetColorControlComponent } from './versatile-single-preset-color-control.component';

/** A field with the chosen colour, and the palette that it opens. */
@Component({
  selector: 'qor-touch-single-preset-color-control',
  imports: [AsyncPipe, ButtonComponent, IonModal, PickerDialogDirective, PickerFieldComponent, TranslocoPipe],
  template: `
    @let color = value$ | async;
    @let isDisabled = (isDisabled$ | async) === true;
    <qor-picker-field
      [control]="this"
      [isDisabled]="isDisabled"
      [placeholder]="placeholder"
      [text]="color"
      (opened)="focusHandler()"
    />
    @if (color) {
      <span class="chosen" [class.disabled]="isDisabled" [style.background-color]="color"></span>
    }
    <ion-modal [attr.aria-label]="label" [isOpen]="isOpen()" [qorPickerDialog]="this" (didDismiss)="isOpen.set(false)">
      <ng-template>
        <div class="palette">
          @for (group of presetColors; track $index) {
            <div class="group">
              @for (preset of group; track preset) {
                <button
                  type="button"
                  [attr.aria-label]="preset"
                  [attr.aria-pressed]="preset === color"
                  [style.background-color]="preset"
                  (click)="handleModelChange(preset)"
                ></button>
              }
            </div>
          }
        </div>
        <div class="buttons">
          @if (isRemoveVisible) {
            <qor-button color="danger" fill="link" (click)="handleModelChange(null)">{{
              'shared/actions.remove.val' | transloco
            }}</qor-button>
          }
          <qor-button class="ok" (click)="isOpen.set(false)">{{ 'shared/actions.ok.val' | transloco }}</qor-button>
        </div>
      </ng-template>
    </ion-modal>
  `,
  styles: `
    :host {
      position: relative;
      display: block;
    }

    .chosen {
      position: absolute;
      inset: calc(max(56px, 3.5rem) / 2 - 12px) var(--qor-space-4) auto auto;
      width: 24px;
      height: 24px;
      border-radius: var(--qor-radius-s);
      pointer-events: none;
    }

    .disabled {
      opacity: 0.38;
    }

    ion-modal {
      --width: 90vw;
      --max-width: 400px;
      --height: auto;
      --max-height: 96vh;
      --border-radius: var(--qor-radius-l);
      --background: var(--theme-card);

      /* The toolkit sets off the first dialog only, and this one mostly stands on a form in a dialog. */
      --backdrop-opacity: 0.32 !important;

      ::ng-deep .ion-delegate-host {
        position: relative;
        contain: content;
        max-height: 96vh;
        padding: var(--qor-space-4);
        overflow-y: auto;
      }
    }

    .palette {
      display: grid;
      grid-template-columns: 1fr 1fr;
      gap: var(--qor-space-4);
    }

    .group {
      display: grid;
      grid-template-columns: repeat(3, 1fr);
      gap: var(--qor-space-1);
    }

    .group button {
      aspect-ratio: 1;
      border-radius: 3px;

      &[aria-pressed='true'] {
        outline: 2px solid var(--ion-text-color);
        outline-offset: 2px;
      }
    }

    .buttons {
      display: flex;
      flex-wrap: wrap;
      gap: var(--qor-space-2);
      margin-block-start: var(--qor-space-4);
    }

    qor-button {
      min-width: 7em;
    }

    .ok {
      margin-inline-start: auto;
    }
  `,
})
export class SinglePresetColorControlComponent extends VersatileSinglePresetColorControlComponent {
  protected override readonly isChosen = true;
  protected readonly presetColors = presetColors;
  protected readonly isOpen = signal(false);

  /** A choice also closes the palette. */
  override handleModelChange(color: string | null): void {
    super.handleModelChange(color);
    this.isOpen.set(false);
  }

  protected override focusHandler(): void {
    if (!this.isDisabled$.value) this.isOpen.set(true);
  }
}
