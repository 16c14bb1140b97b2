import { Injectable } from '@angular/core';

export type TranslationVariables = Record<string, unknown>;

/** Variables that every text may use, such as the club's name. */
@Injectable({ providedIn: 'root' })
export class ExtraTranslationsVariablesService {
  private variables: TranslationVariables = {};

  setExtraTranslationsVariables(variables: object): void {
    this.variables = { ...variables };
  }

  getExtraTranslationsVariables(): TranslationVariables {
    return { ...this.variables };
  }
}
