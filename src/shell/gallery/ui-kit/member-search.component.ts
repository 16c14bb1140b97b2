/*
 * Searches a fixed list of names in memory for the kit's fulltext listbox. The base class and the
 * shared template do the drawing, while this class supplies the starting options, the matches for
 * a keyword and the mapping of a name to an option. It provides itself under FULLTEXT_LISTBOX with
 * useExisting, so whoever injects the token gets this same instance; forwardRef is needed because
 * the decorator runs before the class name is ready.
 */
import { Component, forwardRef } from '@angular/core';
import { type Observable, of } from 'rxjs';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import type { DataGridOptions } from '@core/query/data-grid-options';
import { type PagedResponse, emptyPagedResponse } from '@core/query/paged-response';
import { BaseFulltextListboxComponent } from '@kit/fulltext-listbox/base-fulltext-listbox.component';
import { FULLTEXT_LISTBOX, type FulltextListboxHost } from '@kit/fulltext-listbox/fulltext-listbox-host.token';
import type { ListboxOption } from '@kit/fulltext-listbox/listbox-option';
import { SHELL_TEMPLATE } from '@kit/versatile/shell-templates';
import { VersatileComponentRendererDirective } from '@kit/versatile/versatile-component-renderer.directive';

const MEMBERS = ['Anna Baker', 'Annabel Weaver', 'Joanna Miller', 'Max Weaver'];

/** Finds one member among many. */
@Component({
  selector: 'qor-gallery-member-search',
  imports: [VersatileComponentRendererDirective],
  template: SHELL_TEMPLATE,
  providers: [{ provide: FULLTEXT_LISTBOX, useExisting: forwardRef(() => MemberSearchComponent) }],
})
export class MemberSearchComponent extends BaseFulltextListboxComponent implements FulltextListboxHost<string> {
  readonly getInitialDataGridOptions = createDataGridOptions;

  /**
   * Answers at once and in one piece, since `of` emits synchronously and then completes.
   */
  loadItems$({ fulltextSearchKeyword }: DataGridOptions): Observable<PagedResponse<string>> {
    // Both sides are lowercased and the match may sit anywhere: "ann" finds the first three names,
    // the third by its middle, but not the fourth. An empty keyword matches the whole list.
    const wanted = String(fulltextSearchKeyword).toLowerCase();
    // The spread fills in the other fields of a page, and data must come after it to replace the
    // empty one.
    return of({ ...emptyPagedResponse, data: MEMBERS.filter((name) => name.toLowerCase().includes(wanted)) });
  }

  /**
   * One name is disabled on purpose, so a search for "ann" gives two options to choose and one
   * that is blocked.
   */
  mapItemToOption(name: string): ListboxOption<string> {
    return { label: name, value: name, isDisabled: name === 'Joanna Miller' };
  }
}
