import { Pipe, type PipeTransform } from '@angular/core';

/** Puts every embedded frame into a wrapper that gives it the proportions of a video. */
@Pipe({ name: 'wrapHtmlFigures' })
export class WrapHtmlFiguresPipe implements PipeTransform {
  static readonly wrapperReplaceValue = '<div class="rte-figure-wrapper">$&</div>';

  static htmlTagPattern(tagName: string): RegExp {
    return new RegExp(`<${tagName}(?:\\s[^>]*)?>.*?</${tagName}>`, 'g');
  }

  transform<T extends string | null | undefined>(html: T): T | string {
    return html
      ? html.replace(WrapHtmlFiguresPipe.htmlTagPattern('iframe'), WrapHtmlFiguresPipe.wrapperReplaceValue)
      : html;
  }
}
