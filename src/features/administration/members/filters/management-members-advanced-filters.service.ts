import { Injectable, NgModule, type Type, inject } from '@angular/core';
import { TranslocoService } from '@jsverse/transloco';
import { type Observable, combineLatest, distinctUntilChanged, map, of, switchMap } from 'rxjs';
import { deepEqual } from '@core/lib/deep-equal';
import { withFilter, withPagination } from '@core/query/data-grid-modifiers';
import { FilterOperator } from '@core/query/filter-operator';
import { REFERENCE_TYPE } from '@core/values/reference-type';
import type {
  AdvancedFilterComponent,
  AdvancedFilterDefinition,
} from '@data-grid/add-ons/advanced-filters/advanced-filter-definition';
import { AdvancedTeamGroupFilterModule } from '@data-grid/filters/team-group/advanced-team-group-filter.module';
import { CreatedAtFilterComponent } from '@data-grid/filters/timestamps/created-at-filter.component';
import {
  InsuranceCompaniesApiModule,
  InsuranceCompaniesApiService,
} from '@features/members/api/insurance-companies-api.service';
import { ManagementMemberTagsApiService } from '@features/members/api/management-member-tags-api.service';
import { PaymentGroupsApiService } from '@features/payments/api/payment-groups-api.service';
import { PaymentsApiModule } from '@features/payments/api/payments-api.module';
import { ManagementTeamGroupsApiService } from '@features/teams/api/management-team-groups-api.service';
import { TeamsApiModule } from '@features/teams/api/teams-api.module';
import { AuthService } from '@session/auth.service';
import { GlobalPermissionsService } from '@session/permissions/global-permissions.service';
import { askForAny } from '../../ask-for-any';
import { AddressRegisterFilterComponent } from './address-register-filter.component';
import { AgeFilterComponent } from './age-filter.component';
import { BirthNumberExceptionFilterComponent } from './birth-number-exception-filter.component';
import { BirthdateFilterComponent } from './birthdate-filter.component';
import { ClubRegistrationFilterComponent } from './club-registration-filter.component';
import { ContractExpiresAtFilterComponent } from './contract-expires-at-filter.component';
import { GenderFilterComponent } from './gender-filter.component';
import { HadLoggedAppFilterComponent } from './had-logged-app-filter.component';
import { HasAccessFilterComponent } from './has-access-filter.component';
import { HasBirthnumberFilterComponent } from './has-birthnumber-filter.component';
import { HealthCheckupFilterComponent } from './health-checkup-filter.component';
import { InsuranceCompanyFilterComponent } from './insurance-company-filter.component';
import { MemberTagFilterComponent } from './member-tag-filter.component';
import { MembersTeamGroupsFilterComponent } from './members-team-groups-filter.component';
import { NationalityFilterComponent } from './nationality-filter.component';
import { PaymentGroupFilterComponent } from './payment-group-filter.component';
import { PersonalDataLastCheckFilterComponent } from './personal-data-last-check-filter.component';
import { PositionFilterComponent } from './position-filter.component';
import { RegisteredOnlineFilterComponent } from './registered-online-filter.component';
import { TeamFilterComponent } from './team-filter.component';
import { TeamMembersFilterComponent } from './team-members-filter.component';
import { TrainerRoleFilterComponent } from './trainer-role-filter.component';

/** What the club keeps about its members, and what of it the acting member may see. */
interface Offer {
  registrations: boolean;
  teams: boolean;
  tags: boolean;
  teamGroups: boolean;
  insuranceCompanies: boolean;
  paymentGroups: boolean;
}

interface CatalogueItem {
  component: AdvancedFilterComponent;
  /** Its texts stand under `<name>.labels.<name>`, unless they are given. */
  name: string;
  nameKey?: string;
  descriptionKey?: string;
  module?: Type<unknown>;
  /** What it takes to be offered. */
  needs?: readonly (keyof Offer)[];
}

