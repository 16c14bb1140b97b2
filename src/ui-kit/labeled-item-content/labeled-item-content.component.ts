import { Component, computed, input } from '@angular/core';
import { IonLabel } from '@ionic/angular/ion-label';

/** A value and its label within a list row. */
@Component({
  selector: 'qor-labeled-item-content',
  imports: [IonLabel],
  template: `
    @if (isLabelLeft()) {
      <ion-label slot="start" class="label">{{ label() }}</ion-label>
    }
    <div class="lines">
      @if (label() && !isLabelLeft()) {
        <div class="label below">{{ label() }}</div>
      }
      <div [class.beside]="isLabelLeft()" [class.copiable]="isValueCopiable()"><ng-content /></div>
    </div>
  `,
  styles: `
    :host {
      display: contents;
    }

    .label {
      flex: none;
      max-width: 60%;
      margin-block: 0;
      color: var(--theme-color-medium-text);
      white-space: normal;
      user-select: none;
    }

    /* Who listens hears the label first, wherever it stands. */
    .lines {
      display: flex;
      flex-direction: column-reverse;
      justify-content: center;
      width: 100%;
      height: 100%;
      overflow-wrap: anywhere;
      /* In two lines a day keeps its time. */
      text-wrap: balance;
    }

    .below {
      max-width: none;
      margin-top: var(--qor-space-1);
      font-size: var(--qor-text-m);

      &::first-letter {
        text-transform: uppercase;
      }
    }

    .beside {
      display: flex;
      align-items: center;
      justify-content: flex-end;
      padding-inline-start: var(--qor-space-3);
      text-align: right;
    }

    .copiable {
      user-select: all;
    }
  `,
})
export class LabeledItemContentComponent {
  readonly label = input<string | null>();
  readonly labelPosition = input<'left' | 'bottom'>('left');
  /** A tap selects the whole value, for copying. */
  readonly isValueCopiable = input(false);

  protected readonly isLabelLeft = computed(() => !!this.label() && this.labelPosition() !== 'bottom');
}
