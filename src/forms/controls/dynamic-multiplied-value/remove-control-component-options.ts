import type { ControlComponentConfiguration } from '@forms/controls/dynamic-control/control-component-configuration';

export type ComponentInputs = Readonly<Record<string, unknown>>;

const TEXT_INPUTS = ['label', 'helpText', 'toolTip', 'additionalError'];

/** Leaves a control without the texts that stand around it: a list of controls has them once. */
export function removeControlComponentOptions(
  configuration: ControlComponentConfiguration,
): ControlComponentConfiguration {
  const inputs = Object.fromEntries(
    Object.entries(configuration.componentStaticInputs ?? {}).filter(([name]) => !TEXT_INPUTS.includes(name)),
  );
  const inner = innerConfigurationOf(inputs);
  return {
    ...configuration,
    componentStaticInputs: {
      ...inputs,
      labelOnTop: true,
      ...(inner && { replicatedDynamicControlComponentConfiguration: removeControlComponentOptions(inner) }),
    },
  };
}

/** Of a control that shows another one for each language. */
export function innerConfigurationOf(inputs: ComponentInputs): ControlComponentConfiguration | undefined {
  return inputs['replicatedDynamicControlComponentConfiguration'] as ControlComponentConfiguration | undefined;
}
