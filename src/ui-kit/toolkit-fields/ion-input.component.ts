import { Component } from '@angular/core';
import { ProxyCmp } from '@ionic/angular/common';
import type { Components } from '@ionic/core';
import { defineCustomElement } from '@ionic/core/components/ion-input.js';
import { ToolkitField } from './toolkit-field';

const INPUTS = [
  'autocapitalize',
  'autocomplete',
  'clearOnEdit',
  'disabled',
  'enterkeyhint',
  'inputmode',
  'label',
  'labelPlacement',
  'pattern',
  'placeholder',
  'readonly',
  'type',
  'value',
] as const;

@ProxyCmp({ defineCustomElementFn: defineCustomElement, inputs: [...INPUTS] })
@Component({ selector: 'ion-input', inputs: [...INPUTS], template: '<ng-content />' })
export class IonInput extends ToolkitField {}

export interface IonInput extends Pick<Components.IonInput, (typeof INPUTS)[number]> {}
