import { NgTemplateOutlet } from '@angular/common';
import { Component, computed, inject, input, signal } from '@angular/core';
import { LocationService } from '@core/platform/location.service';
import type { Banner } from '@core/records/banner';
import { ImageDirective } from '@kit/image/image.directive';
import { IsBannerInstancePipe } from './is-banner-instance.pipe';

/** A banner of the club, or a sketch of one that isn't saved yet. */
@Component({
  selector: 'qor-banner',
  imports: [ImageDirective, IsBannerInstancePipe, NgTemplateOutlet],
  template: `
    @if (banner(); as banner) {
      @if (banner.image_id) {
        <div [class]="'banner banner--' + (banner.placement ?? 'unknown')">
          @if ((banner | isBannerInstance) && banner.click_url) {
            <a [href]="banner.click_url" [title]="banner.title ?? ''" (click)="open($event, banner)">
              <ng-container [ngTemplateOutlet]="picture" />
            </a>
          } @else {
            <ng-container [ngTemplateOutlet]="picture" />
          }
        </div>
        <ng-template #picture>
          <img qorImage src="" alt="" [imageId]="banner.image_id" (load)="hasPicture.set(true)" />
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
  private readonly location = inject(LocationService);

  protected readonly hasPicture = signal(false);

  readonly banner = input<Banner | (Pick<Banner, 'image_id' | 'placement'> & Partial<Banner>) | null>();

  /** The picture, and with it the height, is still to come. */
  readonly isLoading = computed(() => !!this.banner()?.image_id && !this.hasPicture());

  protected open(event: Event, banner: Pick<Banner, 'click_url' | 'openInNewWindow'>): void {
    event.preventDefault();
    this.location.openLink(banner.click_url ?? '', banner.openInNewWindow ? '_blank' : '_self');
  }
}
