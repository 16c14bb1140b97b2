import { Component, computed, inject, input } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { TinyColor } from '@ctrl/tinycolor';
import { of, switchMap } from 'rxjs';
import { RemoteIconPathService } from './remote-icon-path.service';

const BLACK = '000';

/** An icon that the club has chosen, as the gateway draws it. */
@Component({
  selector: 'qor-remote-icon',
  template: `
    @if (iconId() && path()) {
      <img [src]="path()" [alt]="iconId()" [style.width]="size()" [style.height]="size()" />
    }
  `,
  styles: `
    :host {
      display: flex;
      flex-direction: column;
      align-items: center;
      justify-content: center;
    }
  `,
})
export class RemoteIconComponent {
  private readonly paths = inject(RemoteIconPathService);

  /** A CSS length. */
  readonly size = input('100%');
  readonly iconId = input<string | null>();
  readonly color = input<string | null>();

  private readonly icon = computed(() => ({ iconId: this.iconId(), color: toIconColor(this.color()) }));

  protected readonly path = toSignal(
    toObservable(this.icon).pipe(
      switchMap(({ iconId, color }) => (iconId ? this.paths.getRemoteIconPath$(iconId, color) : of(null))),
    ),
  );
}

/** Six lower-case digits, so that one colour is fetched once however it is written. */
function toIconColor(color: string | null | undefined): string {
  return color ? new TinyColor(color).toHex() : BLACK;
}
