import { Component, input } from '@angular/core';
import { IonList } from '@ionic/angular/ion-list';
import { ListHeadingComponent } from '@kit/list-heading/list-heading.component';

/** A block of rows: the toolkit's `ion-item`, or elements of the kit that draw one. */
@Component({
  selector: 'qor-item-list',
  imports: [IonList, ListHeadingComponent],
  template: `
    @if (heading()) {
      <qor-list-heading>{{ heading() }}</qor-list-heading>
    }
    <ion-list [inset]="inset()" [lines]="lines()">
      <ng-content />
    </ion-list>
  `,
  host: { '[class.inline-lines]': 'inlineLines()', '[class.user-select-text]': 'isValueCopiable()' },
  styles: `
    :host {
      display: block;
    }

    qor-list-heading {
      padding: 0 var(--qor-space-4) var(--qor-space-2);
    }

    ion-list.md,
    ion-list.ios {
      margin: 0;
      padding: 0;
      background: none;

      ::ng-deep ion-item {
        --background: transparent;
        --inner-padding-bottom: var(--qor-space-2);
        --inner-padding-top: var(--qor-space-2);
      }
    }

    ion-list ::ng-deep ion-item > qor-item-detail-icon[slot='end'] {
      margin-inline-start: var(--qor-space-2);
    }

    /* What slides covers the actions beneath it. */
    ion-list:not(.list-inset) ::ng-deep ion-item-sliding ion-item {
      --background: var(--ion-background-color);
    }

    ion-list.list-inset ::ng-deep ion-item-sliding ion-item {
      --background: var(--theme-card);
    }

    /* A rounded block of its own. Its lines start with the texts. */
    ion-list.list-inset {
      border-radius: var(--qor-radius-l);
      background: var(--theme-card);
      box-shadow: var(--theme-card-shadow);
      /* The toolkit would draw each on a layer of its own, which makes long pages of them stutter. */
      transform: none;

      &:not(.list-md-lines-none, .list-ios-lines-none) ::ng-deep ion-item:not(.item-lines-none) {
        --border-width: 0;
        --inner-border-width: 0 0 0.55px;
      }
    }

    :host(.user-select-text) {
      user-select: text;
    }

    :host(.inline-lines) ion-list ::ng-deep ion-item {
      --border-width: 0;
      --inner-border-width: 0 0 0.55px;
      --min-height: var(--qor-touch-target);
    }

    /* Also for rows within elements of their own. */
    :host ion-list.md,
    :host ion-list.ios {
      > ::ng-deep ion-item:last-child,
      > ::ng-deep :last-child ion-item {
        --border-width: 0;
        --inner-border-width: 0;
      }
    }
  `,
})
export class ItemListComponent {
  readonly heading = input<string | null>();
  /** Low rows with lines only between them. */
  readonly inlineLines = input(false);
  /** A rounded block of its own; otherwise the rows reach from edge to edge. */
  readonly inset = input(true);
  /** Lets people select the text of the rows. */
  readonly isValueCopiable = input(false);
  readonly lines = input<'full' | 'inset' | 'none'>('full');
}
