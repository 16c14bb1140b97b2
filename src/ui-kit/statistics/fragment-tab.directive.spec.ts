/*
 * Runs the fragment tabs in a real router, on a page with a plain tab, the default and one that
 * may not navigate. Each test goes through `tap`, which opens the page at a fragment no tab has,
 * clicks a button by its label and returns the resulting address. The page records its active tabs
 * in the shared `active` array, which `tap` empties first.
 */
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { type CanDeactivateFn, Router, provideRouter } from '@angular/router';
import { RouterTestingHarness } from '@angular/router/testing';
import { of, throwError } from 'rxjs';
import { FragmentTabDirective } from './fragment-tab.directive';
import { FragmentTabsDirective } from './fragment-tabs.directive';

const active: (string | null)[] = [];

@Component({
  selector: 'qor-page',
  imports: [FragmentTabDirective, FragmentTabsDirective],
  template: `
    <div qorFragmentTabs (activeTabChange)="active.push($event)">
      <button qorFragmentTab tabId="paid">Paid</button>
      <button qorFragmentTab tabId="all" [isDefault]="true">All</button>
      <button qorFragmentTab tabId="locked" [canNavigate]="never">Locked</button>
    </div>
  `,
})
class PageComponent {
  protected readonly active = active;
  protected readonly never = () => false;
}

describe('FragmentTabDirective', () => {
  const tap = async (label: string, canDeactivate: CanDeactivateFn<unknown>[] = []) => {
    active.length = 0;
    TestBed.configureTestingModule({
      providers: [provideRouter([{ path: 'payments', component: PageComponent, canDeactivate }])],
    });
    const { routeNativeElement: page } = await RouterTestingHarness.create('/payments#elsewhere');
    [...(page?.querySelectorAll('button') ?? [])].find((button) => button.textContent === label)?.click();
    // The click handler is asynchronous and its promise is out of reach, so the guards and the
    // navigation get a few milliseconds to finish.
    await new Promise((resolve) => setTimeout(resolve, 5));
    return TestBed.inject(Router).url;
  };

  it('opens its section and tells which one is active', async () => {
    expect(await tap('Paid')).toBe('/payments#paid');
    // 'elsewhere' matches no tab, so the default 'all' comes first, then 'paid' after the click.
    expect(active).toEqual(['all', 'paid']);
  });

  it('stays when it may not navigate', async () => {
    expect(await tap('Locked')).toBe('/payments#elsewhere');
  });

  it.each([
    ['agrees', () => of(true), '/payments#paid'],
    ['refuses', () => Promise.resolve(false), '/payments#elsewhere'],
    ['fails later', () => throwError(() => new Error()), '/payments#elsewhere'],
    [
      'can’t judge',
      () => {
        // Thrown at once, which counts as consent, unlike the answer that fails later.
        throw new Error();
      },
      '/payments#paid',
    ],
  ] as [string, CanDeactivateFn<unknown>, string][])(
    'asks the guard of the page: it %s',
    async (_, guard, expected) => {
      // The first guard agrees each time, so a refusal by the second shows that all must agree.
      expect(await tap('Paid', [() => true, guard])).toBe(expected);
    },
  );
});
