import { Component, input } from '@angular/core';
import { RteComponent } from '@kit/rte/rte.component';

@Component({
  selector: 'qor-safe-html-value',
  imports: [RteComponent],
  template: `
    @if (value()) {
      <qor-rte [content]="value()" />
    }
  `,
})
export class SafeHtmlValueComponent {
  readonly value = input<string | null>();
}
