import { Component } from '@angular/core';
import { AtomDirective } from '@kit/atom/atom.directive';

/** Words within a text, in the colour of their atom. */
@Component({
  selector: 'qor-text[qorAtom]',
  template: `<ng-content />`,
  styles: `
    :host {
      color: var(--atom-color-text);
    }
  `,
  hostDirectives: [{ directive: AtomDirective, inputs: ['qorAtom'] }],
})
export class TextComponent {}
