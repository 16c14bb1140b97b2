import DOMPurify from 'dompurify';

/** Keeps what draws. A style sheet would reach the whole page that the drawing is put into. */
export function cleanSvg(markup: string): string {
  return DOMPurify.sanitize(markup, { USE_PROFILES: { svg: true, svgFilters: true }, FORBID_TAGS: ['style'] });
}
