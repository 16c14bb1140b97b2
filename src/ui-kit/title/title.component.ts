import { Component, inject } from '@angular/core';
import { VersatileComponentRendererDirective } from '@kit/versatile/versatile-component-renderer.directive';
import { VERSATILE_COMPONENTS_DEFINITIONS } from '@kit/versatile/versatile-components-definitions.token';
import { VersatileKind } from '@kit/versatile/versatile-kind';
import { VersatileTitleComponent } from './versatile-title.component';

/** A heading around the text of the page. */
@Component({
  selector: 'qor-title',
  imports: [VersatileComponentRendererDirective],
  template: `
    <ng-container
      [qorVersatileComponentRenderer]="versatileComponentLoader"
      [qorVersatileComponentRendererParentComponent]="this"
      [qorVersatileComponentRendererContentTpl]="content"
    />
    <ng-template #content><ng-content /></ng-template>
  `,
  styles: `
    :host {
      display: block;
    }
  `,
})
export class TitleComponent extends VersatileTitleComponent {
  readonly versatileComponentLoader = inject(VERSATILE_COMPONENTS_DEFINITIONS)[VersatileKind.title];
}
