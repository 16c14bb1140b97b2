import { Component } from '@angular/core';
import { ProxyCmp } from '@ionic/angular/common';
import type { Components } from '@ionic/core';
import { defineCustomElement } from '@ionic/core/components/ion-searchbar.js';
import { ToolkitField } from './toolkit-field';

const INPUTS = ['animated', 'debounce', 'enterkeyhint', 'placeholder'] as const;

@ProxyCmp({ defineCustomElementFn: defineCustomElement, inputs: [...INPUTS], methods: ['setFocus'] })
@Component({ selector: 'ion-searchbar', inputs: [...INPUTS], template: '<ng-content />' })
export class IonSearchbar extends ToolkitField {}

export interface IonSearchbar extends Pick<Components.IonSearchbar, (typeof INPUTS)[number] | 'setFocus'> {}
