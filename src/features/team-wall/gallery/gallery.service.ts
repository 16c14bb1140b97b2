import { createGlobalPositionStrategy, createOverlayRef } from '@angular/cdk/overlay';
import { ComponentPortal } from '@angular/cdk/portal';
import { Injectable, Injector, inject } from '@angular/core';
import { Router } from '@angular/router';
import { from } from 'rxjs';
import { whileOnSamePage } from '@core/pages/while-on-same-page';
import { SecondTapService } from '@kit/overlay/second-tap.service';
import type { GalleryOptions } from './gallery-options';

/** Opens the pictures of a post above the whole app. */
@Injectable()
export class GalleryService {
  private readonly injector = inject(Injector);
  private readonly router = inject(Router);
  private readonly secondTaps = inject(SecondTapService);

  openGalleryOrImage(options: GalleryOptions): void {
    const content$ = from(import('./gallery-content.component')).pipe(whileOnSamePage(this.router));
    content$.subscribe(({ GalleryContentComponent }) => {
      const overlayRef = createOverlayRef(this.injector, {
        hasBackdrop: true,
        // The browser's top layer would cover notices.
        usePopover: false,
        backdropClass: 'qor-gallery-backdrop',
        disposeOnNavigation: true,
        panelClass: 'qor-gallery-panel',
        positionStrategy: createGlobalPositionStrategy(this.injector).centerHorizontally().centerVertically(),
      });
      const content = overlayRef.attach(new ComponentPortal(GalleryContentComponent, null, this.injector));
      const show = (shown: GalleryOptions): void => {
        content.setInput('options', shown);
        this.secondTaps.catch();
      };
      content.setInput('overlayRef', overlayRef);
      content.setInput('updateVisibleImage', show);
      show(options);
      overlayRef.detachments().subscribe(() => this.secondTaps.catch());
    });
  }
}
