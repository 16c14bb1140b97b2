import { Component, inject, signal } from '@angular/core';
import { ButtonComponent } from '@kit/button/button.component';
import { touchComponentsDefinitions } from '@kit/versatile/touch-components-definitions';
import { VERSATILE_COMPONENTS_DEFINITIONS } from '@kit/versatile/versatile-components-definitions.token';
import { VersatileKind } from '@kit/versatile/versatile-kind';
import { GalleryExampleComponent } from '../frame/gallery-example.component';

class Line {
  recover!: () => void;
  readonly isRecovered = new Promise<void>((resolve) => (this.recover = resolve));
}

/** A hall without signal: the code of the button is on its way while the page goes on. */
@Component({
  selector: 'qor-gallery-late-code',
  imports: [ButtonComponent, GalleryExampleComponent],
  template: `
    <qor-gallery-example heading="The code of this button arrives late">
      <qor-button [isDisabled]="players() < 3" (click)="players.set(0)">
        {{ players() }} players
        @if (players() > 3) {
          and a goalkeeper
        }
      </qor-button>
    </qor-gallery-example>
    <qor-gallery-example heading="The page doesn't wait">
      <button (click)="players.set(players() + 1)">One more player</button>
      <button (click)="line.recover()">The code arrives</button>
    </qor-gallery-example>
  `,
  styles: `
    button {
      min-height: var(--qor-touch-target);
      padding: 0 var(--qor-space-4);
      border-radius: var(--qor-radius-m);
      background: var(--theme-soft);
      color: inherit;
    }
  `,
  providers: [
    Line,
    {
      provide: VERSATILE_COMPONENTS_DEFINITIONS,
      useFactory: (line: Line) => ({
        ...touchComponentsDefinitions,
        [VersatileKind.button]: () => line.isRecovered.then(touchComponentsDefinitions[VersatileKind.button]),
      }),
      deps: [Line],
    },
  ],
})
export class LateCodePage {
  protected readonly line = inject(Line);
  protected readonly players = signal(1);
}
