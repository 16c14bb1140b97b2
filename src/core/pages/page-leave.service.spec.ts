import { TestBed } from '@angular/core/testing';
import { NEVER, Subject } from 'rxjs';
import { ConfirmService } from '@core/platform/confirm.service';
import type { UnsavedFormsService } from '@core/platform/unsaved-forms.service';
import { PageLeaveService } from './page-leave.service';

describe('PageLeaveService', () => {
  it.each([
    ['starts anew without an answer once the input is saved', true],
    ['leaves the input to its user when it was refused', false],
  ])('%s', (_, isSaved) => {
    const confirm = vi.fn(() => NEVER);
    TestBed.configureTestingModule({ providers: [{ provide: ConfirmService, useValue: { confirm } }] });
    const pageLeave = TestBed.inject(PageLeaveService);
    let touched = [{}];
    pageLeave.watch({
      canDeactivate: () => !touched.length,
      touchedForms: () => touched,
    } as Partial<UnsavedFormsService> as UnsavedFormsService);
    const answer$ = new Subject<void>();
    pageLeave.whileSaving(answer$).subscribe();

    const heard: string[] = [];
    pageLeave.confirmRestart().subscribe({ next: () => heard.push('go'), complete: () => heard.push('end') });
    expect([heard, confirm.mock.calls.length]).toEqual([[], 1]);
    if (isSaved) touched = [];
    answer$.complete();
    expect(heard).toEqual(isSaved ? ['go', 'end'] : ['end']);
  });

  it('says no longer that something is discarded once it is sent', () => {
    TestBed.configureTestingModule({ providers: [{ provide: ConfirmService, useValue: { confirm: () => NEVER } }] });
    const pageLeave = TestBed.inject(PageLeaveService);
    const hasEnded = vi.fn();
    pageLeave.confirm({ isOnItsWay: false }).subscribe({ complete: hasEnded });
    expect(hasEnded).not.toHaveBeenCalled();
    pageLeave.whileSaving(NEVER).subscribe();
    expect(hasEnded).toHaveBeenCalled();
  });
});
