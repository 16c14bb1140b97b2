import { TestBed } from '@angular/core/testing';
import { INTERNATIONALIZATION_CONFIGURATION } from '@core/i18n/internationalization-configuration.token';
import { LocationService } from '@core/platform/location.service';
import { FullAddress } from '@core/records/full-address';
import { VersatileComponentsRootModule } from '@kit/versatile/versatile-components-root.module';
import { FullAddressValueComponent } from './full-address-value.component';

const HOME = {
  street: 'Main Street 12',
  postal_code: '10000',
  city: 'Praha',
  country_id: 'cz',
  country_name: 'Czechia',
};

describe('FullAddressValueComponent', () => {
  const openMap = vi.fn();

  async function show(address: object, defaultCountryId?: string): Promise<HTMLElement> {
    TestBed.configureTestingModule({
      imports: [VersatileComponentsRootModule.forRoot({ mode: 1 })],
      providers: [
        { provide: LocationService, useValue: { openMap } },
        { provide: INTERNATIONALIZATION_CONFIGURATION, useValue: { defaultCountryId } },
      ],
    });
    const fixture = TestBed.createComponent(FullAddressValueComponent);
    fixture.componentRef.setInput('value', new FullAddress(address));
    await fixture.whenStable();
    return fixture.nativeElement as HTMLElement;
  }

  it.each([
    [HOME, undefined, ['Main Street 12', '10000 Praha', 'Czechia']],
    [HOME, 'cz', ['Main Street 12', '10000 Praha']],
    [{ city: 'Praha', country_name: 'Czechia' }, undefined, ['Praha']],
    [{}, undefined, []],
  ])('writes %j at home in %s', async (address, defaultCountryId, lines) => {
    const host = await show(address, defaultCountryId);
    expect([...host.querySelectorAll('span')].map(({ textContent }) => textContent.trim())).toEqual(lines);
  });

  it('opens the map for an address of the register whose position is known', async () => {
    const position = { latitude: 50.1, longitude: 14.4 };
    (await show({ ...HOME, ...position, register_id: '7' })).querySelector('button')?.click();
    expect(openMap).toHaveBeenCalledWith(position);

    TestBed.resetTestingModule();
    expect((await show({ ...HOME, ...position, latitude: 0, register_id: '7' })).querySelector('button')).toBeNull();
  });
});
