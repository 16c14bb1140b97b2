/** The view of every shell: nothing but the control that is shown in its place. */
export const CONTROL_SHELL_TEMPLATE = `<ng-container
  [qorVersatileControlValueAccessorComponentRenderer]="versatileComponentLoader"
  [qorVersatileControlValueAccessorComponentRendererParentComponent]="this"
/>`;
