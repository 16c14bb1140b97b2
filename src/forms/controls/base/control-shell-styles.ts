/** A shell keeps the place of its control, and looks a little like it, until the control's code has arrived. */
export const CONTROL_SHELL_STYLES = `
  :host {
    display: block;
  }

  :host(:empty) {
    min-height: max(56px, 3.5rem);
    border-radius: var(--qor-radius-m);
    background: color-mix(in srgb, var(--ion-text-color) 4%, transparent);
  }
`;
