import { AsyncPipe, NgTemplateOutlet } from '@angular/common';
import { Component, inject } from '@angular/core';
import { VERSATILE_PARENT_COMPONENT } from '@kit/versatile/versatile-parent-component.token';
import { BaseReplicatedValueControl } from './base-replicated-value-control.component';
import type { BaseVersatileReplicatedValueControl } from './base-versatile-replicated-value-control.component';
import { ReplicationDefinitionSelectorComponent } from './replication-definition-selector.component';

/** One control for all versions: the page's template is drawn anew for each version that is shown. */
@Component({
  selector: 'qor-touch-replicated-value-control',
  imports: [AsyncPipe, NgTemplateOutlet, ReplicationDefinitionSelectorComponent],
  template: `
    @let control = internalForm().controls[selectedId() ?? ''];
    @if (control && (!hideWhenDisabled || (isDisabled$ | async) === false)) {
      <div class="row">
        <div class="control">
          @for (shown of [control]; track shown) {
            <ng-container
              *ngTemplateOutlet="
                shell.replicatedFormControlDirective?.templateRef ?? null;
                context: { $implicit: shown }
              "
            />
          }
        </div>
        @if (replicationSelectorVisible() !== false) {
          <qor-replication-definition-selector
            [replicationDefinitions]="replicationDefinitions"
            [selectedReplication]="selectedId()"
            (selectedReplicationChange)="setSelectedReplication($event)"
          />
        }
      </div>
    }
  `,
  styleUrl: './replicated-value-row.scss',
})
export class ReplicatedValueControlComponent extends BaseReplicatedValueControl {
  protected readonly shell = inject(VERSATILE_PARENT_COMPONENT) as BaseVersatileReplicatedValueControl;
}
