import createDOMPurify from 'dompurify';
import { toWebAddress } from '@core/lib/to-web-address';
import { isVideoPlayer } from './video-players';

/** What a rule of embeddable content selects on, kept although rich text has no use for it. */
export interface KeptMarks {
  tags?: readonly string[];
  attributes?: readonly string[];
  classes?: readonly string[];
}

const TEXT_TAGS = 'a abbr b bdi bdo br cite code del dfn em i ins kbd mark q s samp small span strike strong sub sup u';
const BLOCK_TAGS = 'blockquote dd details div dl dt figcaption figure h1 h2 h3 h4 h5 h6 hr li ol p pre summary ul';
const TABLE_TAGS = 'caption col colgroup table tbody td tfoot th thead tr';
const TAGS = [TEXT_TAGS, BLOCK_TAGS, TABLE_TAGS].join(' ').split(' ');
/** They ask for what they show, wherever it lies. */
const MEDIA_TAGS = ['iframe', 'img'];

const ATTRIBUTES =
  'alt class colspan dir height href lang open reversed rowspan src start title type value width'.split(' ');

/** Never kept, whatever a rule selects on. */
const DANGEROUS_TAGS = 'base embed link math meta object script style svg template'.split(' ');
const DANGEROUS_ATTRIBUTE = /^on|^(?:style|srcdoc|srcset|formaction)$/i;

/** Classes of the app would let a text pose as a part of the app. */
const FIGURE_CLASS = 'rte-figure-wrapper';
const FRAME_LINK_CLASS = 'rte-frame-link';

/**
 * Video players run their scripts. Any other page only stands there: on some phones the scripts of every frame can call
 * the phone as the app does, and a form could ask for the password.
 */
const PLAYER_SANDBOX = 'allow-scripts allow-presentation allow-popups allow-same-origin allow-popups-to-escape-sandbox';
const FRAME_ATTRIBUTES = {
  allow: 'encrypted-media; picture-in-picture',
  allowfullscreen: '',
  loading: 'lazy',
};

const purifier = createDOMPurify(window);
/** For the hook, which knows nothing of the call that it serves. */
let keptClasses: readonly string[] = [];

purifier.addHook('afterSanitizeAttributes', (element) => {
  keepClasses(element, [FIGURE_CLASS, FRAME_LINK_CLASS, ...keptClasses]);
  if (element instanceof HTMLAnchorElement) openOutside(element);
  if (element instanceof HTMLImageElement) element.alt ||= '';
  if (element instanceof HTMLIFrameElement) confineFrame(element);
});

/** The HTML with nothing left in it that could run, cover the app or lead it away. */
export function sanitizeHtml(html: string, kept: KeptMarks = {}, hasMedia = true): string {
  keptClasses = kept.classes ?? [];
  return purifier.sanitize(html, {
    ALLOWED_TAGS: [...TAGS, ...(hasMedia ? MEDIA_TAGS : []), ...(kept.tags ?? [])],
    ALLOWED_ATTR: [...ATTRIBUTES, ...(kept.attributes ?? []).filter((name) => !DANGEROUS_ATTRIBUTE.test(name))],
    FORBID_TAGS: DANGEROUS_TAGS,
    ALLOW_DATA_ATTR: false,
  });
}

function keepClasses(element: Element, allowed: readonly string[]): void {
  const kept = [...element.classList].filter((name) => allowed.includes(name));
  if (kept.length) element.className = kept.join(' ');
  else element.removeAttribute('class');
}

/**
 * A web page never takes the app's place; mail and phone addresses open their own app anyway. An address that nobody
 * understands would lead to an empty page, and one without a site to a page of the app.
 */
function openOutside(anchor: HTMLAnchorElement): void {
  const address = toWebAddress(anchor.getAttribute('href') ?? '');
  if (!URL.canParse(address)) return anchor.removeAttribute('href');
  anchor.setAttribute('href', address);
  if (!/^https?:$/.test(anchor.protocol)) return;
  anchor.target = '_blank';
  anchor.rel = 'noopener noreferrer';
}

function confineFrame(frame: HTMLIFrameElement): void {
  const address = (frame.getAttribute('src') ?? '').replace(/^\/\//, 'https://');
  if (!/^https?:\/\//i.test(address) || !URL.canParse(address)) return frame.remove();
  frame.setAttribute('src', address);
  frame.title ||= new URL(address).hostname;
  frame.setAttribute('sandbox', isVideoPlayer(address) ? PLAYER_SANDBOX : '');
  for (const [name, value] of Object.entries(FRAME_ATTRIBUTES)) frame.setAttribute(name, value);
  if (!isVideoPlayer(address)) linkBelow(frame, address);
}

/** Whoever needs the whole page opens it outside. A text that was cleaned before has the link already. */
function linkBelow(frame: HTMLIFrameElement, address: string): void {
  const figure = frame.closest(`.${FIGURE_CLASS}`) ?? frame;
  if (figure.nextElementSibling?.className === FRAME_LINK_CLASS) return;
  const link = document.createElement('a');
  link.className = FRAME_LINK_CLASS;
  link.href = address;
  link.textContent = new URL(address).hostname;
  figure.after(link);
}
