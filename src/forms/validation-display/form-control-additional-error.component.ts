import { Component, input } from '@angular/core';
import { TextComponent } from '@kit/text/text.component';

@Component({
  selector: 'qor-form-control-additional-error',
  imports: [TextComponent],
  template: `<qor-text qorAtom="warning">{{ additionalError() }}</qor-text>`,
})
export class FormControlAdditionalErrorComponent {
  readonly additionalError = input<string | null>();
}
