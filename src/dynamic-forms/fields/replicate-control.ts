import { isPlainRecord } from '@core/lib/is-plain-record';
import { DynamicReplicatedValueControlShellComponent } from '@forms/controls/replicated-value/dynamic-replicated-value-control-shell.component';
import { createCommonControlInputs } from '../field-types/create-common-control-inputs';
import type { FieldControl } from '../field-types/field-control';
import { createRequiredValidators } from '../field-types/field-validators';
import type { DynamicFormFieldItem } from '../records/dynamic-form-field-item';
import type { FormReplications } from './form-replications';

/** Shows a control once for each language in which its value is kept. */
export function replicateControl(
  field: DynamicFormFieldItem,
  { componentConfiguration, valueModifiers }: FieldControl,
  replications: FormReplications,
): FieldControl {
  return {
    componentConfiguration: {
      component: DynamicReplicatedValueControlShellComponent,
      componentStaticInputs: {
        ...createCommonControlInputs(field),
        replicatedDynamicControlComponentConfiguration: componentConfiguration,
      },
      componentReactiveInputs: {
        replicationDefinitions: replications.availableMultilingualReplicationDefinitions$,
        selectedReplication: replications.selectedMultilingualReplicationId$,
        areDefinitionsMissing: replications.areDefinitionsMissing$,
      },
      componentReactiveOutputs: {
        selectedReplicationChange: (id) => replications.selectReplication(id as string),
        definitionsWanted: () => replications.loadAgain(),
      },
    },
    validators: createRequiredValidators(field),
    valueModifiers: valueModifiers && {
      beforeWriteValue: (values) => mapRecord(values, valueModifiers.beforeWriteValue),
      beforeFormSubmit: (values) => mapRecord(values, valueModifiers.beforeFormSubmit),
    },
  };
}

function mapRecord(values: unknown, modify: (value: unknown) => unknown): unknown {
  if (!isPlainRecord(values)) return values;
  return Object.fromEntries(Object.entries(values).map(([id, value]) => [id, modify(value)]));
}
