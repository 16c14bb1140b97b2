import { TestBed } from '@angular/core/testing';
import { type AlertOptions } from '@ionic/angular';
import { AlertController } from '@ionic/angular/alert-controller';
import { type Observable, lastValueFrom, toArray } from 'rxjs';
import { provideI18nTesting } from '@core/i18n/testing/provide-i18n-testing';
import { IonConfirmService } from './ion-confirm.service';

const TEXTS = {
  'shared/actions.abort.val': 'Cancel',
  'shared/actions.ok.val': 'OK',
  'test/delete.title': 'Delete {name, select, null {the item} other {"{name}"}}?',
  'test/export.title': 'Export to {format}',
};

describe('IonConfirmService', () => {
  let asked: AlertOptions;
  let role: string;
  const remove = vi.fn();
  const dismiss = vi.fn();

  beforeEach(() => {
    const create = (options: AlertOptions) => {
      asked = options;
      return Promise.resolve({
        remove,
        dismiss,
        addEventListener: () => undefined,
        present: () => Promise.resolve(),
        onWillDismiss: () => Promise.resolve({ role }),
      });
    };
    TestBed.configureTestingModule({
      providers: [provideI18nTesting(TEXTS), IonConfirmService, { provide: AlertController, useValue: { create } }],
    });
  });

  const answers = (stream$: Observable<unknown>) => lastValueFrom(stream$.pipe(toArray()));

  it.each([
    ['confirm', [undefined]],
    ['cancel', []],
    ['backdrop', []],
  ])('after %s gives %j', async (pressed, expected) => {
    role = pressed;
    const question$ = TestBed.inject(IonConfirmService).confirm({ message: 'test/delete.title' });
    expect(await answers(question$)).toEqual(expected);
    expect(asked.header).toBe('Delete the item?');
  });

  it('asks anew when nobody waits for the first answer any more', async () => {
    role = 'confirm';
    const question$ = TestBed.inject(IonConfirmService).confirm({ message: 'test/delete.title' });
    const first = question$.subscribe();
    expect(await answers(question$)).toEqual([]);
    first.unsubscribe();
    expect(await answers(question$)).toEqual([undefined]);
    expect(remove).toHaveBeenCalledTimes(1);
  });

  it('names the item', async () => {
    await answers(TestBed.inject(IonConfirmService).confirm({ message: 'test/delete.title', entityName: 'Cup' }));
    expect(asked.header).toBe('Delete "Cup"?');
  });

  it.each([
    ['confirm', [true]],
    ['decline', [false]],
    ['backdrop', []],
  ])('lets the user choose between two ways: %s gives %j', async (pressed, expected) => {
    role = pressed;
    const question$ = TestBed.inject(IonConfirmService).confirmOrDecline({
      message: 'test/export.title',
      confirmMessage: 'shared/actions.ok.val',
      declineMessage: 'shared/actions.abort.val',
      translationVariables: { format: 'XLSX' },
    });
    expect(await answers(question$)).toEqual(expected);
    expect(asked.header).toBe('Export to XLSX');
  });
});
