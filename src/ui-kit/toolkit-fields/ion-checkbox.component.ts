import { Component } from '@angular/core';
import { ProxyCmp } from '@ionic/angular/common';
import type { Components } from '@ionic/core';
import { defineCustomElement } from '@ionic/core/components/ion-checkbox.js';
import { ToolkitField } from './toolkit-field';

const INPUTS = ['checked', 'disabled', 'indeterminate', 'justify', 'labelPlacement'] as const;

@ProxyCmp({ defineCustomElementFn: defineCustomElement, inputs: [...INPUTS] })
@Component({ selector: 'ion-checkbox', inputs: [...INPUTS], template: '<ng-content />' })
export class IonCheckbox extends ToolkitField {}

export interface IonCheckbox extends Pick<Components.IonCheckbox, (typeof INPUTS)[number]> {}
