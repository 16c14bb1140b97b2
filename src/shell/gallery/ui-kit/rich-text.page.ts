/*
 * Shows HTML content in three ways: as a full block of rich text, as a short piece within a line,
 * and as a post whose links are swapped for a component. The texts are fixed strings, with the
 * long one built once when the module loads. The last example also passes rules that say which
 * elements to replace and how their parts reach the component.
 */
import { Component } from '@angular/core';
import { EmbeddableHtmlContentComponent } from '@kit/embeddable-html-content/embeddable-html-content.component';
import { ExternalLinkValueComponent } from '@kit/external-link-value/external-link-value.component';
import { RteComponent } from '@kit/rte/rte.component';
import { GalleryExampleComponent } from '../frame/gallery-example.component';

/**
 * Encoding matters twice here: a bare # in the colours would start a URL fragment, and the double
 * quotes would end the src attribute into which this string is placed.
 */
const PICTURE =
  'data:image/svg+xml,' +
  encodeURIComponent(
    '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 640 240"><path fill="#4f7d5a" d="M0 0h640v240H0z"/><path fill="none" stroke="#fff" stroke-width="4" d="M320 0v240M20 20h600v200H20zM260 120a60 60 0 1 0 120 0a60 60 0 1 0-120 0"/></svg>',
  );

/**
 * Gathers the kinds of markup the rich text has to cope with: lists nested three deep, web and
 * mail links, a picture, a quotation, a table and an embedded frame. PICTURE is inserted while
 * this string is built, so it must be declared above.
 */
const CLUB_DESCRIPTION = `
  <h2>Who we are</h2>
  <p>A club for <strong>everyone who likes to run after a ball</strong>, founded by <em>four neighbours</em> and one dog.
  Our hall stands by the river, and you find the way on
  <a href="https://riverside.example/directions">riverside.example/directions</a>.</p>
  <img src="${PICTURE}" alt="Our pitch from above">
  <h3>Before your first training</h3>
  <ol>
    <li>Write to <a href="mailto:coach@riverside.example">the coach</a>.</li>
    <li>Pack your bag:
      <ol><li>indoor shoes</li><li>a bottle<ol><li>water, please</li></ol></li></ol>
    </li>
    <li>Come ten minutes early.</li>
  </ol>
  <ul><li>Under-sevens: Monday</li><li>Under-nines: <s>Tuesday</s> Thursday</li></ul>
  <blockquote><p>I only came to bring my daughter. Now I keep the goal.</p></blockquote>
  <table><tbody><tr><th>Monday</th><td>17:00</td></tr><tr><th>Thursday</th><td>18:30</td></tr></tbody></table>
  <iframe src="https://video.example/embed/1" title="Our last tournament"></iframe>`;

@Component({
  selector: 'qor-gallery-rich-text',
  imports: [EmbeddableHtmlContentComponent, GalleryExampleComponent, RteComponent],
  template: `
    <qor-gallery-example heading="Rich text"><qor-rte [content]="clubDescription" /></qor-gallery-example>
    <qor-gallery-example heading="Within a line">
      Max wrote: <qor-rte [content]="comment" [isInline]="true" />
    </qor-gallery-example>
    <qor-gallery-example heading="With links that open through the app">
      <qor-embeddable-html-content [html]="post" [embeddableContent]="rules" />
    </qor-gallery-example>
  `,
})
export class RichTextPage {
  protected readonly clubDescription = CLUB_DESCRIPTION;
  /**
   * Has inline markup but no block element, which would break the line it is meant to sit in.
   */
  protected readonly comment = 'see you <strong>at nine</strong>, not at ten';
  protected readonly post =
    '<p>The table after the last round is <a href="https://riverside.example/table">on our web</a>.</p><p>Well played!</p>';
  /**
   * Maps a link to a component: for the anchor in `post`, the href goes to the input `value` and
   * the inner content, "on our web", to `displayValue`. The names are plain strings, so renaming
   * an input of the component means changing them here. The component is passed as a class, which
   * is why it is missing from the imports above.
   */
  protected readonly rules = [
    {
      selector: 'a[href]',
      component: { component: ExternalLinkValueComponent },
      htmlAttributesMapping: [{ htmlAttribute: 'href', componentInput: 'value' }],
      useInnerContentAsComponentInput: 'displayValue',
    },
  ];
}
