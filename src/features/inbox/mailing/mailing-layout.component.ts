import { Component } from '@angular/core';
import { IonRouterOutlet } from '@ionic/angular/ion-router-outlet';

/** Within the mails pages move, other than between the halves of the inbox. */
@Component({
  selector: 'qor-tarnfold-member-app-mailing-module-layout',
  imports: [IonRouterOutlet],
  template: '<ion-router-outlet />',
})
export class MailingLayoutComponent {}
