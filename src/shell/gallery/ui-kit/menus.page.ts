/*
 * Shows two action lists and a floating button, each fed by plain data objects. The type of an
 * item goes with the fields it carries: links bring a link, while files and the first dialog bring
 * an action. Labels and availability are observables, here made with `of` so that they emit at
 * once. The actions do no more than write a word to the console.
 */
import { Component } from '@angular/core';
import { IonFab } from '@ionic/angular/ion-fab';
import { of } from 'rxjs';
import type { DynamicActionListItem } from '@kit/dynamic-action-list/dynamic-action-list-item';
import { DynamicActionListComponent } from '@kit/dynamic-action-list/dynamic-action-list.component';
import { FloatingActionButtonContentComponent } from '@kit/floating-action-button-content/floating-action-button-content.component';
import { GalleryExampleComponent } from '../frame/gallery-example.component';

/**
 * Returns a function instead of logging: say('dialog') runs while the list is being built, and the
 * word is written when the returned function is called.
 */
const say = (what: string) => () => console.log(what);

/**
 * Ionic positions ion-fab absolutely; the static position keeps the button inside its example.
 */
@Component({
  selector: 'qor-gallery-menus',
  imports: [DynamicActionListComponent, FloatingActionButtonContentComponent, GalleryExampleComponent, IonFab],
  template: `
    <qor-gallery-example heading="A menu: a dialog, a page, an outside address, a file">
      <qor-dynamic-action-list heading="My actions" [items]="items" />
    </qor-gallery-example>

    <qor-gallery-example heading="Small, without icons">
      <qor-dynamic-action-list size="small" [items]="files" />
    </qor-gallery-example>

    <qor-gallery-example heading="The button that floats over a page">
      <ion-fab>
        <qor-floating-action-button-content aria-label="New request" [button]="button" />
      </ion-fab>
    </qor-gallery-example>
  `,
  styles: `
    ion-fab {
      position: static;
    }
  `,
})
export class MenusPage {
  /**
   * Mixes short and long labels, badge values of 7 and 150, and one coloured icon. The last item
   * has isAvailable$ emitting false, to show how the list treats an entry that is not available.
   */
  protected readonly items: DynamicActionListItem[] = [
    {
      type: 'dialog',
      label$: of('Bulk attendance or excuse'),
      icon: { name: 'member-actions-v2-bulk-attendance' },
      badgeValue: 7,
      action: say('dialog'),
    },
    {
      type: 'pageLink',
      label$: of('Payments'),
      icon: { name: 'app-payments' },
      badgeValue: 150,
      link: '/gallery/tabs',
    },
    {
      type: 'pageLink',
      label$: of('A label that is much longer than one line of a small phone can hold'),
      icon: { name: 'app-documents', color: 'success' },
      link: '/gallery/lists',
    },
    { type: 'externalLink', label$: of('Official website'), icon: { name: 'app-web' }, link: 'https://example.org' },
    { type: 'dialog', label$: of('Nobody may see this'), isAvailable$: of(false) },
  ];

  /**
   * Both files log the same word, so the console does not tell which one was chosen.
   */
  protected readonly files: DynamicActionListItem[] = [
    { type: 'file', label$: of('Consent of the parents.pdf'), icon: { name: 'file-pdf' }, action: say('file') },
    { type: 'file', label$: of('Packing list.docx'), icon: { name: 'file-word' }, action: say('file') },
  ];

  /**
   * `as const` keeps the type as the literal 'action'; otherwise it would widen to string.
   */
  protected readonly button = { type: 'action', icon: 'add', action: say('new') } as const;
}
