import {
  CUSTOM_ELEMENTS_SCHEMA,
  Component,
  type ElementRef,
  afterRenderEffect,
  computed,
  input,
  linkedSignal,
  model,
  output,
  viewChild,
} from '@angular/core';
import { Subject, debounceTime } from 'rxjs';
import { type SwiperContainer, register } from 'swiper/element';
import { Keyboard, Zoom } from 'swiper/modules';
import type { Swiper } from 'swiper/types';
import { ImagesApiModule } from '@core/files/api/images-api.module';
import { takeUntilDestroyed } from '@core/lib/take-until-destroyed';
import { ImageDirective } from '@kit/image/image.directive';
import { RemoteAssetPipe } from '@kit/pipes/remote-asset.pipe';
import type { GalleryOptions } from './gallery-options';

const QUIET_TIME = 200;
/** By then a picture that was let go has come to rest. */
const SETTLING_TIME = 400;

/** One picture at a time, to swipe through and look at closely. */
@Component({
  selector: 'qor-gallery-image-preview',
  imports: [ImageDirective, ImagesApiModule, RemoteAssetPipe],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  template: `
    <swiper-container init="false" #slider>
      @for (id of options().imageIds; track id) {
        <swiper-slide (click)="handleTap($event)">
          <div class="swiper-zoom-container">
            @if (isNear($index)) {
              <img
                alt=""
                qorImage
                [defaultImageSrc]="'images/placeholders/404-white.svg' | remoteAsset"
                [imageId]="id"
                [useGlobalImagesEndpoint]="!!options().useGlobalImagesEndpoint"
              />
            }
          </div>
        </swiper-slide>
      }
    </swiper-container>
  `,
  styles: `
    :host,
    swiper-container,
    swiper-slide {
      display: block;
      height: 100%;
    }

    /* Turns until the picture lies over it. */
    .swiper-zoom-container {
      display: grid;
      place-items: center;
      height: 100%;

      &::before {
        width: 48px;
        height: 48px;
        border: 4px solid rgb(255 255 255 / 25%);
        border-top-color: #fff;
        border-radius: 50%;
        grid-area: 1 / 1;
        animation: turn 1s linear infinite;
        content: '';
      }

      &:has(img[src]:not([src=''])) {
        &::before {
          display: none;
        }
      }
    }

    img {
      max-width: 100%;
      max-height: 100vh;
      grid-area: 1 / 1;
      user-select: none;
    }

    @keyframes turn {
      to {
        rotate: 1turn;
      }
    }
  `,
  host: {
    '(pointerup)': 'released$.next()',
    '(swiperslidechange)': 'handleSlideChange($any($event).detail[0])',
    '(swiperzoomchange)': 'handleZoom($any($event).detail)',
  },
})
export class GalleryImagePreviewComponent {
  private readonly slider = viewChild.required<ElementRef<SwiperContainer>>('slider');

  readonly options = input.required<GalleryOptions>();
  readonly isMenubarVisible = model(true);

  /** A tap beside the picture. */
  readonly closeGallery = output<GalleryOptions>();
  readonly visibleImageIdChange = output<number>();

  private readonly startIndex = computed(() => {
    const { imageIds, currentImageId } = this.options();
    return Math.max(0, imageIds.indexOf(currentImageId as number));
  });
  protected readonly visibleIndex = linkedSignal(() => this.startIndex());

  private readonly touched$ = new Subject<void>();
  protected readonly released$ = new Subject<void>();
  private isZoomed = false;

  constructor() {
    register();
    afterRenderEffect(() => this.start(this.options().imageIds.length, this.startIndex()));
    this.touched$
      .pipe(debounceTime(QUIET_TIME), takeUntilDestroyed())
      .subscribe(() => this.isMenubarVisible.update((isVisible) => !this.isZoomed && !isVisible));
    this.released$.pipe(debounceTime(SETTLING_TIME), takeUntilDestroyed()).subscribe(() => this.sharpen());
  }

  /** Pictures come when they or a neighbour are looked at. */
  protected isNear(index: number): boolean {
    const distance = Math.abs(index - this.visibleIndex());
    return distance <= 1 || distance === this.options().imageIds.length - 1;
  }

  protected handleTap({ target }: Event): void {
    if (target instanceof HTMLImageElement) this.touched$.next();
    else this.closeGallery.emit(this.options());
  }

  protected handleSlideChange({ realIndex }: Swiper): void {
    this.visibleIndex.set(realIndex);
    this.visibleImageIdChange.emit(this.options().imageIds[realIndex]);
  }

  protected handleZoom([, scale]: [Swiper, number]): void {
    this.isZoomed = scale !== 1;
    this.touched$.next();
  }

  /** The slider enlarges a picture on a layer of its own, where iPhones keep it as coarse as it was drawn before. */
  private sharpen(): void {
    for (const { style } of this.slider().nativeElement.querySelectorAll('img'))
      style.transform = style.transform.replace(/translate3d\([^)]*\)/, '');
  }

  private start(count: number, initialSlide: number): void {
    const element = this.slider().nativeElement;
    element.swiper?.destroy();
    Object.assign(element, {
      initialSlide,
      keyboard: { enabled: true },
      loop: count > 1,
      modules: [Keyboard, Zoom],
      slidesPerView: 1,
      zoom: { maxRatio: 4 },
    });
    element.initialize();
  }
}
