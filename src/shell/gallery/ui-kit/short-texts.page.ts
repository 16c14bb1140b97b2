import { Component } from '@angular/core';
import { AtomDirective } from '@kit/atom/atom.directive';
import { ColoredTextPillComponent } from '@kit/colored-text-pill/colored-text-pill.component';
import { ContentPillComponent } from '@kit/content-pill/content-pill.component';
import { DividerComponent } from '@kit/divider/divider.component';
import { DotDividedTextComponent } from '@kit/dot-divided-text/dot-divided-text.component';
import { LimitedTagsComponent } from '@kit/limited-tags/limited-tags.component';
import { ListHeadingComponent } from '@kit/list-heading/list-heading.component';
import { GalleryExampleComponent } from '../frame/gallery-example.component';

@Component({
  selector: 'qor-gallery-short-texts',
  imports: [
    AtomDirective,
    ColoredTextPillComponent,
    ContentPillComponent,
    DividerComponent,
    DotDividedTextComponent,
    GalleryExampleComponent,
    LimitedTagsComponent,
    ListHeadingComponent,
  ],
  template: `
    <qor-gallery-example heading="Facts with dots between them: normal, small, and as a note">
      <qor-dot-divided-text size="normal" [parts]="['Under-sevens', 'Hall 2']" />
      <qor-dot-divided-text size="small" [parts]="['Thursday', null, '17:00', 12]" />
      <qor-dot-divided-text [parts]="['Max Weaver', 'yesterday', edited]" />
      <ng-template #edited><em>edited</em></ng-template>
    </qor-gallery-example>

    <qor-gallery-example heading="Pills">
      <div class="row">
        @for (atomType of atomTypes; track atomType) {
          <qor-content-pill [qorAtom]="atomType">{{ atomType }}</qor-content-pill>
        }
      </div>
    </qor-gallery-example>

    <qor-gallery-example heading="Pills of a status">
      <div class="row">
        <qor-colored-text-pill [coloredText]="{ text: 'Paid', atomType: 'success' }" />
        <qor-colored-text-pill [coloredText]="{ text: 'Due tomorrow', atomType: 'warning' }" />
        <qor-colored-text-pill [coloredText]="{ text: 'Draft', atomType: 'text' }" />
      </div>
    </qor-gallery-example>

    <qor-gallery-example heading="At most three tags">
      <p><qor-limited-tags [items]="['Coach', 'Parent']" /></p>
      <p><qor-limited-tags [items]="['Coach', 'Parent', 'Driver']" /></p>
      <p><qor-limited-tags [items]="['Coach', 'Parent', 'Driver', 'Baker', 'Treasurer']" /></p>
    </qor-gallery-example>

    <qor-gallery-example heading="Headings">
      <qor-list-heading>Upcoming events</qor-list-heading>
      <qor-divider>Recurring event</qor-divider>
      <p>Every Thursday until the end of June.</p>
      <qor-divider />
      <p>Nobody has answered yet.</p>
    </qor-gallery-example>
  `,
  styles: `
    .row {
      display: flex;
      flex-wrap: wrap;
      gap: var(--qor-space-2);
    }
  `,
})
export class ShortTextsPage {
  protected readonly atomTypes = [
    'clubColor',
    'primary',
    'tertiary',
    'success',
    'warning',
    'danger',
    'medium',
    'light',
    'dark',
    'basic',
  ] as const;
}
