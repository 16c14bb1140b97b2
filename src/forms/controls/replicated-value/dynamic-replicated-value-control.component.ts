import { AsyncPipe } from '@angular/common';
import { Component } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { DynamicControlDirective } from '@forms/controls/dynamic-control/dynamic-control.directive';
import { BaseReplicatedValueControl } from './base-replicated-value-control.component';
import { ReplicationDefinitionSelectorComponent } from './replication-definition-selector.component';

/** All versions have a control of their own, so that what was typed in one stays when another is shown. */
@Component({
  selector: 'qor-touch-dynamic-replicated-value-control',
  imports: [AsyncPipe, DynamicControlDirective, ReactiveFormsModule, ReplicationDefinitionSelectorComponent],
  template: `
    @if (!hideWhenDisabled || (isDisabled$ | async) === false) {
      <div class="row" [formGroup]="internalForm()">
        <div class="control">
          @for (definition of replicationDefinitions; track definition.replicationId) {
            <div [hidden]="definition.replicationId !== selectedId()">
              <ng-container
                [qorDynamicControl]="replicatedDynamicControlComponentConfiguration"
                [qorDynamicControlName]="definition.replicationId"
              />
            </div>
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
export class DynamicReplicatedValueControlComponent extends BaseReplicatedValueControl {}
