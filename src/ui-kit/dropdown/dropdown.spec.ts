import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideRouter } from '@angular/router';
import type { AlertButton, AlertInput } from '@ionic/angular';
import { AlertController } from '@ionic/angular/alert-controller';
import { BehaviorSubject } from 'rxjs';
import { provideI18nTesting } from '@core/i18n/testing/provide-i18n-testing';
import { ClickDropdownDirective } from './click-dropdown.directive';
import { DROPDOWN_INITIALIZERS } from './dropdown-initializers.token';
import type { DropdownItem } from './dropdown-item';
import { IonAlertDropdownInitializer } from './ion-alert-dropdown-initializer';

@Component({
  imports: [ClickDropdownDirective],
  template: `<b [qorClickDropdown]="items" [qorDropdownDisabled]="isDisabled" qorDropdownTitle="Coming?">Answer</b>`,
})
class PageComponent {
  items: DropdownItem[] = [];
  isDisabled = false;
}

describe('a dropdown on a phone', () => {
  let alert: HTMLElement & {
    inputs: AlertInput[];
    buttons?: AlertButton[];
    header?: string;
    present: () => void;
    dismiss: () => void;
  };
  let dismissed: () => void;

  beforeEach(() => {
    alert = Object.assign(document.createElement('div'), {
      inputs: [],
      present: vi.fn(() => Promise.resolve()),
      dismiss: vi.fn(() => dismissed()),
      onWillDismiss: () => new Promise<void>((resolve) => (dismissed = resolve)),
    });
    const initializer = IonAlertDropdownInitializer;
    TestBed.configureTestingModule({
      providers: [
        provideRouter([]),
        provideI18nTesting({ 'shared/actions.abort.val': 'Cancel', 'shared/actions.close.val': 'Close' }),
        { provide: DROPDOWN_INITIALIZERS, useValue: { click: initializer, hover: initializer, context: initializer } },
        { provide: AlertController, useValue: { create: () => Promise.resolve(alert) } },
      ],
    });
  });

  async function tap(page: Partial<PageComponent>): Promise<void> {
    const fixture = TestBed.createComponent(PageComponent);
    Object.assign(fixture.componentInstance, page);
    fixture.detectChanges();
    (fixture.nativeElement as HTMLElement).querySelector('b')?.click();
    await settled();
  }

  const settled = () => new Promise((resolve) => setTimeout(resolve, 5));
  const labels = () => alert.inputs.map(({ label }) => label);

  it('is left by another word where "Cancel" is one of the choices', async () => {
    const action = vi.fn();
    await tap({ items: [{ title: 'Edit', action }] });
    await vi.waitFor(() => expect(alert.buttons).toMatchObject([{ text: 'cancel' }]));
    await tap({ items: [{ title: 'Cancel', action }] });
    await vi.waitFor(() => expect(alert.buttons).toMatchObject([{ text: 'close' }]));
  });

  it('offers what is available, and follows it', async () => {
    const isAvailable$ = new BehaviorSubject(false);
    const action = vi.fn();
    await tap({
      items: [
        { title: 'Yes', isSelected: true, action },
        { title: 'Later', isAvailable$, action },
        { title: 'The coach reads it.', isHelpText: true },
      ],
    });
    await vi.waitFor(() => expect(alert.header).toBe('Coming?'));
    expect(alert.inputs).toMatchObject([
      { label: 'Yes', checked: true, disabled: false },
      { label: 'The coach reads it.', disabled: true },
    ]);
    isAvailable$.next(true);
    await vi.waitFor(() => expect(labels()).toEqual(['Yes', 'Later', 'The coach reads it.']));

    // The second tap meets a menu that is on its way out.
    alert.inputs[1].handler?.(alert.inputs[1]);
    alert.inputs[1].handler?.(alert.inputs[1]);
    expect(action).toHaveBeenCalledOnce();
    expect(alert.dismiss).toHaveBeenCalled();

    await settled();
    vi.mocked(alert.present).mockClear();
    isAvailable$.next(false);
    expect(alert.present).not.toHaveBeenCalled();
  });

  it.each([{ items: [] }, { items: [{ title: 'Yes', action: vi.fn() }], isDisabled: true }])(
    'stays closed without entries or while it is disabled',
    async (page) => {
      await tap(page);
      expect(alert.present).not.toHaveBeenCalled();
    },
  );
});
