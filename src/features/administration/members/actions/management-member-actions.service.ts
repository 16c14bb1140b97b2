import { Injectable, inject } from '@angular/core';
import { type Observable, filter, map, switchMap, take, tap } from 'rxjs';
import { sendsOnce } from '@core/api/sends-once';
import { QUIET_REQUEST } from '@core/http/quiet-request';
import { ConfirmService } from '@core/platform/confirm.service';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import { withDeleted, withFilter } from '@core/query/data-grid-modifiers';
import { FilterOperator } from '@core/query/filter-operator';
import { HealthCheckupsApiService } from '@features/members/api/health-checkups-api.service';
import { ManagementHealthCheckupsApiService } from '@features/members/api/management-health-checkups-api.service';
import { ManagementMembersApiService } from '@features/members/api/management-members-api.service';
import { TrashApiService, TrashEntityKind } from '@features/members/api/trash-api.service';
import { MembersActionsService } from '@features/members/members-actions.service';
import type { Member } from '@features/members/records/member';
import type { MemberHealthCheckup } from '@features/members/records/member-health-checkup';
import type { MemberRepresentative } from '@features/members/records/member-representative';

interface NamedMember {
  id: number;
  /** For the question that comes first. */
  name: string;
}

/** What the club's staff do with one member. Whatever is done is announced; a question that is declined ends it. */
@Injectable()
export class ManagementMemberActionsService {
  private readonly managementHealthCheckups = inject(ManagementHealthCheckupsApiService);
  private readonly healthCheckups = inject(HealthCheckupsApiService);
  private readonly members = inject(ManagementMembersApiService);
  private readonly trash = inject(TrashApiService);
  private readonly actions = inject(MembersActionsService);
  private readonly confirmService = inject(ConfirmService);
  private readonly sendOnce = sendsOnce();

  uploadHealthCheckup(
    checkup: MemberHealthCheckup,
    { uploadViaManagement }: { uploadViaManagement: boolean },
  ): Observable<MemberHealthCheckup> {
    const api = uploadViaManagement ? this.managementHealthCheckups : this.healthCheckups;
    const { member_id, file_id } = checkup;
    // Each upload has a file of its own, by which its check-up is found again.
    const options = createDataGridOptions(
      withFilter('member_id', FilterOperator.EQUAL, member_id),
      withFilter('file_id', FilterOperator.EQUAL, file_id),
    );
    const arrived$ = api.getAll({ ...QUIET_REQUEST, clearCacheBeforeRequest: true, options }).pipe(
      take(1),
      map(([found]) => found),
      filter((found) => !!found),
    );
    return this.sendOnce(file_id, { send: (request) => api.create(checkup, request), arrived$ }).pipe(
      tap((created) => this.actions.healthCheckupUploaded.next(created)),
    );
  }

  pairWithRepresentative(memberId: number, representativeId: number): Observable<MemberRepresentative> {
    return this.members.pairMemberWithRepresentative(memberId, representativeId).pipe(
      tap((representative) => {
        this.actions.memberUpdated.next({ id: memberId });
        this.actions.pairedWithRepresentative.next(representative);
      }),
    );
  }

  recoverMember({ id, name }: NamedMember): Observable<void> {
    return this.confirmService.confirm({ message: 'shared/actions.recover.title', entityName: name }).pipe(
      switchMap(() =>
        this.sendOnce(id, {
          send: (request) => this.trash.recover(TrashEntityKind.members, id, request),
          arrived$: this.findMember(id).pipe(filter(({ isDeleted }) => !isDeleted)),
        }),
      ),
      map(() => this.actions.memberRecovered.next({ id })),
    );
  }

  /** Members are only deactivated; they can be restored. */
  deleteMember({ id, name }: NamedMember): Observable<void> {
    return this.confirmService
      .confirm({
        message: 'modules.members/actions.deactivate.title',
        description: 'modules.members/actions.deactivate.desc',
        entityName: name,
      })
      .pipe(
        switchMap(() =>
          this.sendOnce(id, {
            send: (request) => this.members.deleteById(id, request),
            arrived$: this.findMember(id).pipe(filter(({ isDeleted }) => isDeleted)),
          }),
        ),
        map(() => this.actions.memberDeleted.next({ id })),
      );
  }

  private findMember(id: number): Observable<Member> {
    return this.members.getSingle(id, { ...QUIET_REQUEST, options: createDataGridOptions(withDeleted) }).pipe(take(1));
  }
}
