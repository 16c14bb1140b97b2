import { Component } from '@angular/core';
import { ProxyCmp } from '@ionic/angular/common';
import type { Components } from '@ionic/core';
import { defineCustomElement } from '@ionic/core/components/ion-datetime.js';
import { ToolkitField } from './toolkit-field';

const INPUTS = [
  'firstDayOfWeek',
  'hourCycle',
  'isDateEnabled',
  'locale',
  'max',
  'min',
  'preferWheel',
  'presentation',
  'size',
  'value',
  'yearValues',
] as const;

@ProxyCmp({ defineCustomElementFn: defineCustomElement, inputs: [...INPUTS] })
@Component({ selector: 'ion-datetime', inputs: [...INPUTS], template: '<ng-content />' })
export class IonDatetime extends ToolkitField {}

export interface IonDatetime extends Pick<Components.IonDatetime, (typeof INPUTS)[number]> {}
