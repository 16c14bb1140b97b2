import { Component } from '@angular/core';
import { AtomDirective } from '@kit/atom/atom.directive';

/** A short text on a rounded ground in the colour of its atom. */
@Component({
  selector: 'qor-content-pill[qorAtom]',
  template: `<ng-content />`,
  styles: `
    :host {
      display: inline-flex;
      flex: none;
      align-items: center;
      max-width: 100%;
      padding: 2px 8px;
      border-radius: 12px;
      background: var(--atom-color-fill);
      box-shadow: inset 0 0 0 1px color-mix(in srgb, var(--atom-color-on-fill) 12%, transparent);
      color: var(--atom-color-on-fill);
      font-size: var(--qor-text-s);
      font-weight: 600;
      line-height: 1.45;
      /* Takes a second line only where it is wider than all the room there is. */
      overflow-wrap: anywhere;
    }
  `,
  hostDirectives: [{ directive: AtomDirective, inputs: ['qorAtom'] }],
})
export class ContentPillComponent {}
