import { fillRedactedPath } from '@core/lib/fill-redacted-path';

/** The fields that a field names, itself first. "@" stands for the indexes of the items around it. */
export function resolveRelatedPaths(path: string, names: readonly string[], parentPath = ''): string[] {
  const itemPaths = pathsOfItems(parentPath);
  const resolve = (name: string): string =>
    itemPaths.map((original) => fillRedactedPath({ placeholder: '@', original, redacted: name })).find(Boolean) ?? name;
  return [...new Set([path, ...names.map(resolve)])];
}

/** From the inside out: "children.1.bags.0", then "children.1". */
function pathsOfItems(path: string): string[] {
  const keys = path.split('.');
  return keys.flatMap((_, index) => (index % 2 ? keys.slice(0, index + 1).join('.') : [])).reverse();
}
