import { NgTemplateOutlet } from '@angular/common';
import { Component, Injector, afterNextRender, computed, inject, input, linkedSignal } from '@angular/core';
import type { Banner } from '@core/records/banner';
import { ImageDirective } from '@kit/image/image.directive';
import { IsBannerInstancePipe } from './is-banner-instance.pipe';

type ShownBanner = Banner | (Pick<Banner, 'image_id' | 'placement'> & Partial<Banner>);

/** A banner of the club, or a sketch of one that isn't saved yet. */
@Component({
  selector: 'qor-banner',
  imports: [ImageDirective, IsBannerInstancePipe, NgTemplateOutlet],
  template: `
    @if (banner(); as banner) {
      @if (banner.image_id && picture() !== 'lost') {
        <div [class]="'banner banner--' + (banner.placement ?? 'unknown')">
          @if ((banner | isBannerInstance) && banner.click_url) {
            <a
              [href]="banner.click_url"
              [target]="banner.openInNewWindow ? '_blank' : '_self'"
              [title]="banner.title ?? ''"
            >
              <!-- The title is the name of the link, where there is one. -->
              <span [attr.aria-hidden]="!!banner.title || null"><ng-container [ngTemplateOutlet]="picture" /></span>
            </a>
          } @else {
            <ng-container [ngTemplateOutlet]="picture" />
          }
        </div>
        <ng-template #picture>
          <img qorImage src="" alt="" [imageId]="banner.image_id" (isLoading)="follow($event, image)" #image />
        </ng-template>
      }
    }
  `,
  styles: `
    :host {
      display: block;
      user-select: none;
    }

    a {
      display: block;
      width: fit-content;
      max-width: 100%;
      margin-inline: auto;
      border-radius: var(--qor-radius-m);
    }

    img {
      display: block;
      max-width: 100%;
      height: auto;
      margin-inline: auto;
      border-radius: var(--qor-radius-m);
      pointer-events: none;
    }
  `,
})
export class BannerComponent {
  private readonly injector = inject(Injector);

  readonly banner = input<ShownBanner | null>();

  /** One that is lost leaves no gap, and is asked for again with the next news about the banner. */
  protected readonly picture = linkedSignal<ShownBanner | null | undefined, 'awaited' | 'shown' | 'lost'>({
    source: this.banner,
    computation: (banner, previous) => {
      const isSame = previous?.source?.image_id === banner?.image_id;
      return isSame && previous?.value === 'shown' ? 'shown' : 'awaited';
    },
  });

  /** The picture, and with it the height, is still to come. */
  readonly isLoading = computed(() => !!this.banner()?.image_id && this.picture() === 'awaited');

  /** The element has its picture with the next drawing; only then is it certain that it is one. */
  protected follow(isLoading: boolean, image: HTMLImageElement): void {
    if (isLoading) return;
    const look = () =>
      image.decode().then(
        () => this.picture.set('shown'),
        () => this.picture.set('lost'),
      );
    afterNextRender(look, { injector: this.injector });
  }
}
