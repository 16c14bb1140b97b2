/*
 * Lays out the kit's list rows in six examples, from plain Ionic items to rows put together from
 * templates. The first four are fixed markup, and the last two react to the user. The member
 * search emits the chosen option, whose label goes into one signal and is shown in the status line
 * below it. The selectable rows are drawn from the members array, and each compares its own title
 * with a second signal, so writing that signal moves the mark from row to row. The two signals are
 * independent: finding a member does not select a row.
 */
import { Component, signal } from '@angular/core';
import { IonItem } from '@ionic/angular/ion-item';
import { IonItemOption } from '@ionic/angular/ion-item-option';
import { BadgeComponent } from '@kit/badge/badge.component';
import { DetailItemComponent } from '@kit/detail-item/detail-item.component';
import {
  DetailItemContentDirective,
  DetailItemFooterDirective,
  DetailItemSwipeActionsDirective,
  DetailItemThumbnailDirective,
} from '@kit/detail-item/detail-item-templates';
import { ItemDetailIconComponent } from '@kit/item-detail-icon/item-detail-icon.component';
import { ItemListComponent } from '@kit/item-list/item-list.component';
import { ItemTextComponent } from '@kit/item-text/item-text.component';
import { LabeledItemContentComponent } from '@kit/labeled-item-content/labeled-item-content.component';
import { SelectableListItemComponent } from '@kit/selectable-list-item/selectable-list-item.component';
import { TagComponent } from '@kit/tag/tag.component';
import { ThumbnailComponent } from '@kit/thumbnail/thumbnail.component';
import { GalleryExampleComponent } from '../frame/gallery-example.component';
import { MemberSearchComponent } from './member-search.component';

/**
 * The starred attributes turn the parts of qor-detail-item into templates, so each of those
 * directives has to be imported next to the component; without its directive a starred part would
 * not be drawn. Where a part has several nodes, ng-container groups them without adding an element
 * of its own. In the last example the title is both the track key and the value compared for
 * selection, so titles in members must be unique. The `!!` there turns a missing isDisabled into
 * false, and the image object with two nulls gives the rows neither a picture nor a colour.
 */
