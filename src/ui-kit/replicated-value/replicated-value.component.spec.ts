/*
 * Follows two values under one SelectedReplicationService through three states: no language
 * chosen, one chosen by the page, and another chosen from a button's menu. The dropdown is
 * replaced by a stub that records the items it is given, so the test runs a menu item's action
 * without opening a menu. The list of languages comes from a subject, which lets the test decide
 * when it arrives.
 */
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { NEVER, Subject } from 'rxjs';
import { LanguagesApiService } from '@core/i18n/api/languages-api.service';
import { provideI18nTesting } from '@core/i18n/testing/provide-i18n-testing';
import { VersatileButtonComponent } from '@kit/button/versatile-button.component';
import { DROPDOWN_INITIALIZERS } from '@kit/dropdown/dropdown-initializers.token';
import type { DropdownItem } from '@kit/dropdown/dropdown-item';
import { DYNAMIC_CONTENT_VALUE_COMPONENTS } from '@kit/dynamic-content/dynamic-content-value-components.token';
import { DynamicContentValuesComponent } from '@kit/dynamic-content-values/dynamic-content-values.component';
import { TextValueComponent } from '@kit/text-value/text-value.component';
import { VersatileComponentsRootModule } from '@kit/versatile/versatile-components-root.module';
import { VERSATILE_COMPONENTS_DEFINITIONS } from '@kit/versatile/versatile-components-definitions.token';
import { VersatileKind } from '@kit/versatile/versatile-kind';
import { ReplicatedValueComponent } from './replicated-value.component';
import { SelectedReplicationService } from './selected-replication.service';

/**
 * Draws just its projected label, so the text read from a button is the id of the chosen language.
 */
@Component({ template: `<ng-content />` })
class PlainButtonComponent extends VersatileButtonComponent {
  protected focusHandler = vi.fn();
}

@Component({
  imports: [DynamicContentValuesComponent, ReplicatedValueComponent],
  providers: [SelectedReplicationService],
  template: `
    <qor-dynamic-content-values>
      <qor-replicated-value dataTypeName="String" [value]="{ en: 'Fee', cs: 'Poplatek' }" />
      <qor-replicated-value dataTypeName="String" [value]="{ en: 'Form' }" />
    </qor-dynamic-content-values>
  `,
})
class HostComponent {}

it('ReplicatedValueComponent switches the language of all values around it', async () => {
  const menus: (readonly DropdownItem[])[] = [];
  const definitions$ = new Subject<object[]>();
  // Each list of choices that a button hands over is kept; the dropdown itself never emits.
  const click = () => ({ setItems: (items: readonly DropdownItem[]) => menus.push(items), dropdown$: NEVER });
  const button = () => Promise.resolve({ component: PlainButtonComponent });
  TestBed.configureTestingModule({
    imports: [VersatileComponentsRootModule.forRoot({ mode: 1 })],
    providers: [
      provideI18nTesting({ 'shared/labels.not_set.val': 'not set' }),
      { provide: DROPDOWN_INITIALIZERS, useValue: { click } },
      { provide: VERSATILE_COMPONENTS_DEFINITIONS, useValue: { [VersatileKind.button]: button } },
      { provide: LanguagesApiService, useValue: { getMultilingualReplicationDefinitions: () => definitions$ } },
      {
        provide: DYNAMIC_CONTENT_VALUE_COMPONENTS,
        useValue: [
          { pattern: 'String', component: { component: TextValueComponent }, displayValueBehaviour: 'useIfAvailable' },
        ],
      },
    ],
  });
  const fixture = TestBed.createComponent(HostComponent);
  const read = async (): Promise<string[]> => {
    await fixture.whenStable();
    const values = (fixture.nativeElement as HTMLElement).querySelectorAll('qor-replicated-value');
    // Joins the texts of an element's children, the value and then the button, as in "Fee en".
    // Without children the result is an empty string.
    return [...values].map((value) => [...value.children].map((part) => part.textContent.trim()).join(' '));
  };
  // Without a selection there is no item, and neither value nor button is drawn.
  expect(await read()).toEqual(['', '']);

  // The host component provides the service for its own subtree, so it has to come from the
  // fixture's injector; the one of TestBed doesn't see it.
  const service = fixture.debugElement.injector.get(SelectedReplicationService);
  service.selectReplication('en');
  // A plain subject keeps nothing for later subscribers. The components have subscribed when they
  // were created, so this has to come after the first read.
  definitions$.next([{ replicationId: 'en' }, { replicationId: 'cs' }]);
  expect(await read()).toEqual(['Fee en', 'Form en']);

  // The newest list belongs to one of the two buttons. Which one doesn't matter, since both act on
  // the same service, and the choice has to reach both values.
  menus
    .at(-1)
    ?.find(({ title }) => title === 'cs')
    ?.action?.();
  // The second value has no entry for cs. It shows the text for a missing value and keeps its
  // button, so the way back to en stays open.
  expect(await read()).toEqual(['Poplatek cs', 'not set cs']);
});
