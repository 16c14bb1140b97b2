import { Component, type TemplateRef, inject, viewChild } from '@angular/core';
import { toObservable } from '@angular/core/rxjs-interop';
import type { Observable } from 'rxjs';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import {
  type DataGridModifier,
  withOnlyColumns,
  withRelations,
  withSearch,
  withSort,
} from '@core/query/data-grid-modifiers';
import type { DataGridOptions } from '@core/query/data-grid-options';
import type { PagedResponse } from '@core/query/paged-response';
import { CONTROL_SHELL_STYLES } from '@forms/controls/base/control-shell-styles';
import { BaseFulltextSelectControl } from '@forms/controls/fulltext-select/base-fulltext-select-control.component';
import { provideFulltextSelect } from '@forms/controls/fulltext-select/provide-fulltext-select';
import type { SelectControlOption } from '@forms/controls/select/select-control-option';
import { ItemTextComponent } from '@kit/item-text/item-text.component';
import { TypedTemplateDirective } from '@kit/typed-template/typed-template.directive';
import { VersatileControlValueAccessorComponentRendererDirective } from '@kit/versatile/versatile-control-value-accessor-component-renderer.directive';
import { ManagementMemberRepresentativesApiService } from '../api/management-member-representatives-api.service';
import { MembersApiModule } from '../api/members-api.module';
import { MemberRepresentativeStatusIconComponent } from '../badges/member-representative-status-icon.component';
import type { MemberRepresentative } from '../records/member-representative';

/** Finds a representative by a part of the name; the value is the id. */
@Component({
  selector: 'qor-member-representative-id-control',
  imports: [
    ItemTextComponent,
    MemberRepresentativeStatusIconComponent,
    MembersApiModule,
    TypedTemplateDirective,
    VersatileControlValueAccessorComponentRendererDirective,
  ],
  template: `
    <ng-container
      [qorVersatileControlValueAccessorComponentRenderer]="versatileComponentLoader"
      [qorVersatileControlValueAccessorComponentRendererParentComponent]="this"
    />
    <ng-template let-option #option [qorTypedTpl]="optionContext">
      @if (option.originalValue; as representative) {
        <qor-member-representative-status-icon [statusData]="representative" />
        <qor-item-text>
          {{ representative.full_name }}
          @if (representative.contact_email) {
            <small>({{ representative.contact_email }})</small>
          }
        </qor-item-text>
      }
    </ng-template>
  `,
  styles: [
    CONTROL_SHELL_STYLES,
    `
      qor-member-representative-status-icon {
        flex: none;
        margin-inline-end: var(--qor-space-2);
      }

      small {
        color: var(--theme-color-medium-text);
      }
    `,
  ],
  providers: [provideFulltextSelect(MemberRepresentativeIdControlComponent)],
})
export class MemberRepresentativeIdControlComponent extends BaseFulltextSelectControl<MemberRepresentative, number> {
  private readonly representatives = inject(ManagementMemberRepresentativesApiService);
  private readonly optionTemplate = viewChild.required<TemplateRef<unknown>>('option');

  protected readonly optionContext!: {
    $implicit: Omit<SelectControlOption<number>, 'originalValue'> & { originalValue?: MemberRepresentative };
  };
  override readonly customOptionTemplate$ = toObservable(this.optionTemplate);

  override loadItems$(query: DataGridOptions): Observable<PagedResponse<MemberRepresentative>> {
    return this.representatives.getAllWithMeta(query);
  }

  override getInitialDataGridOptions(): DataGridOptions {
    return createDataGridOptions(
      withSort('last_name,first_name', 'ascend'),
      withOnlyColumns(['id', 'user_id', 'full_name', 'contact_email', 'active_member_invitation']),
      withRelations(['active_member_invitation']),
    );
  }

  override createQueryModifiersForFulltext(text: string): DataGridModifier[] {
    return [withSearch(text)];
  }

  override mapItemToOption(representative: MemberRepresentative): SelectControlOption<number> {
    const { id, full_name, contact_email } = representative;
    return {
      value: id,
      label: `${full_name ?? ''} ${contact_email ? `(${contact_email})` : ''}`,
      originalValue: representative,
    };
  }
}
