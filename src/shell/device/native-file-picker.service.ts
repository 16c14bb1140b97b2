import { DOCUMENT, Injectable, inject } from '@angular/core';
import { Observable } from 'rxjs';
import type { FilePickerOptions, FilePickerService } from '@core/platform/file-picker.service';

/** Phones open their own file dialog for the web view, as browsers do. */
@Injectable({ providedIn: 'root' })
export class NativeFilePickerService implements FilePickerService {
  private readonly document = inject(DOCUMENT);

  pickFiles({ limit }: FilePickerOptions): Observable<readonly File[]> {
    return new Observable((subscriber) => {
      const input = this.document.createElement('input');
      input.type = 'file';
      input.multiple = limit !== 1;
      input.hidden = true;
      const finish = () => {
        subscriber.next([...(input.files ?? [])].slice(0, limit || undefined));
        subscriber.complete();
      };
      input.addEventListener('change', finish);
      input.addEventListener('cancel', finish);
      // Some browsers drop the dialog's answer when its input isn't a part of the page.
      this.document.body.append(input);
      input.click();
      return () => input.remove();
    });
  }
}
