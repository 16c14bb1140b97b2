/*
 * Shows content that opens on demand and the placeholders used while something loads. The
 * expandable sections and the skeletons are set up by fixed inputs alone. The one piece of state
 * is a loading flag, which the spinner container reads and the button below it flips, so the
 * spinner can be watched coming and going without a real request.
 */
import { Component, signal } from '@angular/core';
import { ButtonComponent } from '@kit/button/button.component';
import { ExpandableContentDirective } from '@kit/expandable/expandable-content.directive';
import { ExpandableComponent } from '@kit/expandable/expandable.component';
import { FormSkeletonComponent } from '@kit/form-skeleton/form-skeleton.component';
import { SkeletonItemListComponent } from '@kit/skeleton-item-list/skeleton-item-list.component';
import { SpinnerContainerComponent } from '@kit/spinner-container/spinner-container.component';
import { GalleryExampleComponent } from '../frame/gallery-example.component';

/**
 * The starred directive hands each section's text to qor-expandable as a template, so it must be
 * imported together with that component. The first section gives just a collapsed title; the
 * second adds an expanded title and turns the icon off. The two form skeletons differ in showLabel
 * alone, which makes them easy to compare.
 */
@Component({
  selector: 'qor-gallery-opening-and-loading',
  imports: [
    ButtonComponent,
    ExpandableComponent,
    ExpandableContentDirective,
    FormSkeletonComponent,
    GalleryExampleComponent,
    SkeletonItemListComponent,
    SpinnerContainerComponent,
  ],
  template: `
    <qor-gallery-example heading="Sections that open">
      <qor-expandable collapsedTitle="What if my child is ill?">
        <p *qorExpandableContent>Excuse them in the app before noon, so that somebody else can take the place.</p>
      </qor-expandable>
      <qor-expandable collapsedTitle="Show the rules of the hall" expandedTitle="Hide the rules" [useIcon]="false">
        <p *qorExpandableContent>Clean shoes, no glass bottles, and the last one turns off the light.</p>
      </qor-expandable>
    </qor-gallery-example>

    <qor-gallery-example heading="Content that loads again">
      <qor-spinner-container [isLoading]="isLoading()">
        <p>Twelve players have said yes, three can't come, and Max still hasn't answered.</p>
      </qor-spinner-container>
      <qor-button fill="outline" (click)="isLoading.set(!isLoading())">{{ isLoading() ? 'Stop' : 'Load' }}</qor-button>
    </qor-gallery-example>

    <qor-gallery-example heading="A list on its way">
      <qor-skeleton-item-list variant="content" [skeletonCount]="2" />
    </qor-gallery-example>

    <qor-gallery-example heading="Forms on their way: with labels, without">
      <qor-form-skeleton [controlCount]="2" />
      <qor-form-skeleton [controlCount]="2" [showLabel]="false" />
    </qor-gallery-example>
  `,
})
export class OpeningAndLoadingPage {
  /**
   * Starts as true, so the example opens in its loading state and the button reads "Stop". No
   * timer ends it: the flag changes when the button is clicked, which writes the opposite value
   * and swaps the button's text.
   */
  protected readonly isLoading = signal(true);
}
