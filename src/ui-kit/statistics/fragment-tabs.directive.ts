/*
 * Combines the fragment of the address with the tabs found inside the element and emits the id of
 * the active one, or null. It recomputes when the fragment changes or tabs come or go; ids and
 * defaults are read at that moment.
 */
import { DestroyRef, Directive, contentChildren, inject, input } from '@angular/core';
import { outputFromObservable, toObservable } from '@angular/core/rxjs-interop';
import { ActivatedRoute, Router } from '@angular/router';
import { combineLatest, map } from 'rxjs';
import { FragmentTabDirective } from './fragment-tab.directive';

/** Tells which of the tabs inside the address stands for. */
@Directive({ selector: '[qorFragmentTabs]' })
export class FragmentTabsDirective {
  private readonly router = inject(Router);
  private readonly route = inject(ActivatedRoute);
  /**
   * `descendants` finds tabs nested in other elements, as in the statistics bar, where each sits
   * in its figure.
   */
  private readonly tabs = contentChildren(FragmentTabDirective, { descendants: true });

  /** Leaves no trace in the address when the tabs go. */
  readonly resetOnDestroy = input(false);

  readonly activeTabChange = outputFromObservable(
    combineLatest([this.route.fragment, toObservable(this.tabs)]).pipe(
      map(([fragment, tabs]) => {
        // A match wins over the default: with a default 'all', '#paid' gives 'paid' and
        // '#elsewhere' gives 'all'.
        const active = tabs.find((tab) => tab.tabId() === fragment) ?? tabs.find((tab) => tab.isDefault());
        return active?.tabId() ?? null;
      }),
    ),
  );

  constructor() {
    inject(DestroyRef).onDestroy(() => {
      if (this.resetOnDestroy()) void this.router.navigate(['.'], { relativeTo: this.route, fragment: '' });
    });
  }
}
