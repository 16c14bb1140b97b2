import { Directive, ElementRef, effect, inject, input } from '@angular/core';

/** Shows a picture from the phone without sending it anywhere, and lets go of it afterwards. */
@Directive({ selector: 'img[qorPickedImage]' })
export class PickedImageDirective {
  readonly qorPickedImage = input.required<File>();

  constructor() {
    const image = inject<ElementRef<HTMLImageElement>>(ElementRef).nativeElement;
    effect((onCleanup) => {
      const address = URL.createObjectURL(this.qorPickedImage());
      image.src = address;
      onCleanup(() => URL.revokeObjectURL(address));
    });
  }
}
