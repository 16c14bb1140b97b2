/** Joins an address and a path that may repeat a part of it: 'h/api/v2/' and 'api/v2/seasons' give 'h/api/v2/seasons'. */
export function joinUrlOverlapping(base: string, path: string): string {
  const baseSegments = base.replace(/\/+$/, '').split('/');
  const pathSegments = path.replace(/^\/+/, '').split('/');
  const overlap = baseSegments.indexOf(pathSegments[0]);
  return [...(overlap < 0 ? baseSegments : baseSegments.slice(0, overlap)), ...pathSegments].join('/');
}
