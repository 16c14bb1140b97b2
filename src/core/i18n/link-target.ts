/** Where a link of a text leads: an address, or a page of the app. */
export type LinkTarget =
  string | { url: string; target?: string } | { route: string | readonly string[]; target?: string };

export interface ResolvedLink {
  url?: string;
  route?: string | readonly string[];
  target?: string;
}

/** Bare addresses open beside the app. */
export function resolveLink(target: LinkTarget | null | undefined): ResolvedLink {
  return typeof target === 'string' ? { url: target, target: '_blank' } : { ...target };
}
