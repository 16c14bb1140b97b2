/** The address on another host: protocol and host name change, path, query and port stay. */
export function replaceUrlOrigin(url: string, base: string): string {
  if (URL.canParse(url) && URL.canParse(base)) {
    const { protocol, hostname } = new URL(base);
    return Object.assign(new URL(url), { protocol, hostname }).href;
  }
  return [...base.split('/').slice(0, 3), ...url.split('/').slice(3)].join('/');
}
