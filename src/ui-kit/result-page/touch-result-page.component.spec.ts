/*
 * Creates the touch page directly, without the shell that would load it, and checks its buttons in
 * the document. One button and a list of links go in; titles, clicks and the router's address are
 * compared. The button component is a plain one that draws its label alone, so the texts can be
 * compared exactly.
 */
import { provideHttpClient } from '@angular/common/http';
import { provideHttpClientTesting } from '@angular/common/http/testing';
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Router, provideRouter } from '@angular/router';
import { of } from 'rxjs';
import { VersatileButtonComponent } from '@kit/button/versatile-button.component';
import { VersatileMode } from '@kit/versatile/versatile-components-configuration.token';
import { VERSATILE_COMPONENTS_DEFINITIONS } from '@kit/versatile/versatile-components-definitions.token';
import { VersatileComponentsRootModule } from '@kit/versatile/versatile-components-root.module';
import { TouchResultPageComponent } from './touch-result-page.component';

@Component({ selector: 'qor-plain-button', template: '<ng-content />' })
class PlainButtonComponent extends VersatileButtonComponent {
  protected focusHandler = vi.fn();
}

describe('TouchResultPageComponent', () => {
  it('offers its buttons in order: a link leads to its page, any other runs its action', async () => {
    TestBed.configureTestingModule({
      imports: [VersatileComponentsRootModule.forRoot({ mode: VersatileMode.touch })],
      providers: [
        provideHttpClient(),
        provideHttpClientTesting(),
        provideRouter([{ path: 'clubs', children: [] }]),
        {
          provide: VERSATILE_COMPONENTS_DEFINITIONS,
          useValue: [() => Promise.resolve({ component: PlainButtonComponent })],
        },
      ],
    });
    const action = vi.fn();
    const fixture = TestBed.createComponent(TouchResultPageComponent);
    fixture.componentRef.setInput('illustration', '');
    fixture.componentRef.setInput('button', { title$: of('Again'), action });
    // Three cases in one list: a link with both url and action, an empty place, and a title with
    // neither. The empty place must leave no button, so three titles are expected, the single
    // button's first.
    fixture.componentRef.setInput('links', [
      { title$: of('My clubs'), url: '/clubs', action },
      null,
      { title$: of('Nothing') },
    ]);
    await fixture.whenStable();
    const page = fixture.nativeElement as HTMLElement;
    const buttons = [...page.querySelectorAll('qor-button')] as HTMLElement[];
    expect(buttons.map((button) => button.textContent?.trim())).toEqual(['Again', 'My clubs', 'Nothing']);
    // What hasn't been given leaves no empty element behind.
    expect(page.querySelector('qor-illustration, h1, .sub-title')).toBeNull();

    // Clicks all three, also the one that has nothing to do, which must not fail.
    for (const button of buttons) button.click();
    // Navigation ends later than the click, so the address can't be read at once.
    await fixture.whenStable();
    // The one call comes from Again. My clubs carries the same action, but its url goes first; a
    // second call would mean that both had run.
    expect(action).toHaveBeenCalledTimes(1);
    expect(TestBed.inject(Router).url).toBe('/clubs');
  });
});
