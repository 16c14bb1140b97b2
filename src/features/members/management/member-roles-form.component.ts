import { Component, computed, effect, inject, input, untracked } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormControl, FormGroup, FormRecord } from '@angular/forms';
import { TranslocoPipe } from '@jsverse/transloco';
import { forkJoin, of, pairwise, startWith, take } from 'rxjs';
import { takeUntilDestroyed } from '@core/lib/take-until-destroyed';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import { withFilter, withoutPagination } from '@core/query/data-grid-modifiers';
import { FilterOperator } from '@core/query/filter-operator';
import { setEnabled } from '@forms/form-base/set-enabled';
import { ManagementTeamGroupsApiService } from '@features/teams/api/management-team-groups-api.service';
import { TeamsApiModule } from '@features/teams/api/teams-api.module';
import type { TeamGroup } from '@features/teams/records/team-group';
import { SelectControlShellComponent } from '@forms/controls/select/select-control-shell.component';
import { BaseFormComponent } from '@forms/form-base/base-form.component';
import { FormsUiModule } from '@forms/validation-display/forms-ui.module';
import { AlertComponent } from '@kit/alert/alert.component';
import { HintComponent } from '@kit/hint/hint.component';
import { ListHeadingComponent } from '@kit/list-heading/list-heading.component';
import { keepLoaded } from '@kit/refresher/keep-loaded';
import { LoadedComponent } from '@kit/refresher/loaded.component';
import { AuthService } from '@session/auth.service';
import { RolesApiModule, RolesApiService } from '@session/permissions/roles-api.service';
import { Member } from '../records/member';
import { membersRoles, rolesOf } from './members-roles';

/** What a member may do in the whole club, and beyond that in some groups of teams. */
@Component({
  selector: 'qor-member-roles-form',
  imports: [
    AlertComponent,
    FormsUiModule,
    HintComponent,
    ListHeadingComponent,
    LoadedComponent,
    RolesApiModule,
    SelectControlShellComponent,
    TeamsApiModule,
    TranslocoPipe,
  ],
  template: `
    <qor-loaded [of]="loaded">
      @if (loaded.value(); as data) {
        <form [formGroup]="form" (ngSubmit)="submitForm()">
          @if (isOwn()) {
            <qor-alert
              qorAtom="warning"
              [content]="'modules.permissions/hints.cannot_update_own_permission.desc' | transloco"
              [heading]="'modules.permissions/hints.cannot_update_own_permission.title' | transloco"
            />
          }
          <qor-list-heading>{{
            'modules.team_groups/labels.not_restricted_for_team_groups.val' | transloco
          }}</qor-list-heading>
          <qor-hint [text]="'modules.permissions/hints.member_default_permissions.val' | transloco" />
          <qor-select-control
            formControlName="whole_platform_role_ids"
            mode="multiple"
            [allowClear]="true"
            [label]="'modules.members/labels.default_permissions.val' | transloco"
            [labelOnTop]="true"
            [options]="roleOptions()"
          />
          @if (data.groups.length) {
            <qor-list-heading>{{ 'modules.team_groups/labels.team_groups.val' | transloco }}</qor-list-heading>
            <qor-hint [text]="'modules.permissions/hints.member_team_group_permissions.val' | transloco" />
            <ng-container formGroupName="groups">
              @for (group of data.groups; track group.id) {
                @if (form.controls.groups.contains('' + group.id)) {
                  <qor-select-control
                    mode="multiple"
                    [formControlName]="group.id"
                    [label]="group.name"
                    [labelOnTop]="true"
                    [options]="groupRoleOptions()"
                  />
                }
              }
            </ng-container>
          }
          <qor-form-errors />
          <qor-submit-button [isDisabled]="isOwn()" [label]="'shared/actions.save.val' | transloco" />
        </form>
      }
    </qor-loaded>
  `,
})
export class MemberRolesFormComponent extends BaseFormComponent<Member> {
  private readonly roles = inject(RolesApiService);
  private readonly teamGroups = inject(ManagementTeamGroupsApiService);
  private readonly session = toSignal(inject(AuthService).currentSession$);

  readonly member = input.required<Member>();

  readonly form = new FormGroup({
    whole_platform_role_ids: new FormControl<number[] | null>([]),
    groups: new FormRecord<FormControl<number[] | null>>({}),
  });

  protected readonly loaded = keepLoaded({
    params: this.member,
    load: (_request, { team_group_ids }) =>
      forkJoin({
        roles: this.roles.getAll(createDataGridOptions(withoutPagination)).pipe(take(1)),
        groups: team_group_ids?.length
          ? this.teamGroups
              .getAll(createDataGridOptions(withFilter('id', FilterOperator.IN, team_group_ids), withoutPagination))
              .pipe(take(1))
          : of<TeamGroup[]>([]),
      }),
  });

  /** Nobody gives rights to oneself. */
  protected readonly isOwn = computed(() => this.session()?.active_member?.id === this.member().id);
  protected readonly roleOptions = computed(
    () => this.loaded.value()?.roles.map(({ id, name }) => ({ value: id, label: name })) ?? [],
  );
  private readonly wholeClubRoles = toSignal(this.form.controls.whole_platform_role_ids.valueChanges, {
    initialValue: [],
  });
  /** What holds for the whole club holds in every group. */
  protected readonly groupRoleOptions = computed(() =>
    this.roleOptions().map((option) => ({ ...option, isDisabled: !!this.wholeClubRoles()?.includes(option.value) })),
  );

  constructor() {
    super();
    this.form.controls.whole_platform_role_ids.valueChanges
      .pipe(startWith(null), pairwise(), takeUntilDestroyed())
      .subscribe(([before, now]) => this.passOn(before ?? [], now ?? []));
    effect(() => {
      const groups = this.loaded.value()?.groups;
      const member = this.member();
      const isOwn = this.isOwn();
      untracked(() => {
        if (groups) this.fill(member, groups);
        setEnabled(!isOwn, this.form);
      });
    });
  }

  submitForm(): void {
    this.validateForm();
    if (!this.form.valid || this.isOwn() || !this.loaded.value()) return;
    const { whole_platform_role_ids, groups } = this.form.getRawValue();
    const { id, roles } = this.member();
    this.emitValue(new Member({ id, roles: membersRoles(whole_platform_role_ids, groups, roles ?? []) }));
  }

  private fill({ roles }: Member, groups: readonly TeamGroup[]): void {
    const controls = this.form.controls;
    const wholeClub = rolesOf(roles, null);
    for (const name of Object.keys(controls.groups.controls)) controls.groups.removeControl(name);
    controls.whole_platform_role_ids.setValue(wholeClub);
    for (const { id } of groups) {
      const roleIds = [...new Set([...wholeClub, ...rolesOf(roles, id)])];
      controls.groups.addControl(String(id), this.formBuilder.control(roleIds));
    }
  }

  private passOn(before: readonly number[], now: readonly number[]): void {
    for (const control of Object.values(this.form.controls.groups.controls)) {
      const others = (control.value ?? []).filter((id) => !before.includes(id) && !now.includes(id));
      control.setValue([...now, ...others]);
    }
  }
}