const CATALOGUE: readonly CatalogueItem[] = [
  { component: GenderFilterComponent, name: 'gender' },
  { component: BirthdateFilterComponent, name: 'birth_date' },
  { component: AgeFilterComponent, name: 'age' },
  {
    component: HasBirthnumberFilterComponent,
    name: 'has_birth_number',
    nameKey: 'modules.members.filters/has_birth_numbers.labels.has_birth_number.val',
    descriptionKey: 'modules.members.filters/has_birth_numbers.labels.has_birth_number.desc',
  },
  { component: HealthCheckupFilterComponent, name: 'medical_checkup' },
  { component: ContractExpiresAtFilterComponent, name: 'contract_expiration_date' },
  { component: TeamMembersFilterComponent, name: 'team_members' },
  { component: NationalityFilterComponent, name: 'nationality' },
  { component: BirthNumberExceptionFilterComponent, name: 'birth_number_exception' },
  { component: AddressRegisterFilterComponent, name: 'verified_address' },
  { component: HasAccessFilterComponent, name: 'has_access' },
  { component: HadLoggedAppFilterComponent, name: 'mobile_app' },
  {
    component: ClubRegistrationFilterComponent,
    name: 'registration_date',
    descriptionKey: 'shared/registration_date.labels.registration_date.desc',
  },
  { component: PersonalDataLastCheckFilterComponent, name: 'personal_data_check' },
  {
    component: CreatedAtFilterComponent,
    name: 'creation_date',
    nameKey: 'shared/labels.created_date.val',
  },
  { component: PositionFilterComponent, name: 'position' },
  { component: RegisteredOnlineFilterComponent, name: 'online_registration', needs: ['registrations'] },
  { component: TeamFilterComponent, name: 'teams', needs: ['teams'] },
  { component: TrainerRoleFilterComponent, name: 'organizer_role', needs: ['teams'] },
  { component: MemberTagFilterComponent, name: 'member_tags', needs: ['tags'] },
  {
    component: MembersTeamGroupsFilterComponent,
    name: 'team_groups',
    module: AdvancedTeamGroupFilterModule,
    needs: ['teams', 'teamGroups'],
  },
  { component: InsuranceCompanyFilterComponent, name: 'insurance_company', needs: ['insuranceCompanies'] },
  { component: PaymentGroupFilterComponent, name: 'payment_groups', needs: ['paymentGroups'] },
];

/** By what the staff may narrow down the list of members. */
@Injectable()
export class ManagementMembersAdvancedFiltersService {
  private readonly auth = inject(AuthService);
  private readonly permissions = inject(GlobalPermissionsService);
  private readonly tags = inject(ManagementMemberTagsApiService);
  private readonly teamGroups = inject(ManagementTeamGroupsApiService);
  private readonly insuranceCompanies = inject(InsuranceCompaniesApiService);
  private readonly paymentGroups = inject(PaymentGroupsApiService);
  private readonly translations = inject(TranslocoService);
  private readonly hasAny = askForAny();

  /** Speaks again only when something else is offered. */
  getAvailableAdvancedFilters(): Observable<AdvancedFilterDefinition[]> {
    const teams$ = this.permissions
      .canActiveMember$({ objectReferenceType: REFERENCE_TYPE.team, permissionType: 'indirect' })
      .pipe(distinctUntilChanged());
    const payments$ = this.permissions
      .canActiveMember$({ objectReferenceType: REFERENCE_TYPE.payment, permissionType: 'read' })
      .pipe(distinctUntilChanged());
    const countryId = this.auth.currentSession$.value?.club?.country_id;
    const offer$: Observable<Offer> = combineLatest({
      registrations: this.auth.currentSession$.pipe(
        map((session) => (session?.club?.configuration?.enable_registrations ?? 0) > 0),
      ),
      teams: teams$,
      tags: this.hasAny(this.tags),
      teamGroups: teams$.pipe(switchMap((isAllowed) => (isAllowed ? this.hasAny(this.teamGroups) : of(false)))),
      insuranceCompanies: this.hasAny(
        this.insuranceCompanies,
        withPagination(1),
        withFilter('country_id', FilterOperator.EQUAL, countryId),
      ),
      paymentGroups: payments$.pipe(
        switchMap((isAllowed) => (isAllowed ? this.hasAny(this.paymentGroups) : of(false))),
      ),
    });
    return offer$.pipe(
      distinctUntilChanged((one, other) => deepEqual(one, other)),
      map((offer) =>
        CATALOGUE.filter(({ needs = [] }) => needs.every((need) => offer[need])).map((item) => this.describe(item)),
      ),
    );
  }

  private describe({ component, module, name, nameKey, descriptionKey }: CatalogueItem): AdvancedFilterDefinition {
    return {
      component: { component, module },
      name$: this.translations.selectTranslate<string>(nameKey ?? `modules.members.filters/${name}.labels.${name}.val`),
      description$: this.translations.selectTranslate<string>(
        descriptionKey ?? `modules.members.filters/${name}.labels.${name}.desc`,
      ),
    };
  }
}

@NgModule({
  imports: [InsuranceCompaniesApiModule, PaymentsApiModule, TeamsApiModule],
  providers: [ManagementMembersAdvancedFiltersService],
})
export class ManagementMembersAdvancedFiltersModule {}
