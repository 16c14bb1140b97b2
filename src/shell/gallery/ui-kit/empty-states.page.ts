import { Component } from '@angular/core';
import { NoResultsComponent } from '@kit/no-results/no-results.component';
import { GalleryExampleComponent } from '../frame/gallery-example.component';

@Component({
  selector: 'qor-gallery-empty-states',
  imports: [GalleryExampleComponent, NoResultsComponent],
  template: `
    <qor-gallery-example heading="With a picture, two texts and a link">
      <qor-no-results
        illustration="no-posts-dualtone"
        title="Emptiness"
        subTitle="The wall is eagerly awaiting its first post."
        [actionLink]="{ text: 'Write it', action: write }"
      />
    </qor-gallery-example>

    <qor-gallery-example heading="All is well">
      <qor-no-results illustration="money-dualtone" title="All your payments are settled." />
    </qor-gallery-example>

    <qor-gallery-example heading="Without a picture">
      <qor-no-results illustration="" title="Nothing found" subTitle="Try fewer words." />
    </qor-gallery-example>

    <qor-gallery-example heading="As it comes">
      <qor-no-results />
    </qor-gallery-example>
  `,
})
export class EmptyStatesPage {
  protected readonly write = () => console.log('write');
}
