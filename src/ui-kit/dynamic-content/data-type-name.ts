const LIST_SUFFIX = /\[\]$/;

/** "Int[]" names a list of "Int"; a bare "Array" a list of anything. */
export function isListType(dataTypeName: string): boolean {
  return dataTypeName === 'Array' || LIST_SUFFIX.test(dataTypeName);
}

export function elementTypeOf(dataTypeName: string): string {
  return dataTypeName.replace(LIST_SUFFIX, '');
}
