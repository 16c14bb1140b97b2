import { Pipe, type PipeTransform, inject } from '@angular/core';
import { type Observable, map, of } from 'rxjs';
import { QUIET_REQUEST } from '@core/http/quiet-request';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import { withoutPagination } from '@core/query/data-grid-modifiers';
import { SecretariatRequestCategoriesApiService } from '../api/secretariat-request-categories-api.service';
import type { SecretariatRequest } from '../records/secretariat-request';
import type { SecretariatRequestCategory } from '../records/secretariat-request-category';

/** What a request is about; null without a category, and for one that the club has given up. */
@Pipe({ name: 'secretariatRequestCategory$' })
export class SecretariatRequestCategoryPipe implements PipeTransform {
  private readonly categories = inject(SecretariatRequestCategoriesApiService);

  transform({ category_id }: SecretariatRequest): Observable<SecretariatRequestCategory | null> {
    if (!category_id) return of(null);
    return this.categories
      .getAll({ ...QUIET_REQUEST, options: createDataGridOptions(withoutPagination) })
      .pipe(map((categories) => categories.find(({ id }) => id === category_id) ?? null));
  }
}
