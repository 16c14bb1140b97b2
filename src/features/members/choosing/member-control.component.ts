import { Component, Input, type TemplateRef, inject, viewChild } from '@angular/core';
import { toObservable } from '@angular/core/rxjs-interop';
import { type Observable, of } from 'rxjs';
import { modifyDataGridOptions } from '@core/query/create-data-grid-options';
import { type DataGridModifier, withSuggest } from '@core/query/data-grid-modifiers';
import type { DataGridOptions } from '@core/query/data-grid-options';
import type { PagedResponse } from '@core/query/paged-response';
import { CONTROL_SHELL_STYLES } from '@forms/controls/base/control-shell-styles';
import { BaseFulltextSelectControl } from '@forms/controls/fulltext-select/base-fulltext-select-control.component';
import { provideFulltextSelect } from '@forms/controls/fulltext-select/provide-fulltext-select';
import type { SelectControlOption } from '@forms/controls/select/select-control-option';
import { ItemTextComponent } from '@kit/item-text/item-text.component';
import { TypedTemplateDirective } from '@kit/typed-template/typed-template.directive';
import type { VersatileConfiguration } from '@kit/versatile/relayed-members';
import { VersatileControlValueAccessorComponentRendererDirective } from '@kit/versatile/versatile-control-value-accessor-component-renderer.directive';
import { GeneralMembersApiService } from '../api/general-members-api.service';
import { MembersApiModule } from '../api/members-api.module';
import { BirthDataPipe } from '../birthdays/birth-data.pipe';
import type { Member } from '../records/member';
import { createMemberSelectOptions } from './create-member-select-options';

/** Finds a member by a part of the name; the value is the whole record. */
@Component({
  selector: 'qor-member-control',
  imports: [
    BirthDataPipe,
    ItemTextComponent,
    MembersApiModule,
    TypedTemplateDirective,
    VersatileControlValueAccessorComponentRendererDirective,
  ],
  template: `
    <ng-container
      [qorVersatileControlValueAccessorComponentRenderer]="versatileComponentLoader"
      [qorVersatileControlValueAccessorComponentRendererParentComponent]="this"
    />
    <ng-template let-isSelected="isSelected" let-option #option [qorTypedTpl]="optionContext">
      <div class="option" [class.selected]="isSelected">
        <qor-item-text>{{ option.value.full_name }}</qor-item-text>
        <qor-item-text size="subtitle">{{ option.value | birthData: { withBrackets: false } }}</qor-item-text>
      </div>
    </ng-template>
  `,
  styles: [
    CONTROL_SHELL_STYLES,
    `
      .option {
        display: flex;
        align-items: baseline;
        gap: var(--qor-space-3);
        width: 100%;

        > :first-child {
          flex: 1;
          min-width: 0;
          overflow: hidden;
          text-overflow: ellipsis;
          white-space: nowrap;
        }
      }

      .selected {
        font-weight: 700;
      }
    `,
  ],
  providers: [provideFulltextSelect(MemberControlComponent)],
})
export class MemberControlComponent extends BaseFulltextSelectControl<Member, Member> {
  static readonly versatileConfiguration: VersatileConfiguration = {
    versatileExcludedInputs: ['defaultItems', 'additionalQueryModifiers'],
  };

  private readonly members = inject(GeneralMembersApiService);
  private readonly birthData = inject(BirthDataPipe);
  private readonly optionTemplate = viewChild.required<TemplateRef<unknown>>('option');

  /** Offered without typing. */
  @Input() defaultItems?: Member | readonly Member[] | null;

  protected readonly optionContext!: { $implicit: SelectControlOption<Member>; isSelected?: boolean };
  override readonly customOptionTemplate$ = toObservable(this.optionTemplate);
  override readonly SHOULD_PROPAGATE_SELECTED_OPTION_FLAG = true;

  override loadItems$(query: DataGridOptions): Observable<PagedResponse<Member>> {
    return this.members.dangerouslyGetAllWithMeta(query);
  }

  override loadDefaultItems$(): Observable<Member[]> {
    return of(this.defaultItems ? [this.defaultItems].flat() : []);
  }

  override getInitialDataGridOptions(): DataGridOptions {
    return modifyDataGridOptions(createMemberSelectOptions(), ...this.additionalQueryModifiers);
  }

  override createQueryModifiersForFulltext(text: string): DataGridModifier[] {
    return [withSuggest(text)];
  }

  override mapItemToOption(member: Member): SelectControlOption<Member> {
    return { value: member, label: `${member.full_name} ${this.birthData.transform(member)}`, originalValue: member };
  }

  override getValueIdentifier({ id }: Member): number {
    return id;
  }
}
