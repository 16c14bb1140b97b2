import { Component } from '@angular/core';
import { ProxyCmp } from '@ionic/angular/common';
import type { Components } from '@ionic/core';
import { defineCustomElement } from '@ionic/core/components/ion-segment.js';
import { ToolkitField } from './toolkit-field';

const INPUTS = ['scrollable', 'value'] as const;

@ProxyCmp({ defineCustomElementFn: defineCustomElement, inputs: [...INPUTS] })
@Component({ selector: 'ion-segment', inputs: [...INPUTS], template: '<ng-content />' })
export class IonSegment extends ToolkitField {}

export interface IonSegment extends Pick<Components.IonSegment, (typeof INPUTS)[number]> {}
