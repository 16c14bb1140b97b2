import { Component, computed, inject, input } from '@angular/core';
import { DomSanitizer } from '@angular/platform-browser';
import { TranslocoPipe } from '@jsverse/transloco';

/** Whatever the web view can draw by itself; its own words where it can't. */
@Component({
  selector: 'qor-object-preview',
  imports: [TranslocoPipe],
  template: `
    @if (source(); as source) {
      <object [attr.aria-label]="'modules.files/labels.file_preview.val' | transloco" [data]="source">
        {{ 'modules.files/labels.file_preview_failed.val' | transloco }}
      </object>
    } @else {
      {{ 'modules.files/labels.file_preview_failed.val' | transloco }}
    }
  `,
  styles: `
    :host {
      display: block;
      width: 100%;
      height: 100%;
    }

    object {
      display: block;
      width: 100%;
      height: 100%;
      min-height: 50vh;
    }
  `,
})
export class ObjectPreviewComponent {
  private readonly sanitizer = inject(DomSanitizer);

  /** An address that the app has made itself. */
  readonly objectUrl = input<string | null>();

  protected readonly source = computed(() => {
    const url = this.objectUrl();
    return url?.startsWith('blob:') ? this.sanitizer.bypassSecurityTrustResourceUrl(url) : null;
  });
}
