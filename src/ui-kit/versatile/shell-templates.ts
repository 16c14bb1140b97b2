/** The view of a shell: its implementation, once the code has arrived. */
export const SHELL_TEMPLATE = `
  <ng-container
    [qorVersatileComponentRenderer]="versatileComponentLoader"
    [qorVersatileComponentRendererParentComponent]="this"
  />
`;

/** For shells that show what the page has put between their tags. */
export const SHELL_WITH_CONTENT_TEMPLATE = `
  <ng-container
    [qorVersatileComponentRenderer]="versatileComponentLoader"
    [qorVersatileComponentRendererParentComponent]="this"
    [qorVersatileComponentRendererContentTpl]="content"
  />
  <ng-template #content><ng-content /></ng-template>
`;
