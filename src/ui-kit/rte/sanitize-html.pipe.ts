import { Pipe, type PipeTransform, inject } from '@angular/core';
import { DomSanitizer, type SafeHtml } from '@angular/platform-browser';
import { sanitizeHtml } from './sanitize-html';

/** HTML of the gateway, ready to be bound as the inner HTML of an element. */
@Pipe({ name: 'sanitizeHtml' })
export class SanitizeHtmlPipe implements PipeTransform {
  private readonly sanitizer = inject(DomSanitizer);

  transform(html: string | null | undefined): SafeHtml | null | undefined {
    return html ? this.sanitizer.bypassSecurityTrustHtml(sanitizeHtml(html)) : html;
  }
}
