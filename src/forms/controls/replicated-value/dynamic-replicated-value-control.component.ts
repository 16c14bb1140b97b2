import { AsyncPipe } from '@angular/common';
import { Component } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { TranslocoPipe } from '@jsverse/transloco';
import { DynamicControlDirective } from '@forms/controls/dynamic-control/dynamic-control.directive';
import { FormControlSubtextComponent } from '@forms/validation-display/form-control-subtext.component';
import { ButtonComponent } from '@kit/button/button.component';
import { BaseReplicatedValueControl } from './base-replicated-value-control.component';
import { ReplicationDefinitionSelectorComponent } from './replication-definition-selector.component';

/** All versions have a control of their own, so that what was typed in one stays when another is shown. */
@Component({
  selector: 'qor-touch-dynamic-replicated-value-control',
  imports: [
    AsyncPipe,
    ButtonComponent,
    DynamicControlDirective,
    FormControlSubtextComponent,
    ReactiveFormsModule,
    ReplicationDefinitionSelectorComponent,
    TranslocoPipe,
  ],
  template: `
    @if (areDefinitionsMissing) {
      <div class="missing">
        <span>
          <small>{{ label }}</small>
          {{ 'shared/labels.fail.val' | transloco }}
        </span>
        <qor-button fill="outline" (click)="definitionsWanted.emit()">{{
          'shared/actions.try_again.val' | transloco
        }}</qor-button>
      </div>
      <qor-form-control-subtext [baseFormControl]="this" />
    } @else if (!hideWhenDisabled || (isDisabled$ | async) === false) {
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
