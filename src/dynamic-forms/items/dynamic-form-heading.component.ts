import { Component, input } from '@angular/core';
import { DividerComponent } from '@kit/divider/divider.component';
import { TitleComponent } from '@kit/title/title.component';
import { injectIsBrowser } from '@kit/versatile/inject-is-browser';

/** The title of a group of fields. */
@Component({
  selector: 'qor-dynamic-form-heading',
  imports: [DividerComponent, TitleComponent],
  template: `
    @if (heading(); as heading) {
      @if (isBrowser) {
        <qor-divider>{{ heading }}</qor-divider>
      } @else {
        <qor-title [ariaLevel]="2" [isBold]="true" [level]="4">{{ heading }}</qor-title>
      }
    }
  `,
  styles: `
    :host {
      display: block;
    }
  `,
})
export class DynamicFormHeadingComponent {
  readonly heading = input<string | null>();

  protected readonly isBrowser = injectIsBrowser();
}
