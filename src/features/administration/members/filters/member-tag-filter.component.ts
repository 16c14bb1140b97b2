import { Component, inject } from '@angular/core';
import { AbstractBaseAdvancedTagFilterComponent } from '@data-grid/filters/tag/abstract-base-advanced-tag-filter.component';
import { BaseAdvancedTagFilterComponent } from '@data-grid/filters/tag/base-advanced-tag-filter.component';
import { ManagementMemberTagsApiService } from '@features/members/api/management-member-tags-api.service';
import { MembersApiModule } from '@features/members/api/members-api.module';
import { loadFilterOptions } from '@data-grid/filters/load-filter-options';

/** Asks for members with some tags and without others. */
@Component({
  selector: 'qor-member-tag-filter',
  imports: [BaseAdvancedTagFilterComponent, MembersApiModule],
  template: `<qor-base-advanced-tag-filter [filterComponent]="this" />`,
})
export class MemberTagFilterComponent extends AbstractBaseAdvancedTagFilterComponent {
  static override readonly relatedFilters = [['member_tag_id']];

  readonly columnsName = MemberTagFilterComponent.relatedFilters[0];
  private readonly tags$ = loadFilterOptions(inject(ManagementMemberTagsApiService));

  protected override getOptions$() {
    return this.tags$;
  }
}
