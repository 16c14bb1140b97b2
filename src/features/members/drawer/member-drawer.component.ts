import { Component, computed, inject, input } from '@angular/core';
import { TranslocoPipe, TranslocoService } from '@jsverse/transloco';
import { LocationService } from '@core/platform/location.service';
import { DynamicReadonlyFormPageComponent } from '@dynamic-forms/readonly/dynamic-readonly-form-page.component';
import { ButtonComponent } from '@kit/button/button.component';
import type { DynamicValueListItem } from '@kit/dynamic-value-list/dynamic-value-list-item';
import { ListHeadingComponent } from '@kit/list-heading/list-heading.component';
import { keepLoaded } from '@kit/refresher/keep-loaded';
import { LoadedComponent } from '@kit/refresher/loaded.component';
import { TarnfoldDynamicValueListComponent } from '@kit/tarnfold-dynamic-value-list/tarnfold-dynamic-value-list.component';
import { PermissionedDirective } from '@session/permissions/permissioned.directive';
import { GeneralMembersApiService } from '../api/general-members-api.service';
import { MembersApiModule } from '../api/members-api.module';
import { HealthCheckupStatusService } from '../badges/health-checkup-status.service';
import { MemberProfileItemComponent } from '../hero/member-profile-item.component';
import { MembersActionsService } from '../members-actions.service';
import type { Member } from '../records/member';
import { MemberContactsListComponent } from './member-contacts-list.component';
import { MemberRepresentativesListComponent } from './member-representatives-list.component';

/** The sheet about a member that opens over any page. */
@Component({
  selector: 'qor-member-drawer',
  imports: [
    ButtonComponent,
    DynamicReadonlyFormPageComponent,
    ListHeadingComponent,
    LoadedComponent,
    MemberContactsListComponent,
    MemberProfileItemComponent,
    MemberRepresentativesListComponent,
    MembersApiModule,
    PermissionedDirective,
    TarnfoldDynamicValueListComponent,
    TranslocoPipe,
  ],
  template: `
    <qor-loaded [of]="member">
      <p qorSkeleton>{{ 'shared/labels.loading.val' | transloco }}</p>
      @if (member.value(); as member) {
        <qor-member-profile-item [member]="member" />
        <div class="blocks">
          @if (member.hasMemberContactProperties) {
            <div class="ways">
              @if (member.phone_number; as phone) {
                <qor-button fill="outline" (click)="location.callNumber(phone)">{{
                  'shared/actions.call.val' | transloco
                }}</qor-button>
              }
              @if (member.contact_email; as email) {
                <qor-button fill="outline" (click)="location.sendMail(email)">{{
                  'shared/actions.email.val' | transloco
                }}</qor-button>
              }
            </div>
            <qor-member-contacts-list [member]="member" [showBirthDate]="!!member.profile_bio" />
          }
          <ng-container *qorPermissioned="{ object: member, permission: 'read' }; hideWhenInaccessible: true">
            <qor-tarnfold-dynamic-value-list
              [heading]="'shared/labels.further_details.val' | transloco"
              [values]="information()"
            />
            <div>
              <qor-list-heading>{{
                'modules.custom_data_fields/labels.custom_data_fields.val' | transloco
              }}</qor-list-heading>
              <qor-dynamic-readonly-form-page
                [changed$]="changed$"
                [formId]="'members/custom_data/' + member.id"
                [hideFormTitle]="true"
              />
            </div>
          </ng-container>
          <qor-member-representatives-list [member]="member" />
        </div>
      }
    </qor-loaded>
  `,
  styles: `
    :host {
      /* Nowhere else can others read what a member says about themselves. */
      --profile-item-lines: none;

      display: block;
      padding-block: var(--qor-space-5) calc(var(--qor-space-5) + var(--ion-safe-area-bottom, 0px));
    }

    p {
      margin: var(--qor-space-5) var(--qor-space-4);
      color: var(--theme-color-medium-text);
      text-align: center;
    }

    .blocks {
      display: grid;
      grid-template-columns: minmax(0, 1fr);
      gap: var(--qor-space-5);
      padding: var(--qor-space-3) var(--qor-space-4) 0;
    }

    .ways {
      display: grid;
      grid-template-columns: repeat(auto-fit, minmax(min(100%, 8rem), 1fr));
      gap: var(--qor-space-3);

      &:empty {
        display: none;
      }
    }

    qor-list-heading {
      padding: 0 var(--qor-space-4) var(--qor-space-2);
    }
  `,
})
export class MemberDrawerComponent {
  private readonly members = inject(GeneralMembersApiService);
  private readonly healthCheckups = inject(HealthCheckupStatusService);
  private readonly translations = inject(TranslocoService);
  protected readonly location = inject(LocationService);

  readonly itemId = input.required<number>();

  protected readonly changed$ = inject(MembersActionsService).changesOf(this.itemId);
  protected readonly member = keepLoaded({
    params: this.itemId,
    load: (request, memberId) => this.members.getDrawerMember(memberId, request),
    announced$: this.changed$,
  });

  protected readonly information = computed(() => {
    const member = this.member.value();
    return member ? this.createMemberInformationData(member) : [];
  });

  private createMemberInformationData(member: Member): DynamicValueListItem[] {
    const row = (label: string, value: string | null | undefined): DynamicValueListItem => ({
      type: 'text',
      label$: this.translations.selectTranslate<string>(label),
      labelPosition: 'bottom',
      params: { value },
    });
    const { text } = this.healthCheckups.getStatus(member.healthCheckupData);
    return [
      row('modules.members/labels.insurance_company.val', member.insurance_company?.name),
      ...(member.watch_health_checkup ? [row('modules.members/labels.medical_checkup.abbr', text)] : []),
    ];
  }
}
