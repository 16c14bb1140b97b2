import { Injectable } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { EMPTY, type Observable, lastValueFrom, of, toArray } from 'rxjs';
import { ConfirmService } from '@core/platform/confirm.service';
import { LoadingService } from '@kit/loading/loading.service';
import { IonDraftConfirmService } from './ion-draft-confirm.service';

@Injectable()
class PostDraftConfirmService extends IonDraftConfirmService<string> {
  readonly stored: string[] = [];

  protected createDraft$(draft: string): Observable<boolean> {
    this.stored.push(draft);
    return of(true);
  }
}

describe('IonDraftConfirmService', () => {
  // Nobody can close the form again, or send it, while the draft is on its way.
  const withLoading = (work$: Observable<boolean>): Observable<boolean> => {
    TestBed.inject(PostDraftConfirmService).stored.push('behind a veil');
    return work$;
  };

  it.each([
    ['saves', of(true), [true], ['Dear team', 'behind a veil']],
    ['throws away', of(false), [true], []],
    ['turns back to the form', EMPTY, [], []],
  ])('when the user %s', async (_, choice$, answers, stored) => {
    const confirmOrDecline = (): Observable<boolean> => choice$;
    TestBed.configureTestingModule({
      providers: [
        PostDraftConfirmService,
        { provide: ConfirmService, useValue: { confirmOrDecline } },
        { provide: LoadingService, useValue: { withLoading } },
      ],
    });
    const service = TestBed.inject(PostDraftConfirmService);
    const answer$ = service.saveOrOpenDraftDialog({ message: 'draft.title', reference_type: 3 }, 'Dear team');
    expect(await lastValueFrom(answer$.pipe(toArray()))).toEqual(answers);
    expect(service.stored).toEqual(stored);
  });
});