@Component({
  selector: 'qor-gallery-lists',
  imports: [
    BadgeComponent,
    DetailItemComponent,
    DetailItemContentDirective,
    DetailItemFooterDirective,
    DetailItemSwipeActionsDirective,
    DetailItemThumbnailDirective,
    GalleryExampleComponent,
    IonItem,
    IonItemOption,
    ItemDetailIconComponent,
    ItemListComponent,
    ItemTextComponent,
    LabeledItemContentComponent,
    MemberSearchComponent,
    SelectableListItemComponent,
    TagComponent,
    ThumbnailComponent,
  ],
  template: `
    <qor-gallery-example heading="Rows, with a heading above them">
      <qor-item-list heading="Under-sevens">
        <ion-item button="true" detail="false">
          <qor-thumbnail slot="start" qorAtom="secondary" size="medium" fallbackText="AB" />
          <div>
            <qor-item-text>Anna Baker</qor-item-text>
            <qor-item-text size="subtitle">Goalkeeper</qor-item-text>
          </div>
          <qor-item-detail-icon slot="end" />
        </ion-item>
        <ion-item button="true" detail="false">
          <qor-thumbnail slot="start" qorAtom="secondary" size="medium" fallbackText="MC" />
          <div>
            <qor-item-text>Maximilian Constantinopoulos-Featherstonehaugh</qor-item-text>
            <qor-item-text size="subtitle">Forward, and on Saturdays also in midfield</qor-item-text>
          </div>
          <qor-badge slot="end" qorAtom="secondary">3</qor-badge>
          <qor-item-detail-icon slot="end" />
        </ion-item>
        <ion-item>
          <qor-item-text size="small">A small line without an action</qor-item-text>
        </ion-item>
      </qor-item-list>
    </qor-gallery-example>

    <qor-gallery-example heading="Compact rows with labels and values to copy">
      <qor-item-list [inlineLines]="true" [isValueCopiable]="true">
        <ion-item>
          <qor-labeled-item-content label="Variable symbol" [isValueCopiable]="true"
            >2027000141</qor-labeled-item-content
          >
        </ion-item>
        <ion-item>
          <qor-labeled-item-content label="Account" [isValueCopiable]="true"
            >CZ65 0800 0000 1920 0014 5399</qor-labeled-item-content
          >
        </ion-item>
        <ion-item>
          <qor-labeled-item-content label="due by the end of the season" labelPosition="bottom"
            >1,200 CZK</qor-labeled-item-content
          >
        </ion-item>
      </qor-item-list>
    </qor-gallery-example>

    <qor-gallery-example heading="A row of templates: slide it to the left">
      <qor-detail-item>
        <qor-thumbnail *qorDetailItemThumbnail qorAtom="warning" size="medium" iconName="app-payments" />
        <ng-container *qorDetailItemContent>
          <qor-item-text>Summer camp</qor-item-text>
          <qor-item-text size="subtitle">Due on Friday</qor-item-text>
        </ng-container>
        <div *qorDetailItemFooter>
          <qor-tag qorAtom="light" iconName="app-attachment" value="2" />
          <qor-tag qorAtom="light" iconName="app-comment" value="14" />
        </div>
        <ng-container *qorDetailItemSwipeActions>
          <ion-item-option color="success">Mark as read</ion-item-option>
        </ng-container>
      </qor-detail-item>
    </qor-gallery-example>

    <qor-gallery-example heading="From edge to edge">
      <qor-detail-item [isWide]="true">
        <qor-item-text *qorDetailItemContent>The pitch is closed until Monday.</qor-item-text>
      </qor-detail-item>
    </qor-gallery-example>

    <qor-gallery-example heading="One found by a few letters">
      <qor-gallery-member-search
        inputIcon="search"
        placeholder="Search for a member: ann"
        (valueSelected)="found.set($event.label)"
      />
      <p role="status">{{ found() }}</p>
    </qor-gallery-example>

    <qor-gallery-example heading="One of many">
      <qor-item-list>
        @for (member of members; track member.title) {
          <qor-selectable-list-item
            [badgeValue]="member.badgeValue"
            [image]="{ src: null, backgroundColor: null }"
            [isDisabled]="!!member.isDisabled"
            [isSelected]="selected() === member.title"
            [subTitle]="member.subTitle"
            [title]="member.title"
            (selected)="selected.set(member.title)"
          />
        }
      </qor-item-list>
    </qor-gallery-example>
  `,
})
export class ListsPage {
  /**
   * Holds the opening text until the search emits valueSelected for the first time, and after that
   * the label of the latest choice. The label is the member's name, as mapItemToOption in the
   * search component sets it. The paragraph that shows it has the status role, so screen readers
   * can announce the change.
   */
  protected readonly found = signal('Nobody chosen yet');
  /**
   * Keeps the title of the chosen row, not its index, so reordering members does not change the
   * choice. The starting value has to equal one of the titles, or no row begins as selected.
   * Because there is a single value, choosing the second row makes the comparison true there and
   * false for the first one in the same step.
   */
  protected readonly selected = signal('Anna Baker');
  /**
   * The rows are picked to differ: a badge value of 0 beside 120, a name too long for a narrow
   * row, an empty subtitle, and one row that is disabled. Just the third entry has isDisabled;
   * TypeScript treats it as optional across the array, so the template may read it on the others,
   * where it is undefined. A new entry needs a title of its own, since the title serves as its
   * key.
   */
  protected readonly members = [
    { title: 'Anna Baker', subTitle: '12 March 2019', badgeValue: 0 },
    { title: 'Maximilian Constantinopoulos-Featherstonehaugh', subTitle: '1 May 2016', badgeValue: 120 },
    { title: 'Can’t be chosen now', subTitle: '', badgeValue: 2, isDisabled: true },
  ];
}
