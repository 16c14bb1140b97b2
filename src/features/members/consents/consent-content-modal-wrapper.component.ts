import { Component, inject, input, output } from '@angular/core';
import { TranslocoPipe } from '@jsverse/transloco';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import { withRelations } from '@core/query/data-grid-modifiers';
import { ButtonComponent } from '@kit/button/button.component';
import { keepLoaded } from '@kit/refresher/keep-loaded';
import { LoadedComponent } from '@kit/refresher/loaded.component';
import { ConsentStatementState } from '../records/consent-statement-state';
import { ConsentContentComponent } from './consent-content.component';
import { ConsentsApiService } from './consents-api.service';

const WITH_TEXT = createDataGridOptions(withRelations(['version']));

/** The text of a consent in a dialog, and the answers to it. */
@Component({
  selector: 'qor-consent-content-modal-wrapper',
  imports: [ButtonComponent, ConsentContentComponent, LoadedComponent, TranslocoPipe],
  template: `
    <qor-loaded [of]="consent">
      @if (consent.value(); as consent) {
        <qor-consent-content [content]="consent.version?.content" />
      }
    </qor-loaded>
    @if (consent.value(); as consent) {
      <footer class="buttons">
        @if (!consent.is_required) {
          <qor-button fill="transparent" color="systemContrast" (click)="answered.emit(states.declined)"
            ><span class="answer">{{
              'modules.consents/labels.disagree_optional_consent.val' | transloco
            }}</span></qor-button
          >
          <qor-button (click)="answered.emit(states.granted)"
            ><span class="answer">{{
              'modules.consents/labels.agree_optional_consent.val' | transloco
            }}</span></qor-button
          >
        } @else if (consentState() === states.granted) {
          <strong>{{ 'modules.consents/consent_statements.labels.granted.val' | transloco }}</strong>
        } @else {
          <qor-button (click)="answered.emit(states.granted)">{{
            'modules.consents/labels.agree_consent.val' | transloco
          }}</qor-button>
        }
      </footer>
    }
  `,
  styleUrl: './consent-dialog.scss',
  styles: `
    footer {
      text-align: center;
    }
  `,
})
export class ConsentContentModalWrapperComponent {
  private readonly consentsApi = inject(ConsentsApiService);

  readonly consentId = input.required<number>();
  /** The answer so far. */
  readonly consentState = input<ConsentStatementState | null>();

  readonly answered = output<ConsentStatementState>();

  protected readonly states = ConsentStatementState;
  protected readonly consent = keepLoaded({
    params: this.consentId,
    load: (request, id) => this.consentsApi.getSingle(id, { ...request, options: WITH_TEXT }),
  });
}
