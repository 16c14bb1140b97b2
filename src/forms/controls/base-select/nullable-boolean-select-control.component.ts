import { Component, Input, type SimpleChanges, inject } from '@angular/core';
import { NG_VALUE_ACCESSOR } from '@angular/forms';
import { TranslocoService } from '@jsverse/transloco';
import { map, startWith } from 'rxjs';
import type { SelectControlOption } from '@forms/controls/select/select-control-option';
import { AbstractBaseSelectControl } from './abstract-base-select-control.component';
import { BaseSelectControl } from './base-select-control.component';

/** Stands for null within the select, to which null means that nothing has been chosen. */
const NULL_VALUE = '__NULL_VALUE_PLACEHOLDER__';

/** Yes, no, or not set. */
@Component({
  selector: 'qor-nullable-boolean-select-control',
  imports: [BaseSelectControl],
  template: `<qor-base-select-control [abstractControl]="this" [clearSelectedValueLabel]="placeholder" />`,
  styles: ':host { display: block; }',
  providers: [{ provide: NG_VALUE_ACCESSOR, useExisting: NullableBooleanSelectControl, multi: true }],
})
export class NullableBooleanSelectControl extends AbstractBaseSelectControl {
  private readonly translations = inject(TranslocoService);

  @Input() override placeholder?: string | null = this.notSet;
  /** Each label has a usual text. */
  @Input() nullValueLabel?: string | null;
  @Input() trueValueLabel?: string | null;
  @Input() falseValueLabel?: string | null;

  override readonly options$ = this.changes$.pipe(
    startWith(null),
    map((): readonly SelectControlOption[] => [
      { value: NULL_VALUE, label: this.nullValueLabel ?? this.notSet },
      { value: true, label: this.trueValueLabel ?? this.describe(true) },
      { value: false, label: this.falseValueLabel ?? this.describe(false) },
    ]),
  );

  override ngOnChanges(changes: SimpleChanges): void {
    if ('nullValueLabel' in changes) this.placeholder = this.nullValueLabel ?? this.notSet;
    super.ngOnChanges(changes);
  }

  override writeValue(value: unknown): void {
    super.writeValue(value === null ? NULL_VALUE : value);
  }

  protected override onChange(value: unknown): void {
    super.onChange(value === NULL_VALUE ? null : value);
  }

  private get notSet(): string {
    return this.translations.translate('shared/labels.not_set.val');
  }

  private describe(value: boolean): string {
    return this.translations.translate('shared/labels.boolean.val', { value });
  }
}
