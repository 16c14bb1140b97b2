import type { ShortLinkAction } from './short-link-data';

/** The address in the app that a link leads to. */
export function resolveShortLinkRoute(action: ShortLinkAction): string {
  const path = action.params.reduce(
    (route, param) =>
      'variableName' in param ? route.replace(`:${param.variableName}`, () => asPathSegment(param.value)) : route,
    action.value,
  );
  return path + getDeepLinkActionUrlParams(action);
}

export function getDeepLinkActionUrlParams({ params }: ShortLinkAction): string {
  const query = new URLSearchParams(
    params.flatMap((param) => ('parameterName' in param ? [[param.parameterName, param.value]] : [])),
  );
  return query.size ? `?${query}` : '';
}

/** Links are made outside of the app: a value must not climb out of its route or name another host. */
function asPathSegment(value: string): string {
  if (value === '.' || value === '..') throw new Error(`Unexpected path segment "${value}".`);
  return encodeURIComponent(value);
}
