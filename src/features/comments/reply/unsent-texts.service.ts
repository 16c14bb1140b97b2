import { Injectable } from '@angular/core';

/** Comments that were begun and not sent. Whatever happens to their page meanwhile, they are there when it comes back. */
@Injectable({ providedIn: 'root' })
export class UnsentTextsService {
  private readonly texts = new Map<string, string>();

  textOf(place: string): string {
    return this.texts.get(place) ?? '';
  }

  keep(place: string, text: string): void {
    if (text.trim()) this.texts.set(place, text);
    else this.texts.delete(place);
  }
}
