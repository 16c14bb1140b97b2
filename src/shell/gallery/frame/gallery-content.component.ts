import { Component } from '@angular/core';
import { RouterOutlet } from '@angular/router';
import { IonContent } from '@ionic/angular/ion-content';

/**
 * Scrolls one page of the gallery and goes with it, as in the app. The toolkit's elements for pulling down and loading
 * more listen to what scrolls; when left at once, they go on listening.
 */
@Component({
  selector: 'qor-gallery-content',
  imports: [IonContent, RouterOutlet],
  template: `
    <ion-content>
      <div><router-outlet /></div>
    </ion-content>
  `,
  styles: `
    :host {
      display: contents;
    }

    div {
      max-width: 720px;
      margin: 0 auto;
    }
  `,
})
export class GalleryContentComponent {}
