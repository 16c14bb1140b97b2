import { Component, input, linkedSignal } from '@angular/core';
import type { ColoredText } from '@core/values/colored-text';
import { ContentPillComponent } from '@kit/content-pill/content-pill.component';

/** The status of something, in a word. */
@Component({
  selector: 'qor-colored-text-pill',
  imports: [ContentPillComponent],
  template: `
    @if (shown(); as shown) {
      @if (shown.text) {
        <qor-content-pill [qorAtom]="shown.atomType === 'text' ? 'basic' : shown.atomType">{{
          shown.text
        }}</qor-content-pill>
      }
    }
  `,
  styles: `
    :host {
      display: inline-block;
      flex: none;
      max-width: 100%;
    }
  `,
})
export class ColoredTextPillComponent {
  readonly coloredText = input<ColoredText | null>();

  /** The last status stays on screen while the next one is worked out. */
  protected readonly shown = linkedSignal<ColoredText | null | undefined, ColoredText | null | undefined>({
    source: this.coloredText,
    computation: (current, previous) => current ?? previous?.value,
  });
}
