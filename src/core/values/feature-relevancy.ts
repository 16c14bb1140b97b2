/** How a club uses an optional feature or field. */
export enum FeatureRelevancy {
  disabled = 0,
  required = 1,
  nullable = 2,
}

export function isFeatureEnabled(relevancy: number | null | undefined): boolean {
  return (relevancy ?? 0) > FeatureRelevancy.disabled;
}

export function isFeatureRequired(relevancy: number | null | undefined): boolean {
  return relevancy === FeatureRelevancy.required;
}
