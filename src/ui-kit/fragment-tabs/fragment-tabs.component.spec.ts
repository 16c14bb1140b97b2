import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Router, provideRouter } from '@angular/router';
import { RouterTestingHarness } from '@angular/router/testing';
import { BehaviorSubject, NEVER, of } from 'rxjs';
import { VersatileKind } from '@kit/versatile/versatile-kind';
import { VERSATILE_COMPONENTS_DEFINITIONS } from '@kit/versatile/versatile-components-definitions.token';
import type { FragmentTabItem } from './fragment-tab-item';
import { FragmentTabsComponent } from './fragment-tabs.component';

const tab = (value: string, more: Partial<FragmentTabItem> = {}): FragmentTabItem => ({
  value,
  title$: of(value),
  ...more,
});

let tabs: FragmentTabItem[] | null;

@Component({ selector: 'qor-page', imports: [FragmentTabsComponent], template: `<qor-fragment-tabs [tabs]="tabs" />` })
class PageComponent {
  protected readonly tabs = tabs;
}

describe('FragmentTabsComponent', () => {
  // The toolkit scrolls to the marked tab; this document can't scroll.
  beforeAll(() => (Element.prototype.scrollTo = () => undefined));

  const open = async (address: string, shownTabs: FragmentTabItem[] | null = [tab('new'), tab('history')]) => {
    tabs = shownTabs;
    const neverLoaded = { [VersatileKind.badge]: () => new Promise(() => undefined) };
    TestBed.configureTestingModule({
      providers: [
        provideRouter([{ path: 'payments', component: PageComponent }]),
        { provide: VERSATILE_COMPONENTS_DEFINITIONS, useValue: neverLoaded },
      ],
    });
    const harness = await RouterTestingHarness.create(address);
    const settle = async () => {
      await new Promise((resolve) => setTimeout(resolve, 5));
      harness.detectChanges();
    };
    await settle();
    const segment = () => harness.routeNativeElement?.querySelector('ion-segment');
    const titles = () => [...(segment()?.querySelectorAll('.label') ?? [])].map((label) => label.textContent?.trim());
    return { settle, segment, titles };
  };

  it.each([
    ['/payments', 'new'],
    ['/payments#history', 'history'],
    ['/payments#elsewhere', 'elsewhere'],
  ])('marks the section of %s', async (address, expected) => {
    const { segment } = await open(address);
    expect(segment()?.value).toBe(expected);
    expect(TestBed.inject(Router).url).toBe(address);
  });

  it('leads to the chosen section of the same page', async () => {
    const { segment, settle } = await open('/payments?from=mail');
    segment()?.dispatchEvent(new CustomEvent('ionChange', { detail: { value: 'history' } }));
    await settle();
    await settle();
    expect(TestBed.inject(Router).url).toBe('/payments#history');
    expect(segment()?.value).toBe('history');
  });

  it.each([
    ['one section', [tab('new')]],
    ['two sections, one of them not available', [tab('new'), tab('history', { isAvailable$: of(false) })]],
    ['a section that has not answered yet', [tab('new'), tab('history'), tab('files', { isAvailable$: NEVER })]],
    ['no sections', null],
  ])('hides for %s', async (_, shownTabs) => {
    expect((await open('/payments', shownTabs)).segment()).toBeFalsy();
  });

  it('follows what becomes available', async () => {
    const isAvailable$ = new BehaviorSubject(false);
    const { titles, settle } = await open('/payments', [tab('new'), tab('history'), tab('files', { isAvailable$ })]);
    expect(titles()).toEqual(['new', 'history']);
    isAvailable$.next(true);
    await settle();
    expect(titles()).toEqual(['new', 'history', 'files']);
  });
});
