import { provideHttpClient } from '@angular/common/http';
import { provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { By } from '@angular/platform-browser';
import { provideRouter } from '@angular/router';
import { TranslocoTestingModule } from '@jsverse/transloco';
import { BehaviorSubject, of } from 'rxjs';
import { LocationService } from '@core/platform/location.service';
import { TouchBadgeComponent } from '@kit/badge/touch-badge.component';
import { IconComponent } from '@kit/icon/icon.component';
import { TouchThumbnailComponent } from '@kit/thumbnail/touch-thumbnail.component';
import { VersatileMode } from '@kit/versatile/versatile-components-configuration.token';
import { VERSATILE_COMPONENTS_DEFINITIONS } from '@kit/versatile/versatile-components-definitions.token';
import { VersatileComponentsRootModule } from '@kit/versatile/versatile-components-root.module';
import { VersatileKind } from '@kit/versatile/versatile-kind';
import type { DynamicActionListItem } from './dynamic-action-list-item';
import { DynamicActionListComponent } from './dynamic-action-list.component';

describe('DynamicActionListComponent', () => {
  const openLink = vi.fn();

  const show = async (items: DynamicActionListItem[]) => {
    openLink.mockReset();
    TestBed.configureTestingModule({
      imports: [
        TranslocoTestingModule.forRoot({ langs: { en: {} } }),
        VersatileComponentsRootModule.forRoot({ mode: VersatileMode.touch }),
      ],
      providers: [
        provideHttpClient(),
        provideHttpClientTesting(),
        provideRouter([{ path: 'payments', children: [] }]),
        { provide: LocationService, useValue: { openLink } },
        {
          provide: VERSATILE_COMPONENTS_DEFINITIONS,
          useValue: {
            [VersatileKind.badge]: () => Promise.resolve({ component: TouchBadgeComponent }),
            [VersatileKind.thumbnail]: () => Promise.resolve({ component: TouchThumbnailComponent }),
          },
        },
      ],
    });
    const fixture = TestBed.createComponent(DynamicActionListComponent);
    fixture.componentRef.setInput('items', items);
    // The icons' files never come, so the page never settles.
    const settle = () => new Promise((resolve) => setTimeout(resolve, 20)).then(() => fixture.detectChanges());
    await settle();
    const rows = () => [...(fixture.nativeElement as HTMLElement).querySelectorAll('ion-item')];
    const texts = () => rows().map((row) => row.textContent?.replace(/\s+/g, ' ').trim());
    const icons = () => fixture.debugElement.queryAll(By.directive(IconComponent)).map(iconName);
    return { rows, texts, icons, settle };
  };
  const iconName = ({ componentInstance }: { componentInstance: unknown }) =>
    (componentInstance as IconComponent).icon();

  it('draws each kind of row with what a tap does', async () => {
    const action = vi.fn();
    const { rows, icons, settle } = await show([
      { type: 'dialog', label$: of('Invite'), icon: { name: 'add-member' }, action },
      { type: 'file', label$: of('Contract'), action },
      { type: 'externalLink', label$: of('Web'), link: 'https://club.test' },
      { type: 'externalLink', label$: of('No web'), link: null },
      { type: 'pageLink', label$: of('Payments'), link: '/payments' },
      { type: 'dialog', label$: of('Nothing') },
    ]);
    expect(icons()).toEqual([
      'add-member',
      'app-chevron-forward',
      'app-download-outline',
      'app-external-link',
      'app-external-link',
      'app-chevron-forward',
      'app-chevron-forward',
    ]);
    for (const row of rows()) row.click();
    await settle();
    expect(action).toHaveBeenCalledTimes(2);
    expect(openLink.mock.calls).toEqual([['https://club.test', '_blank']]);
  });

  it('shows a row in its place while it is available, with its count', async () => {
    const isAvailable$ = new BehaviorSubject(false);
    const { texts, settle } = await show([
      { type: 'dialog', label$: of('One'), badgeValue: 0 },
      { type: 'dialog', label$: of('Two'), badgeValue: 150, isAvailable$ },
      { type: 'dialog', label$: of('Three'), badgeValue: 7 },
    ]);
    expect(texts()).toEqual(['One', 'Three7']);
    isAvailable$.next(true);
    await settle();
    await settle();
    expect(texts()).toEqual(['One', 'Two99+', 'Three7']);
    isAvailable$.next(false);
    await settle();
    expect(texts()).toEqual(['One', 'Three7']);
  });
});
