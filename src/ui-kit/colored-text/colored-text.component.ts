import { Component, computed, input, linkedSignal } from '@angular/core';
import { TranslocoPipe } from '@jsverse/transloco';
import type { ColoredText } from '@core/values/colored-text';
import { TextComponent } from '@kit/text/text.component';

/** A text that brings its own colour, such as a status. */
@Component({
  selector: 'qor-colored-text',
  imports: [TextComponent, TranslocoPipe],
  template: `
    @if (coloredText(); as coloredText) {
      <qor-text [qorAtom]="coloredText.atomType"
        >{{ isTranslated() ? (coloredText.text | transloco: variables()) : coloredText.text
        }}{{ suffix() ? ' ' + suffix() : '' }}</qor-text
      >
    }
  `,
})
export class ColoredTextComponent {
  readonly coloredText = input<ColoredText | null>();
  readonly suffix = input<string | null>();
  /** The text is a translation key; a record holds its variables, which stay when only the switch changes. */
  readonly applyTranslationPipe = input<boolean | Record<string, unknown>>(false);

  protected readonly isTranslated = computed(() => !!this.applyTranslationPipe());
  protected readonly variables = linkedSignal<boolean | Record<string, unknown>, Record<string, unknown>>({
    source: this.applyTranslationPipe,
    computation: (switched, previous) => (typeof switched === 'object' ? { ...switched } : (previous?.value ?? {})),
  });
}
