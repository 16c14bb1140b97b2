import { Component, computed, input } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import type { AbstractControl, ValidationErrors } from '@angular/forms';
import { TranslocoPipe } from '@jsverse/transloco';
import { switchMap } from 'rxjs';
import type { FieldErrorMessage } from '@core/errors/api-validation-error';
import { textOfFieldError } from '@core/errors/text-of-field-error';
import { FancyDateFormat } from '@core/i18n/fancy-date-format';
import type { ReplicationDefinition } from '@forms/controls/replicated-value/replication-definition';
import { ValidatorErrorKey } from '@forms/validation/validator-error-key';
import { ReplicationErrorNameComponent } from './replication-error-name.component';
import { ValidationErrorsComponent } from './validation-errors.component';
import { watchControlErrors } from './watch-control-errors';

interface ReplicatedValueErrors {
  [ValidatorErrorKey.allReplicatedValuesRequired]?: { emptyReplicationDefinitions: readonly ReplicationDefinition[] };
  [ValidatorErrorKey.anyReplicatedValueRequired]?: unknown;
  [ValidatorErrorKey.defaultReplicatedValueRequired]?: { defaultReplicationDefinition?: ReplicationDefinition };
  [ValidatorErrorKey.partialReplicatedValueErrors]?: readonly {
    replicationDefinition: ReplicationDefinition;
    errors: ValidationErrors;
  }[];
}

/** Everything that is wrong with one control: the gateway's message, or a general one and what the validators say. */
@Component({
  selector: 'qor-form-control-errors',
  imports: [ReplicationErrorNameComponent, TranslocoPipe, ValidationErrorsComponent],
  template: `
    @if (control() && !isSaidByRows()) {
      {{ apiMessage() || generalErrorMessage() || ('shared.forms/validators.labels.control_invalid.val' | transloco) }}
      <qor-validation-errors
        [errors]="errors()"
        [isOfList]="isList()"
        [dateValidatorsFormat]="dateValidatorsFormat()"
      />
      @let replicated = replicatedValueErrors();
      @for (definition of replicated.allReplicatedValuesRequired?.emptyReplicationDefinitions; track $index) {
        <qor-replication-error-name [replicationDefinition]="definition" />
        {{ 'shared.forms/validators.labels.all_replicated_values_required.val' | transloco }}
      }
      @if (replicated.anyReplicatedValueRequired) {
        {{ 'shared.forms/validators.labels.any_replicated_values_required.val' | transloco }}
      }
      @if (replicated.defaultReplicatedValueRequired?.defaultReplicationDefinition; as definition) {
        <qor-replication-error-name [replicationDefinition]="definition" />
        {{ 'shared.forms/validators.labels.default_replicated_value_required.val' | transloco }}
      }
      @for (partial of replicated.partialReplicatedValueErrors; track $index) {
        <qor-replication-error-name [replicationDefinition]="partial.replicationDefinition" />
        <qor-validation-errors [errors]="partial.errors" [dateValidatorsFormat]="dateValidatorsFormat()" />
      }
    }
  `,
  styles: `
    :host {
      color: var(--theme-color-danger-text);
      overflow-wrap: anywhere;
    }
  `,
})
export class FormControlErrorsComponent {
  readonly control = input<AbstractControl | null>();
  /** In place of "Please enter a valid value." */
  readonly generalErrorMessage = input<string | null>();
  readonly dateValidatorsFormat = input<string>(FancyDateFormat.fancyDate);

  protected readonly errors = toSignal(toObservable(this.control).pipe(switchMap(watchControlErrors)));
  protected readonly isList = computed(() => !!this.errors() && Array.isArray(this.control()?.value));
  protected readonly replicatedValueErrors = computed(() => (this.errors() ?? {}) as ReplicatedValueErrors);
  protected readonly isSaidByRows = computed(
    () => Object.keys(this.errors() ?? {}).join() === ValidatorErrorKey.invalidRows,
  );
  protected readonly apiMessage = computed(() => {
    const message = this.errors()?.[ValidatorErrorKey.apiValidationError] as FieldErrorMessage | undefined;
    return message && textOfFieldError(message);
  });
}
