import { Component, ViewEncapsulation, input } from '@angular/core';
import { injectIsTouch } from '@kit/versatile/inject-is-touch';
import { SanitizeHtmlPipe } from './sanitize-html.pipe';
import { WrapHtmlFiguresPipe } from './wrap-html-figures.pipe';

/** Rich text, as people write it in the editors of the app and of the club's web. */
@Component({
  selector: 'qor-rte[content]',
  imports: [SanitizeHtmlPipe, WrapHtmlFiguresPipe],
  template: `
    @if (content() && isInline()) {
      <span dir="auto" [innerHTML]="content() | wrapHtmlFigures | sanitizeHtml"></span>
    } @else if (content()) {
      <div dir="auto" [innerHTML]="content() | wrapHtmlFigures | sanitizeHtml"></div>
    }
  `,
  styleUrl: './prose.scss',
  encapsulation: ViewEncapsulation.None,
  host: { class: 'prose', '[class.prose--touch]': 'isTouch' },
})
export class RteComponent {
  readonly content = input<string | null>();
  readonly isInline = input(false);

  protected readonly isTouch = injectIsTouch();
}
