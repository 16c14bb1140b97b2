import { Component, ErrorHandler, inject, input, output } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { TranslocoPipe } from '@jsverse/transloco';
import { EMPTY, catchError, switchMap } from 'rxjs';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import { withRelations } from '@core/query/data-grid-modifiers';
import { ButtonComponent } from '@kit/button/button.component';
import { SkeletonComponent } from '@kit/skeleton/skeleton.component';
import { ConsentStatementState } from '../records/consent-statement-state';
import { ConsentContentComponent } from './consent-content.component';
import { ConsentsApiService } from './consents-api.service';

/** The text of a consent in a dialog, and the answers to it. */
@Component({
  selector: 'qor-consent-content-modal-wrapper',
  imports: [ButtonComponent, ConsentContentComponent, SkeletonComponent, TranslocoPipe],
  template: `
    @if (consent(); as consent) {
      <qor-consent-content [content]="consent.version?.content" />
      <footer>
        @if (!consent.is_required) {
          <qor-button fill="transparent" color="systemContrast" (click)="answered.emit(states.declined)">{{
            'modules.consents/labels.disagree_optional_consent.val' | transloco
          }}</qor-button>
          <qor-button (click)="answered.emit(states.granted)">{{
            'modules.consents/labels.agree_optional_consent.val' | transloco
          }}</qor-button>
        } @else if (consentState() === states.granted) {
          <strong>{{ 'modules.consents/consent_statements.labels.granted.val' | transloco }}</strong>
        } @else {
          <qor-button (click)="answered.emit(states.granted)">{{
            'modules.consents/labels.agree_consent.val' | transloco
          }}</qor-button>
        }
      </footer>
    } @else {
      <qor-skeleton variant="content" />
    }
  `,
  styles: `
    :host {
      display: block;
      padding: var(--qor-space-4);
    }

    footer {
      display: grid;
      grid-template-columns: repeat(auto-fit, minmax(min(100%, 10rem), 1fr));
      gap: var(--qor-space-2);
      margin-block-start: var(--qor-space-5);
      text-align: center;
    }
  `,
})
export class ConsentContentModalWrapperComponent {
  private readonly consentsApi = inject(ConsentsApiService);
  private readonly errorHandler = inject(ErrorHandler);

  readonly consentId = input.required<number>();
  /** The answer so far. */
  readonly consentState = input<ConsentStatementState | null>();

  readonly answered = output<ConsentStatementState>();

  protected readonly states = ConsentStatementState;
  protected readonly consent = toSignal(
    toObservable(this.consentId).pipe(
      switchMap((id) =>
        this.consentsApi.getSingle(id, createDataGridOptions(withRelations(['version']))).pipe(
          catchError((error: unknown) => {
            this.errorHandler.handleError(error);
            return EMPTY;
          }),
        ),
      ),
    ),
  );
}
