import { NgTemplateOutlet } from '@angular/common';
import { CUSTOM_ELEMENTS_SCHEMA, Component, input } from '@angular/core';
import { ListHeadingComponent } from '@kit/list-heading/list-heading.component';

/**
 * A block of rows: the toolkit's `ion-item`, or elements of the kit that draw one. They look for a list of the toolkit
 * around them, so it has that name. But it is none: a rule about neighbours in the toolkit's style sheet makes browsers
 * keep each list in memory, with the page around it, after it has gone.
 */
@Component({
  selector: 'qor-item-list',
  imports: [ListHeadingComponent, NgTemplateOutlet],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  template: `
    @if (heading()) {
      <qor-list-heading>{{ heading() }}</qor-list-heading>
    }
    @if (isSingle()) {
      <div class="rows lines-none" [class.inset]="inset()"><ng-container [ngTemplateOutlet]="rows" /></div>
    } @else {
      <ion-list class="rows" role="list" [class]="'lines-' + lines()" [class.inset]="inset()">
        <ng-container [ngTemplateOutlet]="rows" />
      </ion-list>
    }
    <ng-template #rows><ng-content /></ng-template>
  `,
  host: { '[class.inline-lines]': 'inlineLines()', '[class.user-select-text]': 'isValueCopiable()' },
  styles: `
    :host {
      display: block;
    }

    qor-list-heading {
      padding: 0 var(--qor-space-4) var(--qor-space-2);
    }

    .rows {
      display: block;
      contain: content;

      ::ng-deep ion-item {
        --background: transparent;
        --inner-padding-bottom: var(--qor-space-2);
        --inner-padding-top: var(--qor-space-2);
      }
    }

    .rows ::ng-deep ion-item > qor-item-detail-icon[slot='end'] {
      margin-inline-start: var(--qor-space-2);
    }

    .rows.lines-full ::ng-deep .item-lines-default {
      --border-width: 0 0 0.55px;
      --inner-border-width: 0;
    }

    .rows.lines-inset ::ng-deep .item-lines-default {
      --border-width: 0;
      --inner-border-width: 0 0 0.55px;
    }

    .rows.lines-none ::ng-deep .item-lines-default {
      --border-width: 0;
      --inner-border-width: 0;
    }

    /* What slides covers the actions beneath it. */
    .rows:not(.inset) ::ng-deep ion-item-sliding ion-item {
      --background: var(--ion-background-color);
    }

    .rows.inset ::ng-deep ion-item-sliding ion-item {
      --background: var(--theme-card);
    }

    /* A rounded block of its own. Its lines start with the texts. */
    .rows.inset {
      border-radius: var(--qor-radius-l);
      background: var(--theme-card);
      box-shadow: var(--theme-card-shadow);

      &:not(.lines-none) ::ng-deep ion-item:not(.item-lines-none) {
        --border-width: 0;
        --inner-border-width: 0 0 0.55px;
      }
    }

    :host(.user-select-text) {
      user-select: text;
    }

    :host(.inline-lines) .rows ::ng-deep ion-item {
      --border-width: 0;
      --inner-border-width: 0 0 0.55px;
      --min-height: var(--qor-touch-target);
    }

    /* Also for rows within elements of their own. */
    :host .rows[class] {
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
  /** One row is no list: nothing announces "1 of 1". */
  readonly isSingle = input(false);
  readonly lines = input<'full' | 'inset' | 'none'>('full');
}
