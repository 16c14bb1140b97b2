/*
 * Shows the kit's links, icon buttons, clickable icons and pill buttons in four gallery examples.
 * Two signals carry the page's state: a running total and one on/off flag. The click handlers on
 * links, icon buttons and pills go through count(), and the total is drawn between the two icon
 * buttons, so a click on a link further up shows its effect there. The first clickable icon flips
 * the flag instead, while the icons beside it have fixed inputs and no handler.
 */
import { Component, signal } from '@angular/core';
import { RouterLink } from '@angular/router';
import { ClickableIconComponent } from '@kit/clickable-icon/clickable-icon.component';
import { IconButtonComponent } from '@kit/icon-button/icon-button.component';
import { LinkComponent } from '@kit/link/link.component';
import { PillButtonComponent } from '@kit/pill-button/pill-button.component';
import { GalleryExampleComponent } from '../frame/gallery-example.component';

/**
 * RouterLink matches by attribute, so it has to be among the imports for the first link's
 * routerLink to take effect. The disabled link is bound to count() like its neighbours, so the
 * total reveals whether a click gets through. Both narrow paragraphs hold the same text, one with
 * overflow and one with wrapping, to be compared at 200px.
 */
@Component({
  selector: 'qor-gallery-links',
  imports: [
    ClickableIconComponent,
    GalleryExampleComponent,
    IconButtonComponent,
    LinkComponent,
    PillButtonComponent,
    RouterLink,
  ],
  template: `
    <qor-gallery-example heading="Links">
      <p>See the <qor-link routerLink="/gallery/links">plan of the season</qor-link> before you sign up.</p>
      <p><qor-link icon="app-calendar" [useClubColors]="true" (click)="count()">Add to my calendar</qor-link></p>
      <p><qor-link [isDisabled]="true" (click)="count()">Only coaches may open this</qor-link></p>
      <p class="narrow">
        <qor-link [isTextOverflowEnabled]="true" (click)="count()"
          >Directions to the hall at the far end of town</qor-link
        >
      </p>
      <p class="narrow">
        <qor-link [isTextWrapEnabled]="true" (click)="count()">Directions to the hall at the far end of town</qor-link>
      </p>
    </qor-gallery-example>

    <qor-gallery-example heading="Icon buttons">
      <div class="row">
        <qor-icon-button qorAtom="secondary" iconName="minus-wide" size="15px" aria-label="Less" (click)="count(-1)" />
        <output aria-live="polite">{{ counted() }}</output>
        <qor-icon-button qorAtom="secondary" iconName="add" size="15px" aria-label="More" (click)="count()" />
      </div>
    </qor-gallery-example>

    <qor-gallery-example heading="Icons that switch: off, on, disabled, with a count">
      <div class="row">
        <qor-clickable-icon
          icon="app-calendar"
          aria-label="Repeat"
          [isSelected]="isOn()"
          (clickableIconClick)="isOn.set(!isOn())"
        />
        <qor-clickable-icon icon="app-attachment" aria-label="Attachments" [isSelected]="true" [badgeCount]="7" />
        <qor-clickable-icon icon="app-comment" aria-label="Comments" [badgeCount]="150" />
        <qor-clickable-icon icon="app-documents" aria-label="Documents" [isDisabled]="true" />
      </div>
    </qor-gallery-example>

    <qor-gallery-example heading="Pill buttons">
      <div class="row">
        <qor-pill-button qorAtom="medium" icon="app-comment" (click)="count()">4 comments</qor-pill-button>
        <qor-pill-button qorAtom="secondary" (click)="count()">Read more</qor-pill-button>
        <qor-pill-button qorAtom="medium" icon="app-comment-turned-off" [isClickable]="false">Closed</qor-pill-button>
      </div>
    </qor-gallery-example>
  `,
  styles: `
    .row {
      display: flex;
      flex-wrap: wrap;
      align-items: center;
      gap: var(--qor-space-2);
    }

    .narrow {
      width: 200px;
    }

    output {
      min-width: 2em;
      text-align: center;
    }
  `,
})
export class LinksPage {
  /**
   * Has no lower bound: "Less" pressed at 0 shows -1.
   */
  protected readonly counted = signal(0);
  /**
   * The page owns this state: the icon reports a click, the handler writes the opposite value, and
   * the isSelected binding hands it back to the icon.
   */
  protected readonly isOn = signal(false);

  /**
   * The default lets most handlers call count() bare; "Less" passes -1 to go down.
   */
  protected count(by = 1): void {
    // Works from the current total: at 3, count() gives 4 and count(-1) gives 2.
    this.counted.update((count) => count + by);
  }
}
