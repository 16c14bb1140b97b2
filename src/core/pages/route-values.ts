import { type Signal, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { ActivatedRoute } from '@angular/router';
import { distinctUntilChanged, map } from 'rxjs';

/** A number in the path of the page's address, such as that of ":teamId". Pages stay alive while it changes. */
export function routeNumber(name: string): Signal<number | undefined> {
  const value$ = inject(ActivatedRoute).paramMap.pipe(
    map((params) => Number(params.get(name)) || undefined),
    distinctUntilChanged(),
  );
  return toSignal(value$);
}

/** What follows "#" in the page's address, where `qor-fragment-tabs` writes the chosen tab. */
export function routeFragment(): Signal<string | null | undefined> {
  return toSignal(inject(ActivatedRoute).fragment);
}
