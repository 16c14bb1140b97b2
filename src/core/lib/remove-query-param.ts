/** The address without one query parameter; everything else stays as it is written. */
export function removeQueryParam(address: string, name: string): string {
  const [, path, query, fragment] = /^([^?#]*)(?:\?([^#]*))?(#.*)?$/s.exec(address) ?? [];
  if (query === undefined) return address;
  const kept = query.split('&').filter((entry) => !new URLSearchParams(entry).has(name));
  return path + (kept.length ? `?${kept.join('&')}` : '') + (fragment ?? '');
}
