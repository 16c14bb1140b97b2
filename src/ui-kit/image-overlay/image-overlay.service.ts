import { createGlobalPositionStrategy, createOverlayRef } from '@angular/cdk/overlay';
import { ComponentPortal } from '@angular/cdk/portal';
import { Injectable, Injector, SecurityContext, inject } from '@angular/core';
import { DomSanitizer, type SafeValue } from '@angular/platform-browser';
import { LoadingController } from '@ionic/angular/loading-controller';
import { SecondTapService } from '@kit/overlay/second-tap.service';
import { ImageOverlayContentComponent } from './image-overlay-content.component';

/** Shows one picture as large as the screen allows, above everything else. */
@Injectable({ providedIn: 'root' })
export class ImageOverlayService {
  private readonly injector = inject(Injector);
  private readonly sanitizer = inject(DomSanitizer);
  private readonly veils = inject(LoadingController);
  private readonly secondTaps = inject(SecondTapService);

  /** The name says what the picture shows. */
  openImageOverlay(image: string | SafeValue, name?: string): void {
    // A veil that was over the page gives the focus back when it has gone.
    const isUncovered = this.veils.getTop().then((veil) => veil?.onDidDismiss());
    void isUncovered.then(() => this.show(image, name));
  }

  private show(image: string | SafeValue, name?: string): void {
    const overlayRef = createOverlayRef(this.injector, {
      hasBackdrop: true,
      // The browser's top layer would cover notices.
      usePopover: false,
      backdropClass: 'qor-image-overlay-content-backdrop',
      positionStrategy: createGlobalPositionStrategy(this.injector).centerHorizontally().centerVertically(),
    });
    const content = overlayRef.attach(new ComponentPortal(ImageOverlayContentComponent, null, this.injector));
    const imageSrc = typeof image === 'string' ? image : this.sanitizer.sanitize(SecurityContext.URL, image);
    content.setInput('imageSrc', imageSrc);
    content.setInput('name', name);
    content.setInput('overlayRef', overlayRef);
    this.secondTaps.catch();
    overlayRef.detachments().subscribe(() => this.secondTaps.catch());
  }
}
