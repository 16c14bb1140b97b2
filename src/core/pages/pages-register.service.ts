import { ErrorHandler, Injectable, inject } from '@angular/core';
import { type Observable, combineLatest, isObservable, map, of } from 'rxjs';
import { DebugError } from '@core/errors/debug-error';
import type { BasicPage } from './basic-page';

/** All pages of the app by id, in the order in which they were registered. */
@Injectable({ providedIn: 'root' })
export class PagesRegisterService {
  private readonly errorHandler = inject(ErrorHandler);
  private readonly pages = new Map<string, BasicPage>();

  registerPages(pages: readonly BasicPage[]): void {
    for (const page of pages) {
      const registeredPage = this.pages.get(page.id);
      if (!registeredPage) this.pages.set(page.id, page);
      else {
        this.errorHandler.handleError(
          new DebugError('[PagesRegister]: Page is already registered.', {
            pageId: page.id,
            registeredPage,
            newPage: page,
          }),
        );
      }
    }
  }

  /** The page, whether the member may open it or not. */
  getRawPage(id: string): BasicPage | null {
    return this.pages.get(id) ?? null;
  }

  /** The page while the member may open it, else null. */
  get(id: string): Observable<BasicPage | null> {
    const page = this.getRawPage(id);
    return this.resolvePageAvailability(page).pipe(map((isAvailable) => (isAvailable ? page : null)));
  }

  resolvePageAvailability(page: BasicPage | null | undefined): Observable<boolean> {
    if (!page) return of(false);
    return isObservable(page.isAvailable$) ? page.isAvailable$ : of(true);
  }

  getAllRawPages(): Map<string, BasicPage> {
    return new Map(this.pages);
  }

  getAllPages(): Observable<Map<string, BasicPage>> {
    return this.getPages(...this.pages.keys()).pipe(map((pages) => new Map(pages.map((page) => [page.id, page]))));
  }

  /** Those of the pages that the member may open, in the order of the ids. */
  getPages(...ids: readonly string[]): Observable<BasicPage[]> {
    if (!ids.length) return of([]);
    return combineLatest(ids.map((id) => this.get(id))).pipe(map((pages) => pages.filter((page) => page !== null)));
  }

  getAllUrls(): string[] {
    return [...this.pages.values()].map((page) => page.absolutePath);
  }

  /** The first page whose path has the form of the address; query and fragment don't count. */
  findPageByAbsolutePath(url: string): BasicPage | null {
    const [path] = url.split(/[#;?]/, 1);
    return [...this.pages.values()].find((page) => pathPattern(page.absolutePath).test(path)) ?? null;
  }
}

function pathPattern(absolutePath: string): RegExp {
  const parts = absolutePath.split(/:\w+/).map((text) => text.replace(/[.*+?^${}()|[\]\\]/g, '\\$&'));
  return new RegExp(`^${parts.join('[a-zA-Z0-9-]+')}$`);
}
