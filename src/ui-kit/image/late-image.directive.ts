import { Directive, signal } from '@angular/core';

/** Keeps the place of a picture empty until it has come. One that is lost never shows the browser's broken picture. */
@Directive({
  selector: 'img[qorLateImage]',
  host: {
    '[style.visibility]': "hasCome() ? null : 'hidden'",
    '(load)': 'hasCome.set(true)',
    '(error)': 'hasCome.set(false)',
  },
})
export class LateImageDirective {
  protected readonly hasCome = signal(false);
}
