/*
 * Sends the letter form's value to the drafts endpoint and shows the form as busy meanwhile.
 * Validation errors in the answer are handed back to the form component.
 */
import { Component, Injectable, inject, signal, viewChild } from '@angular/core';
import { type Observable, finalize, switchMap, take } from 'rxjs';
import { BaseApiService } from '@core/api/base-api.service';
import { catchApiValidationErrors } from '@forms/form-base/catch-api-validation-errors';
import { LetterFormComponent } from './letter-form.component';

/** The gateway keeps letters with what members have begun to write. */
@Injectable()
class LettersApiService extends BaseApiService {
  readonly endpoint = 'drafts';

  /**
   * Nothing is posted until somebody subscribes. Taking one URL keeps a later emission from
   * posting the letter again.
   */
  send(letter: unknown): Observable<unknown> {
    // The letter is spread last, so a reference_type of its own would replace the 0.
    const body = { reference_type: 0, ...(letter as object) };
    return this.buildUrl().pipe(
      take(1),
      switchMap((url) => this.httpClient.post(url, body)),
    );
  }
}

@Component({
  selector: 'qor-gallery-letter',
  imports: [LetterFormComponent],
  template: `<qor-gallery-letter-form [isSending]="isSending()" (formSubmit)="send($event)" />`,
  providers: [LettersApiService],
})
export class LetterPage {
  private readonly letters = inject(LettersApiService);
  private readonly form = viewChild.required(LetterFormComponent);

  protected readonly isSending = signal(false);

  protected send(letter: unknown): void {
    this.isSending.set(true);
    // finalize clears the flag on success and on failure alike, so the button can't stay loading
    // once the request has ended.
    this.letters
      .send(letter)
      .pipe(
        catchApiValidationErrors(this.form()),
        finalize(() => this.isSending.set(false)),
      )
      .subscribe();
  }
}
