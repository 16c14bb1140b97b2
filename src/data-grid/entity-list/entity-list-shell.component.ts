import { Component, inject } from '@angular/core';
import { VersatileComponentRendererDirective } from '@kit/versatile/versatile-component-renderer.directive';
import type { ListedRecord } from './list-changes';
import { VersatileEntityListComponent } from './versatile-entity-list.component';
import {
  LoadMoreKind,
  VERSATILE_LOAD_MORE_COMPONENT_DEFINITIONS,
} from './versatile-load-more-component-definitions.token';

/**
 * A list that goes on for as long as there are records. It stands within an `ion-content`; a page with `qorRefreshable`
 * reloads it by pulling.
 *
 *     <qor-entity-list [options]="options" [dataLoader]="dataLoader" [recordTpl]="record" />
 *     <ng-template let-payment #record><qor-payment-item [payment]="payment" /></ng-template>
 */
@Component({
  selector: 'qor-entity-list',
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
export class EntityListShellComponent<T extends ListedRecord = ListedRecord> extends VersatileEntityListComponent<T> {
  readonly versatileComponentLoader = inject(VERSATILE_LOAD_MORE_COMPONENT_DEFINITIONS)[LoadMoreKind.entityList];
}
