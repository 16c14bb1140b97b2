import { Component } from '@angular/core';
import { AtomDirective } from '@kit/atom/atom.directive';

/** A short text on a rounded ground in the colour of its atom. */
@Component({
  selector: 'qor-content-pill[qorAtom]',
  template: `<ng-content />`,
  styles: `
    :host {
      display: inline-block;
      padding: 2px 8px;
      border-radius: 12px;
      background: var(--atom-color-fill);
      color: var(--atom-color-on-fill);
      font-size: var(--qor-text-s);
      font-weight: 600;
      line-height: 1.45;
      white-space: nowrap;
    }
  `,
  hostDirectives: [{ directive: AtomDirective, inputs: ['qorAtom'] }],
})
export class ContentPillComponent {}
