import type { RouteParamValidator } from './route-param-validators';

/** What routes and links need of a page; its id is the translation key of its title. */
export interface PageDescriptor {
  readonly id: string;
  /** Path segments below the parent, placeholders written as ":name". */
  readonly relativePath: string;
  readonly paramValidators?: Readonly<Record<string, RouteParamValidator>>;
}

export type PageDescriptors = Readonly<Record<string, PageDescriptor>>;

/** The ids of a table of pages, under the same keys. */
export function pageIdsOf<T extends PageDescriptors>(pages: T): { readonly [K in keyof T]: T[K]['id'] } {
  return Object.fromEntries(Object.entries(pages).map(([key, { id }]) => [key, id])) as { [K in keyof T]: T[K]['id'] };
}
