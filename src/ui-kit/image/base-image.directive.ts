import { Directive, HostAttributeToken, type Signal, computed, inject, input, output } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { DomSanitizer, type SafeResourceUrl } from '@angular/platform-browser';
import { EMPTY, type Observable, catchError, defer, map, of, repeat, switchMap, take, tap, throwIfEmpty } from 'rxjs';
import { REMOTE_ASSETS_CONFIGURATION } from '@core/environment/remote-assets-configuration.token';
import type { ImageSize } from '@core/files/api/images-api.service';
import { ImageFitMode } from '@core/files/image-fit-mode';
import type { ImageRecord } from '@core/files/records/image-record';
import { joinUrl } from '@core/lib/join-url';
import { RefreshableDirective } from '@kit/refresher/refreshable.directive';

export interface ImageRequest {
  imageId: number;
  fitMode?: ImageFitMode;
  size?: ImageSize;
}

/** What a request has brought; what it leaves open comes from the element itself, then from the fallback. */
interface Outcome {
  src?: SafeResourceUrl;
  alt?: string;
  fallbackSrc: string;
  fallbackAlt: string;
}

const NO_IMAGE_ASKED: Outcome = { fallbackSrc: '', fallbackAlt: '' };

/** Shows a picture of the gateway in an image element. Without one the element keeps what it was written with. */
@Directive()
export abstract class BaseImageDirective {
  private readonly sanitizer = inject(DomSanitizer);
  private readonly remoteAssetsUrl = inject(REMOTE_ASSETS_CONFIGURATION, { optional: true })?.url ?? '/';
  private readonly pulled$ = inject(RefreshableDirective, { optional: true })?.refreshSilent$ ?? EMPTY;
  private readonly ownSrc = inject(new HostAttributeToken('src'), { optional: true });
  private readonly ownAlt = inject(new HostAttributeToken('alt'), { optional: true });

  readonly imageId = input<number | null>();
  /** Pixels; without a width the picture comes as it is stored. */
  readonly width = input<number | null>();
  readonly height = input<number | null>();
  readonly imageModification = input<ImageFitMode | null>();
  readonly defaultImageSrc = input<string | null>();

  readonly isLoading = output<boolean>();

  private readonly outcome: Signal<Outcome | undefined> = toSignal(
    toObservable(computed(() => this.buildRequest())).pipe(
      switchMap((request) => (request ? this.loadUntilThere(request) : of(NO_IMAGE_ASKED))),
    ),
  );

  protected readonly shown = computed(() => {
    const outcome = this.outcome();
    if (!outcome) return { src: '', alt: '' };
    return {
      src: outcome.src ?? this.ownSrc ?? (this.defaultImageSrc() || outcome.fallbackSrc),
      alt: outcome.alt ?? this.ownAlt ?? outcome.fallbackAlt,
    };
  });

  protected abstract imageLoader(request: ImageRequest): Observable<ImageRecord>;

  private buildRequest(): ImageRequest | null {
    const imageId = this.imageId();
    const width = this.width();
    const height = this.height();
    if (!imageId) return null;
    if (!width) return { imageId };
    const fitMode = this.imageModification() ?? ImageFitMode.resize;
    return { imageId, fitMode, size: height ? { width, height } : { width } };
  }

  /** A row of a list stays when its page is pulled down: a picture that got lost has to ask again by itself. */
  private loadUntilThere(request: ImageRequest): Observable<Outcome> {
    return this.load(request).pipe(repeat({ delay: () => (this.outcome()?.src ? EMPTY : this.pulled$) }));
  }

  private load(request: ImageRequest): Observable<Outcome> {
    return defer(() => {
      this.isLoading.emit(true);
      return this.imageLoader(request);
    }).pipe(
      take(1),
      throwIfEmpty(),
      map(({ srcValue, name }) => ({
        ...NO_IMAGE_ASKED,
        src: this.sanitizer.bypassSecurityTrustResourceUrl(srcValue),
        alt: name ?? '',
      })),
      catchError(() =>
        of({ fallbackSrc: joinUrl(this.remoteAssetsUrl, 'images/placeholders/404.svg'), fallbackAlt: 'no image' }),
      ),
      tap({ complete: () => this.isLoading.emit(false) }),
    );
  }
}
