import { Pipe, type PipeTransform } from '@angular/core';
import { type PathParams, fillPathParams } from '@core/lib/fill-path-params';
import type { BasicPage } from './basic-page';

/** The address of a page with its placeholders filled; null without a page. */
@Pipe({ name: 'pageLink' })
export class PageLinkPipe implements PipeTransform {
  transform(page: BasicPage | null | undefined, params?: PathParams): string | null {
    return page ? fillPathParams(page.absolutePath, params) : null;
  }
}
