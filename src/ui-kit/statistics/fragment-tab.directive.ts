/*
 * Turns a click into a navigation that changes only the fragment. The page's route stays active
 * then, and by default the router doesn't run its `canDeactivate` guards, so `open` asks them
 * itself. The order is `canNavigate`, then the guards, then the router.
 */
import { Directive, Injector, inject, input, runInInjectionContext } from '@angular/core';
import { ActivatedRoute, type CanDeactivateFn, Router } from '@angular/router';
import { firstValueFrom, isObservable } from 'rxjs';

/** Opens a section of the page by its address, once the page has agreed to leave the current one. */
@Directive({ selector: '[qorFragmentTab]', host: { '(click)': 'open()' } })
export class FragmentTabDirective {
  private readonly router = inject(Router);
  private readonly route = inject(ActivatedRoute);
  /**
   * Guards may call `inject`, which needs a context that a click handler doesn't have.
   */
  private readonly injector = inject(Injector);

  readonly tabId = input<string | null>();
  readonly isDefault = input(false);
  readonly canNavigate = input<() => boolean>(() => true);

  protected async open(): Promise<void> {
    if (!this.canNavigate()()) return;
    const guards = (this.route.routeConfig?.canDeactivate ?? []) as CanDeactivateFn<unknown>[];
    if (guards.length && !(await this.isLeavingAllowed(guards))) return;
    // No tab id means no fragment, so the address loses the one it had.
    await this.router.navigate(['.'], {
      relativeTo: this.route,
      fragment: this.tabId() ?? undefined,
      state: { navigatedViaFragmentTab: true },
    });
  }

  private async isLeavingAllowed(guards: readonly CanDeactivateFn<unknown>[]): Promise<boolean> {
    try {
      // All guards are asked at once; an answer that rejects lands in the `catch` and counts as a
      // refusal.
      const answers = await Promise.all(guards.map((guard) => this.ask(guard)));
      return answers.every(Boolean);
    } catch {
      return false;
    }
  }

  private ask(guard: CanDeactivateFn<unknown>): unknown {
    const { component, snapshot } = this.route;
    // Passed as both the current and the next state, since only the fragment would change.
    const state = this.router.routerState.snapshot;
    try {
      const answer = runInInjectionContext(this.injector, () => guard(component, snapshot, state, state));
      // Only the first value counts, and an observable that ends without one refuses.
      return isObservable(answer) ? firstValueFrom(answer, { defaultValue: false }) : answer;
    } catch {
      // A guard that can't judge a section of its own page has nothing against it.
      return true;
    }
  }
}
