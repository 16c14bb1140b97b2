import { Component, inject } from '@angular/core';
import { TranslocoPipe } from '@jsverse/transloco';
import { ButtonComponent } from '@kit/button/button.component';
import { closeByBackButton } from '@kit/overlay/back-button';
import { CloseBarcodeService } from './close-barcode.service';

/** Lies over the camera's picture: what to do, and the way back. */
@Component({
  selector: 'qor-barcode-scanner-overlay',
  imports: [ButtonComponent, TranslocoPipe],
  template: `
    <div class="frame" aria-hidden="true"></div>
    <div class="panel">
      <p role="status">{{ 'modules.club_manager/new_club.actions.scan_qr.desc' | transloco }}</p>
      <qor-button (click)="handleHideButtonClick()">{{ 'shared/actions.abort.val' | transloco }}</qor-button>
    </div>
  `,
  styles: `
    :host {
      display: flex;
      flex-direction: column;
      height: 100%;
    }

    .frame {
      flex: 1;
      margin: calc(var(--qor-space-6) + env(safe-area-inset-top)) var(--qor-space-6) var(--qor-space-6);
      border: 3px solid rgb(255 255 255 / 85%);
      border-radius: var(--qor-radius-l);
      box-shadow: 0 0 0 100vmax rgb(0 0 0 / 45%);
    }

    .panel {
      position: relative;
      padding: var(--qor-space-5) var(--qor-space-4) calc(var(--qor-space-4) + env(safe-area-inset-bottom));
      border-radius: var(--qor-radius-l) var(--qor-radius-l) 0 0;
      background: var(--ion-background-color-step-50, var(--theme-color-basic));
      color: var(--theme-color-basic-contrast);
      text-align: center;
    }

    p {
      margin-bottom: var(--qor-space-4);
    }
  `,
})
export class BarcodeScannerOverlayComponent {
  private readonly closeBarcode = inject(CloseBarcodeService);

  constructor() {
    closeByBackButton(() => this.handleHideButtonClick());
  }

  protected handleHideButtonClick(): void {
    this.closeBarcode.closeScanner$.next();
  }
}
