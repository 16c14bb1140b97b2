/** The fields of a chooser, one below the other. */
export const CHOOSER_STYLES = `
  form, fieldset {
    display: grid;
    grid-template-columns: minmax(0, 1fr);
    gap: var(--qor-space-4);
  }

  fieldset {
    margin: 0;
    padding: 0;
    border: 0;
  }
`;
