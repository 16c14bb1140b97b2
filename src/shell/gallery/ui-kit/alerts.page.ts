import { Component } from '@angular/core';
import { AlertComponent } from '@kit/alert/alert.component';
import { GalleryExampleComponent } from '../frame/gallery-example.component';

@Component({
  selector: 'qor-gallery-alerts',
  imports: [AlertComponent, GalleryExampleComponent],
  template: `
    <qor-gallery-example heading="Warning, with a heading">
      <qor-alert
        qorAtom="warning"
        heading="The bus leaves at 7:15"
        content="Meet at the lower car park; the upper one is closed for the market."
      />
    </qor-gallery-example>

    <qor-gallery-example heading="Success, one line">
      <qor-alert qorAtom="success" content="Your payment has arrived. Thank you!" />
    </qor-gallery-example>

    <qor-gallery-example heading="Danger, with a template and a way to close it">
      <qor-alert qorAtom="danger" heading="The form contains invalid data" [content]="fields" [isDismissible]="true" />
      <ng-template #fields>
        <ul>
          <li><strong>E-mail</strong>: this address is used by another member</li>
          <li><strong>Phone number</strong>: a digit is missing</li>
        </ul>
      </ng-template>
    </qor-gallery-example>

    <qor-gallery-example heading="In the club's colour, with a link and a button">
      <qor-alert
        qorAtom="clubColor"
        heading="Registration for the summer camp is open"
        content="Places go by the order of registration."
        [actions]="actions"
      />
    </qor-gallery-example>

    <qor-gallery-example heading="Without a colour">
      <qor-alert qorAtom="" content="<b>Markup</b> is shown as it was typed." />
    </qor-gallery-example>
  `,
  styles: `
    ul {
      margin: 0;
      padding: 0;
      list-style: none;
    }
  `,
})
export class AlertsPage {
  protected readonly actions = [
    { type: 'link', title: 'All alerts', link: '/gallery/alerts' },
    { type: 'button', title: 'Remind me later', action: () => console.log('later') },
  ];
}
