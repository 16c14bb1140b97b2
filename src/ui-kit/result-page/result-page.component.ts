import { Component, inject } from '@angular/core';
import { VersatileComponentRendererDirective } from '@kit/versatile/versatile-component-renderer.directive';
import { VERSATILE_COMPONENTS_DEFINITIONS } from '@kit/versatile/versatile-components-definitions.token';
import { VersatileKind } from '@kit/versatile/versatile-kind';
import { VersatileResultPageComponent } from './versatile-result-page.component';

/** Tells how something has ended, and what to do next. */
@Component({
  selector: 'qor-result-page',
  imports: [VersatileComponentRendererDirective],
  template: `
    <ng-container
      [qorVersatileComponentRenderer]="versatileComponentLoader"
      [qorVersatileComponentRendererParentComponent]="this"
    />
  `,
  styles: `
    :host {
      display: block;
    }
  `,
})
export class ResultPageComponent extends VersatileResultPageComponent {
  readonly versatileComponentLoader = inject(VERSATILE_COMPONENTS_DEFINITIONS)[VersatileKind.resultPage];
}
