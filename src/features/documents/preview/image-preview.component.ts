import { Component, computed, inject, input } from '@angular/core';
import { DomSanitizer } from '@angular/platform-browser';

@Component({
  selector: 'qor-image-preview',
  template: `<img alt="" [src]="source()" />`,
  styles: `
    :host {
      display: grid;
      place-items: center;
    }

    img {
      max-width: 100%;
      max-height: inherit;
      object-fit: contain;
    }
  `,
})
export class ImagePreviewComponent {
  private readonly sanitizer = inject(DomSanitizer);

  readonly objectUrl = input.required<string>();

  protected readonly source = computed(() => this.sanitizer.bypassSecurityTrustUrl(this.objectUrl()));
}
