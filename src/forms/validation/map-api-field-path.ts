/** From the beginning of a path at the gateway to where those fields stand in the form. */
export type ApiFieldsMap = Readonly<Record<string, string>>;

/** The longest beginning that the map knows decides. */
export function mapApiFieldPath(path: string, fieldsMap: ApiFieldsMap = {}): string {
  const segments = path.split('.');
  for (let length = segments.length; length > 0; length--) {
    const beginning = segments.slice(0, length).join('.');
    if (Object.hasOwn(fieldsMap, beginning)) return [fieldsMap[beginning], ...segments.slice(length)].join('.');
  }
  return path;
}
