import { type Type, reflectComponentType } from '@angular/core';

/** What a shell class may keep for itself. */
export interface VersatileConfiguration {
  /** Inputs that its implementation doesn't have. */
  versatileExcludedInputs: readonly string[];
}

interface RelayedMembers {
  inputs: readonly string[];
  outputs: readonly string[];
}

const knownMembers = new WeakMap<object, RelayedMembers>();

/** All inputs of an element's class, its own and inherited ones, that pass to the implementation. */
export function relayedInputsOf(componentClass: object): readonly string[] {
  return relayedMembersOf(componentClass).inputs;
}

export function relayedOutputsOf(componentClass: object): readonly string[] {
  return relayedMembersOf(componentClass).outputs;
}

function relayedMembersOf(componentClass: object): RelayedMembers {
  let members = knownMembers.get(componentClass);
  if (!members) {
    members = readMembers(componentClass);
    knownMembers.set(componentClass, members);
  }
  return members;
}

function readMembers(componentClass: object): RelayedMembers {
  const mirror = reflectComponentType(componentClass as Type<unknown>);
  const { versatileConfiguration } = componentClass as { versatileConfiguration?: VersatileConfiguration };
  const kept = ['class', ...(versatileConfiguration?.versatileExcludedInputs ?? [])];
  return {
    inputs: (mirror?.inputs ?? []).map(({ propName }) => propName).filter((name) => !kept.includes(name)),
    outputs: (mirror?.outputs ?? []).map(({ propName }) => propName),
  };
}
