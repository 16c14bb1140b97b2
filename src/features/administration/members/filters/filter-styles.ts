/** The fields of a filter that has several, one below the other. */
export const FILTER_STYLES = `
  :host {
    display: grid;
    grid-template-columns: minmax(0, 1fr);
    gap: var(--qor-space-3);
  }
`;
