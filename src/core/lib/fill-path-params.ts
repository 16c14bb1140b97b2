export type PathParams = string | number | Record<string, string | number>;

/** Fills the colon-name placeholders of a path: 'members/:id' with 5 gives 'members/5'. */
export function fillPathParams(path: string, params?: PathParams | null): string {
  const placeholders = path.match(/:\w+/g) ?? [];

  if (params === undefined || params === null) {
    if (!placeholders.length) return path;
  } else if (typeof params !== 'object') {
    if (placeholders.length === 1) return path.replace(/:\w+/, () => String(params));
  } else {
    const names = placeholders.map((placeholder) => placeholder.slice(1));
    if (Object.keys(params).length === names.length && names.every((name) => name in params)) {
      return path.replace(/:(\w+)/g, (_, name: string) => String(params[name]));
    }
  }

  const given = typeof params === 'object' ? JSON.stringify(params) : String(params);
  throw new Error(
    `Bad implementation\n Provided param values '${given}',\n Path requires params '${placeholders.join(',')}'`,
  );
}
