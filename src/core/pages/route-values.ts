import { type Signal, computed, effect, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { ActivatedRoute } from '@angular/router';
import { map } from 'rxjs';
import { ERROR_PAGE_URLS } from '@core/errors/error-page-urls';
import { FailureNavigationService } from '@core/http/failure-navigation.service';
import { RouteParamValidators } from './route-param-validators';

/**
 * The id of the record that the page is about, such as ":teamId" in its path. Pages stay alive while it changes. Where the
 * address has anything but a positive number, no record is asked for: the not-found page takes the place of the page.
 */
export function routeId(name: string): Signal<number | undefined> {
  const navigation = inject(FailureNavigationService);
  const text = toSignal(inject(ActivatedRoute).paramMap.pipe(map((params) => params.get(name))));
  const id = computed(() => {
    const value = text() ?? '';
    return RouteParamValidators.positiveNumber(value) ? Number(value) : undefined;
  });
  effect(() => {
    if (text() !== undefined && id() === undefined) navigation.open(ERROR_PAGE_URLS.notFound);
  });
  return id;
}

/** What follows "#" in the page's address, where `qor-fragment-tabs` writes the chosen tab. */
export function routeFragment(): Signal<string | null | undefined> {
  return toSignal(inject(ActivatedRoute).fragment);
}
