import { Component } from '@angular/core';
import { ProxyCmp } from '@ionic/angular/common';
import type { Components } from '@ionic/core';
import { defineCustomElement } from '@ionic/core/components/ion-toggle.js';
import { ToolkitField } from './toolkit-field';

const INPUTS = ['disabled', 'justify'] as const;

@ProxyCmp({ defineCustomElementFn: defineCustomElement, inputs: [...INPUTS] })
@Component({ selector: 'ion-toggle', inputs: [...INPUTS], template: '<ng-content />' })
export class IonToggle extends ToolkitField {}

export interface IonToggle extends Pick<Components.IonToggle, (typeof INPUTS)[number]> {}
