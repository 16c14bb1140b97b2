import { Component, inject } from '@angular/core';
import { VersatileComponentRendererDirective } from '@kit/versatile/versatile-component-renderer.directive';
import { VERSATILE_COMPONENTS_DEFINITIONS } from '@kit/versatile/versatile-components-definitions.token';
import { VersatileKind } from '@kit/versatile/versatile-kind';
import { VersatileDynamicValueListComponent } from './versatile-dynamic-value-list.component';

/** Labelled values that a page puts together. */
@Component({
  selector: 'qor-dynamic-value-list',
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
export class DynamicValueListComponent extends VersatileDynamicValueListComponent {
  readonly versatileComponentLoader = inject(VERSATILE_COMPONENTS_DEFINITIONS)[VersatileKind.dynamicValueList];
}
