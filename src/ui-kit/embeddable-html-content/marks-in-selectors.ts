import type { KeptMarks } from '@kit/rte/sanitize-html';
import type { EmbeddableContentDefinition } from './embeddable-content-definition';

/** The names by which the rules find and read their elements; cleaning the text must not lose them. */
export function marksInSelectors(definitions: readonly EmbeddableContentDefinition[]): Required<KeptMarks> {
  const selectors = definitions.map(({ selector }) => selector).join(', ');
  const withoutAttributes = selectors.replace(/\[[^\]]*\]/g, ' ');
  const mapped = definitions.flatMap(({ htmlAttributesMapping = [] }) => htmlAttributesMapping);
  return {
    attributes: [...found(selectors, /\[\s*([\w-]+)/g), ...mapped.map(({ htmlAttribute }) => htmlAttribute)],
    classes: found(withoutAttributes, /\.([\w-]+)/g),
    tags: found(withoutAttributes, /(?<![\w.#:-])([a-z][\w-]*)/gi).map((name) => name.toLowerCase()),
  };
}

function found(text: string, pattern: RegExp): string[] {
  return [...text.matchAll(pattern)].map(([, name]) => name);
}
