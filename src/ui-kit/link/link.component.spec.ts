import { Component, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Router, RouterLink, provideRouter } from '@angular/router';
import { LocationService } from '@core/platform/location.service';
import { VersatileComponentsRootModule } from '@kit/versatile/versatile-components-root.module';
import { LinkComponent } from './link.component';

@Component({
  imports: [LinkComponent, RouterLink],
  template: `<qor-link routerLink="/events" [isDisabled]="isDisabled()">Events</qor-link>`,
})
class HostComponent {
  readonly isDisabled = signal(false);
}

@Component({
  imports: [LinkComponent, RouterLink],
  template: `
    <qor-link routerLink="/events">Events</qor-link>
    <qor-link (click)="(0)">Remove</qor-link>
    <qor-link role="link" (click)="(0)">Web</qor-link>
  `,
})
class ThreeKindsComponent {}

describe('LinkComponent', () => {
  const openLink = vi.fn();

  async function create(mode: 0 | 1) {
    openLink.mockClear();
    TestBed.configureTestingModule({
      imports: [VersatileComponentsRootModule.forRoot({ mode })],
      providers: [
        provideRouter([{ path: 'events', component: HostComponent }]),
        { provide: LocationService, useValue: { openLink } },
      ],
    });
    const fixture = TestBed.createComponent(HostComponent);
    await fixture.whenStable();
    const link = (fixture.nativeElement as HTMLElement).querySelector('qor-link') as HTMLElement;
    const click = async (type = 'click', init: MouseEventInit = {}): Promise<string> => {
      link.dispatchEvent(new MouseEvent(type, { bubbles: true, cancelable: true, ...init }));
      await fixture.whenStable();
      return TestBed.inject(Router).url;
    };
    return { fixture, link, click };
  }

  it('leads to its page in the app, however it is tapped', async () => {
    const { click } = await create(1);

    expect(await click('click', { ctrlKey: true })).toBe('/events');
    expect(openLink).not.toHaveBeenCalled();
  });

  it.each([
    ['a click with the key for it', 'click', { ctrlKey: true }],
    ['the middle button', 'mouseup', { button: 1 }],
  ])('opens its page beside the current one by %s on a desktop', async (_, type, init) => {
    const { click } = await create(0);

    expect(await click(type, init)).toBe('/');
    expect(openLink).toHaveBeenCalledWith('/events', '_blank');
    expect(await click()).toBe('/events');
  });

  it('leads nowhere while disabled', async () => {
    const { fixture, link, click } = await create(1);
    fixture.componentInstance.isDisabled.set(true);
    await fixture.whenStable();

    expect(await click()).toBe('/');
    expect(link.classList).toContain('disabled');
    expect(link.getAttribute('role')).toBe('link');
  });

  it('calls itself what it is: a link where it leads somewhere, else a button', async () => {
    TestBed.configureTestingModule({
      imports: [VersatileComponentsRootModule.forRoot({ mode: 1 })],
      providers: [provideRouter([])],
    });
    const fixture = TestBed.createComponent(ThreeKindsComponent);
    await fixture.whenStable();
    const links = [...(fixture.nativeElement as HTMLElement).querySelectorAll('qor-link')];
    expect(links.map((link) => link.getAttribute('role'))).toEqual(['link', 'button', 'link']);
  });
});
