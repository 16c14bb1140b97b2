import { Injectable } from '@angular/core';
import { ModalController } from '@ionic/angular/modal-controller';

/** The toolkit wants to have its own one provided at the start, whose code is a tenth of the app's. */
@Injectable({ providedIn: 'root' })
export class RootModalController extends ModalController {}
