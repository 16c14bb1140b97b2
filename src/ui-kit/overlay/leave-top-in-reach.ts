import { DOCUMENT, inject } from '@angular/core';

const LAYERS = ['ionModal', 'ionAlert', 'ionActionSheet', 'ionPopover'];

/**
 * Of all dialogs, sheets, questions and menus only the one on top can be read and reached. The toolkit sees to the page
 * beneath them alone. To be called once.
 */
export function leaveTopInReach(): void {
  const document = inject(DOCUMENT);
  let layers: readonly HTMLElement[] = [];
  const show = (shown: readonly HTMLElement[]): void => {
    layers = shown;
    for (const layer of layers) layer.inert = layer !== layers.at(-1);
  };
  for (const layer of LAYERS) {
    document.addEventListener(`${layer}WillPresent`, ({ target }) => show([...layers, target as HTMLElement]));
    document.addEventListener(`${layer}WillDismiss`, ({ target }) => show(layers.filter((other) => other !== target)));
  }
}
