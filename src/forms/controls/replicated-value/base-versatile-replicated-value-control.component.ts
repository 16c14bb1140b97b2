import { Component, ContentChild, EventEmitter, Input, Output } from '@angular/core';
import { BaseVersatileFormControl } from '@forms/controls/base/base-versatile-form-control.component';
import type { ControlComponentConfiguration } from '@forms/controls/dynamic-control/control-component-configuration';
import { ReplicatedFormControlTplDirective } from './replicated-form-control-tpl.directive';
import type { ReplicationDefinition } from './replication-definition';

/** The versions of a value, by the ids of their definitions. */
export type ReplicatedValue = Readonly<Record<string, unknown>>;

/** What every look of a control with several versions of its value has in common. */
@Component({ selector: 'qor-base-versatile-replicated-value-control', template: '' })
export abstract class BaseVersatileReplicatedValueControl extends BaseVersatileFormControl<ReplicatedValue> {
  /** The version that is shown. */
  @Input() selectedReplication?: string | null;
  @Input() replicationDefinitions: readonly ReplicationDefinition[] | null = [];
  /** The definitions couldn't be loaded. */
  @Input() areDefinitionsMissing = false;
  @Input() hideWhenDisabled = false;
  /** Edits one version, for looks that create their controls. */
  @Input() replicatedDynamicControlComponentConfiguration?: ControlComponentConfiguration | null;

  /** Also speaks when the asked version had to be replaced by one that exists. */
  @Output() readonly selectedReplicationChange = new EventEmitter<string | undefined>();
  /** The user wants the missing definitions to be loaded again. */
  @Output() readonly definitionsWanted = new EventEmitter<void>();

  /** Edits one version, for looks that show a template of the page. */
  @ContentChild(ReplicatedFormControlTplDirective, { descendants: true })
  replicatedFormControlDirective?: ReplicatedFormControlTplDirective;
}
