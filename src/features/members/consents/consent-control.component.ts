import { AsyncPipe } from '@angular/common';
import { Component, type ElementRef, inject, viewChild } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslocoPipe } from '@jsverse/transloco';
import { of } from 'rxjs';
import type { IconName } from '@core/graphics/icon-name';
import { takeUntilDestroyed } from '@core/lib/take-until-destroyed';
import { DialogService } from '@core/platform/dialog.service';
import type { AtomType } from '@core/values/atom-type';
import { VersatileConsentControlComponent } from '@dynamic-forms/controls/consent/versatile-consent-control.component';
import { FieldAriaDirective } from '@forms/controls/touch-field/field-aria.directive';
import { FormControlSubtextComponent } from '@forms/validation-display/form-control-subtext.component';
import { IsControlRequiredPipe } from '@forms/validation-display/is-control-required.pipe';
import { AtomDirective } from '@kit/atom/atom.directive';
import { ThumbnailComponent } from '@kit/thumbnail/thumbnail.component';
import { ConsentStatementState } from '../records/consent-statement-state';
import { ConsentsApiModule } from './consents-api.module';
import { ConsentContentModalWrapperComponent } from './consent-content-modal-wrapper.component';

interface Look {
  icon: IconName;
  atomType: AtomType;
}

const OPEN_LOOK: Look = { icon: 'question-in-full-circle', atomType: 'warning' };
const LOOKS: Readonly<Partial<Record<ConsentStatementState, Look>>> = {
  [ConsentStatementState.granted]: { icon: 'check-circle-1', atomType: 'success' },
  [ConsentStatementState.declined]: { icon: 'subtract-circle-bold', atomType: 'danger' },
};

/** A consent as a row: what the answer is, and the way to the text, where it is given. */
@Component({
  selector: 'qor-touch-consent-control',
  imports: [
    AsyncPipe,
    AtomDirective,
    FieldAriaDirective,
    FormControlSubtextComponent,
    IsControlRequiredPipe,
    ThumbnailComponent,
    TranslocoPipe,
  ],
  template: `
    @let look = lookOf(state());
    <button
      type="button"
      [disabled]="(isDisabled$ | async) === true"
      [qorAtom]="look.atomType"
      [qorFieldAria]="this"
      (click)="openConsentDetailModal()"
      #field
    >
      <qor-thumbnail size="small" [iconName]="look.icon" [qorAtom]="look.atomType" />
      <span class="label" [class.required]="validationControl$ | async | isControlRequired$ | async">{{ label }}</span>
      <span class="action">{{ 'shared/actions.show.val' | transloco }}</span>
    </button>
    <qor-form-control-subtext [baseFormControl]="this" />
  `,
  styleUrl: './consent-row.scss',
  styles: `
    .required::after {
      color: var(--theme-color-danger-text);
      /* Buttons can't be marked as required in another way. */
      content: '\\a0*';
    }

    qor-form-control-subtext:not(:empty) {
      padding: var(--qor-space-1) var(--qor-space-4) 0;
    }
  `,
})
export class ConsentControlComponent extends VersatileConsentControlComponent {
  private readonly dialogs = inject(DialogService);
  private readonly field = viewChild.required<ElementRef<HTMLButtonElement>>('field');

  protected readonly state = toSignal(this.value$);

  protected lookOf(state: ConsentStatementState | null | undefined): Look {
    return LOOKS[state ?? ConsentStatementState.pending] ?? OPEN_LOOK;
  }

  protected openConsentDetailModal(): void {
    const { consentId } = this;
    if (!consentId || this.isDisabled$.value) return;
    this.dialogs
      .openDialog<ConsentContentModalWrapperComponent>({
        title$: of(this.label ?? null),
        // With a module, its services ask the club of this form, whichever is open.
        componentData: {
          component: ConsentContentModalWrapperComponent,
          module: ConsentsApiModule,
          parentInjector: this.injector,
        },
        componentParams: { consentId, consentState: this.value$.value },
        width: '768px',
      })
      .pipe(takeUntilDestroyed({ destroyRef: this.destroyRef }))
      .subscribe(({ componentInstance, close }) => {
        componentInstance.answered.subscribe((state) => {
          this.handleModelChange(state);
          close();
        });
      });
  }

  /** An answer is final for the field, whenever its form takes values over. */
  protected override shouldTriggerOnTouchCallback(): boolean {
    return true;
  }

  protected override focusHandler(): void {
    this.field().nativeElement.focus();
  }
}
