import { provideHttpClient } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import { DrawersRegisterService } from '@kit/drawers/drawers-register.service';
import { DrawersService } from '@kit/drawers/drawers.service';
import { GRAPHICS_CONFIGURATION } from '@kit/graphics/graphics-configuration.token';
import { VersatileComponentsRootModule } from '@kit/versatile/versatile-components-root.module';
import { type ObjectReference, ObjectReferenceValueComponent } from './object-reference-value.component';

describe('ObjectReferenceValueComponent', () => {
  const openDrawer = vi.fn();
  const MEMBER: ObjectReference = { type: 27, id: 100, name: 'Max Weaver', exists: true };

  async function show(value: ObjectReference, hasDrawers = true): Promise<HTMLElement> {
    TestBed.configureTestingModule({
      imports: [VersatileComponentsRootModule.forRoot({ mode: 1 })],
      providers: [
        provideHttpClient(),
        { provide: GRAPHICS_CONFIGURATION, useValue: { deployUrl: '/graphics' } },
        hasDrawers
          ? [
              { provide: DrawersService, useValue: { openDrawer } },
              { provide: DrawersRegisterService, useValue: { isDrawerRegistered: (type: number) => type === 27 } },
            ]
          : [],
      ],
    });
    const fixture = TestBed.createComponent(ObjectReferenceValueComponent);
    fixture.componentRef.setInput('value', value);
    await fixture.whenStable();
    return fixture.nativeElement as HTMLElement;
  }

  it('opens the drawer of the record', async () => {
    (await show(MEMBER)).querySelector<HTMLElement>('qor-link')?.click();

    expect(openDrawer).toHaveBeenCalledWith(27, { itemId: 100 });
  });

  it.each<[string, ObjectReference, boolean]>([
    ['that is gone', { ...MEMBER, exists: false }, true],
    ['without a drawer', { ...MEMBER, type: 34 }, true],
    ['where there are no drawers', MEMBER, false],
  ])('only names a record %s', async (_, value, hasDrawers) => {
    const host = await show(value, hasDrawers);

    expect(host.querySelector('qor-link')).toBeNull();
    expect(host.textContent.trim()).toBe('Max Weaver');
  });
});
