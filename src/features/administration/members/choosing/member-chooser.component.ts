import { NgTemplateOutlet } from '@angular/common';
import { Component, Input, type TemplateRef, forwardRef, inject, viewChild } from '@angular/core';
import { toObservable } from '@angular/core/rxjs-interop';
import type { Observable } from 'rxjs';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import { type DataGridModifier, withRelations } from '@core/query/data-grid-modifiers';
import type { DataGridOptions } from '@core/query/data-grid-options';
import type { PagedResponse } from '@core/query/paged-response';
import { ManagementMembersApiService } from '@features/members/api/management-members-api.service';
import { MembersApiModule } from '@features/members/api/members-api.module';
import { BirthDataPipe } from '@features/members/birthdays/birth-data.pipe';
import type { Member } from '@features/members/records/member';
import { BaseFulltextListboxComponent } from '@kit/fulltext-listbox/base-fulltext-listbox.component';
import { FULLTEXT_LISTBOX, type FulltextListboxHost } from '@kit/fulltext-listbox/fulltext-listbox-host.token';
import type { ListboxOption } from '@kit/fulltext-listbox/listbox-option';
import { IconComponent } from '@kit/icon/icon.component';
import { TypedTemplateDirective } from '@kit/typed-template/typed-template.directive';
import type { VersatileConfiguration } from '@kit/versatile/relayed-members';
import { VersatileComponentRendererDirective } from '@kit/versatile/versatile-component-renderer.directive';

/** Finds members to add to something. Its rows can be drawn, and get an end, by whoever places it. */
@Component({
  selector: 'qor-member-chooser',
  imports: [
    BirthDataPipe,
    IconComponent,
    MembersApiModule,
    NgTemplateOutlet,
    TypedTemplateDirective,
    VersatileComponentRendererDirective,
  ],
  template: `
    <ng-container
      [qorVersatileComponentRenderer]="versatileComponentLoader"
      [qorVersatileComponentRendererParentComponent]="this"
    />
    <ng-template let-option #row [qorTypedTpl]="optionContext">
      <span class="row">
        <span class="content">
          @if (customOptionContentTpl) {
            <ng-container
              [ngTemplateOutlet]="customOptionContentTpl"
              [ngTemplateOutletContext]="{ $implicit: option }"
            />
          } @else {
            {{ option.label }} <small>{{ option.value | birthData }}</small>
          }
        </span>
        @if (suffixTpl) {
          <ng-container [ngTemplateOutlet]="suffixTpl" [ngTemplateOutletContext]="{ $implicit: option }" />
        }
        @if (!option.isDisabled) {
          <qor-icon icon="add" width="12px" />
        }
      </span>
    </ng-template>
  `,
  styles: `
    .row {
      display: flex;
      align-items: center;
      gap: var(--qor-space-2);
    }

    .content {
      flex: 1;
      min-width: 0;
    }

    qor-icon {
      color: var(--theme-color-secondary-text);
    }
  `,
  providers: [{ provide: FULLTEXT_LISTBOX, useExisting: forwardRef(() => MemberChooserComponent) }],
})
export class MemberChooserComponent extends BaseFulltextListboxComponent implements FulltextListboxHost<Member> {
  static readonly versatileConfiguration: VersatileConfiguration = {
    versatileExcludedInputs: ['customOptionContentTpl', 'suffixTpl', 'additionalQueryModifiers'],
  };

  private readonly members = inject(ManagementMembersApiService);
  private readonly optionRow = viewChild.required<TemplateRef<unknown>>('row');

  @Input() customOptionContentTpl?: TemplateRef<unknown> | null;
  @Input() suffixTpl?: TemplateRef<unknown> | null;
  @Input() additionalQueryModifiers?: readonly DataGridModifier[] | null;

  protected readonly optionContext!: { $implicit: ListboxOption<Member> };
  readonly customOptionTemplate$ = toObservable(this.optionRow);

  getInitialDataGridOptions(): DataGridOptions {
    return createDataGridOptions(...(this.additionalQueryModifiers ?? []), withRelations(['team_group_ids', 'roles']));
  }

  loadItems$(query: DataGridOptions): Observable<PagedResponse<Member>> {
    return this.members.getAllWithMeta(query);
  }

  mapItemToOption(member: Member): ListboxOption<Member> {
    return { label: member.full_name, value: member };
  }
}
