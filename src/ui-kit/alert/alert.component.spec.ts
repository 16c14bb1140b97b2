import { provideHttpClient } from '@angular/common/http';
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Router, provideRouter } from '@angular/router';
import { provideI18nTesting } from '@core/i18n/testing/provide-i18n-testing';
import { VersatileButtonComponent } from '@kit/button/versatile-button.component';
import { GRAPHICS_CONFIGURATION } from '@kit/graphics/graphics-configuration.token';
import { VERSATILE_COMPONENTS_DEFINITIONS } from '@kit/versatile/versatile-components-definitions.token';
import { VersatileComponentsRootModule } from '@kit/versatile/versatile-components-root.module';
import { VersatileKind } from '@kit/versatile/versatile-kind';
import { AlertComponent } from './alert.component';

@Component({ template: `<button><ng-content /></button>` })
class PlainButtonComponent extends VersatileButtonComponent {
  protected focusHandler = vi.fn();
}

describe('AlertComponent', () => {
  async function create(inputs: Record<string, unknown>) {
    const fixture = TestBed.createComponent(AlertComponent);
    for (const [name, value] of Object.entries(inputs)) fixture.componentRef.setInput(name, value);
    await fixture.whenStable();
    const host = fixture.nativeElement as HTMLElement;
    const tap = async (selector: string): Promise<void> => {
      host.querySelector<HTMLElement>(selector)?.click();
      await fixture.whenStable();
    };
    return { host, tap };
  }

  beforeEach(() => {
    const definitions = { [VersatileKind.button]: () => Promise.resolve({ component: PlainButtonComponent }) };
    TestBed.configureTestingModule({
      imports: [VersatileComponentsRootModule.forRoot({ mode: 1 })],
      providers: [
        provideI18nTesting({ 'shared/actions.close.val': 'Close' }),
        provideHttpClient(),
        provideRouter([{ path: 'camp', component: PlainButtonComponent }]),
        { provide: GRAPHICS_CONFIGURATION, useValue: { deployUrl: '/graphics' } },
        { provide: VERSATILE_COMPONENTS_DEFINITIONS, useValue: definitions },
      ],
    });
  });

  it('shows markup in its texts as it was typed', async () => {
    const { host } = await create({ qorAtom: 'warning', heading: '<b>Bus</b>', content: '<i>7:15</i>' });

    expect(host.textContent.trim()).toMatch(/^<b>Bus<\/b>\s*<i>7:15<\/i>$/);
  });

  it('opens the link of an action, or else runs it', async () => {
    const action = vi.fn();
    const { tap } = await create({
      qorAtom: 'warning',
      actions: [
        { type: 'link', title: 'Camp', link: '/camp', action },
        { type: 'button', title: 'Later', action },
      ],
    });

    await tap('qor-link');
    expect(TestBed.inject(Router).url).toBe('/camp');
    expect(action).not.toHaveBeenCalled();

    await tap('qor-button button');
    expect(action).toHaveBeenCalledOnce();
  });

  it('goes when it is closed', async () => {
    const { host, tap } = await create({ qorAtom: 'danger', content: 'Too late', isDismissible: true });

    await tap('button');

    expect(host.textContent.trim()).toBe('');
  });
});
