import { provideHttpClient } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import { BehaviorSubject, of } from 'rxjs';
import { provideI18nTesting } from '@core/i18n/testing/provide-i18n-testing';
import { GRAPHICS_CONFIGURATION } from '@kit/graphics/graphics-configuration.token';
import { TextValueComponent } from '@kit/text-value/text-value.component';
import { VersatileComponentsRootModule } from '@kit/versatile/versatile-components-root.module';
import type { DynamicValueListItem } from './dynamic-value-list-item';
import { TouchDynamicValueListComponent } from './touch-dynamic-value-list.component';

describe('TouchDynamicValueListComponent', () => {
  async function show(...rows: Partial<DynamicValueListItem>[]) {
    TestBed.configureTestingModule({
      imports: [VersatileComponentsRootModule.forRoot({ mode: 1 })],
      providers: [
        provideI18nTesting({ 'shared/labels.not_set.val': 'not set' }),
        provideHttpClient(),
        { provide: GRAPHICS_CONFIGURATION, useValue: { deployUrl: '/graphics' } },
      ],
    });
    const fixture = TestBed.createComponent(TouchDynamicValueListComponent);
    const host = fixture.nativeElement as HTMLElement;
    fixture.componentRef.setInput('heading', 'Contact');
    fixture.componentRef.setInput('dynamicContentValues', { text: { component: TextValueComponent } });
    fixture.componentRef.setInput(
      'values',
      rows.map((row) => ({ type: 'text', label$: of('Name'), params: { value: 'Max' }, ...row })),
    );
    /** The heading settles a moment after the rows. */
    const read = async (): Promise<string> => {
      await fixture.whenStable();
      await new Promise((resolve) => setTimeout(resolve, 5));
      await fixture.whenStable();
      return [...host.querySelectorAll('qor-list-heading, ion-item')]
        .map((line) => line.textContent.replace(/\s+/g, ' ').trim())
        .join(' | ');
    };
    return { host, read };
  }

  it('leaves out rows without a value, and the heading with the last of them', async () => {
    expect(await (await show({ params: { value: null } })).read()).toBe('');
  });

  it('shows a missing value that matters', async () => {
    const { read } = await show({}, { params: { value: null }, isEmptyValueVisible: true });

    expect(await read()).toBe('Contact | NameMax | Namenot set');
  });

  it('tells a label before its value, also where it stands below', async () => {
    expect(await (await show({ labelPosition: 'bottom' })).read()).toBe('Contact | NameMax');
  });

  it('shows a row once it is available', async () => {
    const isAvailable$ = new BehaviorSubject(false);
    const { read } = await show({ isAvailable$ });
    expect(await read()).toBe('');

    isAvailable$.next(true);
    expect(await read()).toBe('Contact | NameMax');
  });

  it('runs the action of a row that is tapped anywhere', async () => {
    const action = vi.fn();
    const { host, read } = await show({ action });
    await read();

    host.querySelector<HTMLElement>('ion-item')?.click();

    expect(action).toHaveBeenCalledOnce();
  });
});
