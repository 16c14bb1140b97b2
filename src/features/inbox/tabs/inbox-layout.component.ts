import { Component } from '@angular/core';
import { IonRouterOutlet } from '@ionic/angular/ion-router-outlet';

/** Its pages are tabs of each other: they change without a movement. */
@Component({
  selector: 'qor-inbox-layout',
  imports: [IonRouterOutlet],
  template: '<ion-router-outlet [animated]="false" />',
})
export class InboxLayoutComponent {}
