import { Component, type TemplateRef, inject } from '@angular/core';
import type { ValidatorFn } from '@angular/forms';
import type { Observable } from 'rxjs';
import type { DataGridModifier } from '@core/query/data-grid-modifiers';
import type { DataGridOptions } from '@core/query/data-grid-options';
import type { PagedResponse } from '@core/query/paged-response';
import { FormControlKind } from '@forms/controls/definitions/form-control-kind';
import { VERSATILE_FORM_CONTROL_DEFINITIONS } from '@forms/controls/definitions/versatile-form-control-definitions.token';
import { addOwnValidator } from '@forms/controls/own-validator/add-own-validator';
import type { SelectControlOption } from '@forms/controls/select/select-control-option';
import type { FulltextSelectSource } from './fulltext-select.token';
import { isInitialValueIdentifier } from './initial-value-identifier';
import { VersatileFulltextSelectControlComponent } from './versatile-fulltext-select-control.component';

/**
 * Base of the selects whose options the gateway keeps. A control extends it, says where its options come from, and
 * stands in for them:
 *
 *     @Component({
 *       selector: 'qor-team-control',
 *       imports: [TeamsApiModule, VersatileControlValueAccessorComponentRendererDirective],
 *       template: CONTROL_SHELL_TEMPLATE,
 *       styles: CONTROL_SHELL_STYLES,
 *       providers: [provideFulltextSelect(TeamControlComponent)],
 *     })
 *     export class TeamControlComponent extends BaseFulltextSelectControl<Team, number> {
 */
@Component({ selector: 'qor-base-fulltext-select-control', template: '' })
export abstract class BaseFulltextSelectControl<T = unknown, V = unknown>
  extends VersatileFulltextSelectControlComponent<V>
  implements FulltextSelectSource<T, V>
{
  readonly versatileComponentLoader = inject(VERSATILE_FORM_CONTROL_DEFINITIONS)[FormControlKind.fulltextSelect];

  readonly customOptionTemplate$?: Observable<TemplateRef<unknown> | null>;
  readonly SHOULD_PROPAGATE_SELECTED_OPTION_FLAG?: boolean;

  abstract loadItems$(query: DataGridOptions): Observable<PagedResponse<T>>;
  abstract mapItemToOption(item: T): SelectControlOption<V>;
  abstract getInitialDataGridOptions(): DataGridOptions;

  getValueIdentifier?(value: V): unknown;
  loadDefaultItems$?(): Observable<T[]>;
  createQueryModifiersForFulltext?(text: string): readonly DataGridModifier[];
  createQueryModifiersForIdentifiers?(identifiers: readonly unknown[]): readonly DataGridModifier[];
  getPaginatorItemsPerPageCount?(): number;

  override ngOnInit(): void {
    super.ngOnInit();
    addOwnValidator(() => this.ngControl, refuseInitialValueIdentifier, this.destroyRef);
  }
}

/** Nobody saves a form while one of its values is only an identifier on the way to its record. */
const refuseInitialValueIdentifier: ValidatorFn = ({ value }) =>
  isInitialValueIdentifier(value) ? { initialValueIdentifier: true } : null;
