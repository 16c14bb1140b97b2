import { TestBed } from '@angular/core/testing';
import { AppWeb } from '@capacitor/app/dist/esm/web';
import { NavController, Platform } from '@ionic/angular/common';
import { ToastController } from '@ionic/angular/toast-controller';
import { TranslocoService } from '@jsverse/transloco';
import { type BackButtonTabs, TarnfoldMemberAppBackButtonService } from './tarnfold-member-app-back-button.service';

describe('TarnfoldMemberAppBackButtonService', () => {
  const exitApp = vi.spyOn(AppWeb.prototype, 'exitApp').mockResolvedValue();
  const create = vi.fn();
  let dismissToast: () => void;
  let press: () => void;
  let activeTab: string;
  let canGoBack = false;
  const parentOutlet = { canGoBack: () => canGoBack };
  let service: TarnfoldMemberAppBackButtonService;

  const select = (tab: string) => {
    activeTab = tab;
    service.onTabsDidChange(tab);
  };

  const tabs: BackButtonTabs = {
    select: async (tab) => {
      select(tab as string);
      return true;
    },
    outlet: { getActiveStackId: () => activeTab },
  };

  beforeEach(() => {
    exitApp.mockClear();
    create.mockReset().mockImplementation(async () => {
      const dismissed = new Promise<void>((resolve) => (dismissToast = resolve));
      return { present: async () => undefined, onDidDismiss: () => dismissed };
    });
    TestBed.configureTestingModule({
      providers: [
        {
          provide: Platform,
          useValue: { backButton: { subscribeWithPriority: (_: number, handler: () => void) => (press = handler) } },
        },
        { provide: NavController, useValue: { topOutlet: { canGoBack: () => false, parentOutlet } } },
        { provide: ToastController, useValue: { create } },
        { provide: TranslocoService, useValue: { translate: (key: string) => key } },
      ],
    });
    service = TestBed.inject(TarnfoldMemberAppBackButtonService);
    service.initBackButton(tabs);
    canGoBack = false;
    select('dashboard');
  });

  /** The native calls of a press run behind a few promises. */
  const settle = () => new Promise((resolve) => setTimeout(resolve, 10));

  it('returns through the visited tabs, then leaves the app on a second press', async () => {
    select('boards');
    select('boards');
    select('events');
    press();
    expect(activeTab).toBe('boards');
    press();
    expect(activeTab).toBe('dashboard');
    service.onTabsDidChange('boards');

    press();
    await settle();
    expect(create).toHaveBeenCalledTimes(1);
    expect(exitApp).not.toHaveBeenCalled();
    press();
    await settle();
    expect(exitApp).toHaveBeenCalledTimes(1);
  });

  it.each([
    ['the toast has gone', () => dismissToast()],
    ['a tab was selected', () => service.onTabsDidChange('dashboard')],
  ])('asks again when %s', async (_, happen) => {
    press();
    await settle();
    happen();
    await settle();
    press();
    await settle();

    expect(create).toHaveBeenCalledTimes(2);
    expect(exitApp).not.toHaveBeenCalled();
  });

  it('leaves a press to the pages of the tab', async () => {
    canGoBack = true;
    press();
    await settle();
    expect(create).not.toHaveBeenCalled();
  });

  it('returns to no tab once the club has been left', async () => {
    select('events');
    service.forgetTabs(tabs);
    press();
    await settle();
    expect(activeTab).toBe('events');
    expect(create).toHaveBeenCalledTimes(1);
    press();
    await settle();
    expect(exitApp).toHaveBeenCalledTimes(1);
  });
});
