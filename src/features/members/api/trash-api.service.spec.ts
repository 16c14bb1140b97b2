import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { ManagementBannersApiService } from '@core/api/management-banners-api.service';
import { provideApiTesting } from '@core/api/testing/provide-api-testing';
import { ManagementMemberAccountsApiService } from '@features/payments/api/management-member-accounts-api.service';
import { ManagementPlacesApiService } from '@features/places/api/management-places-api.service';
import { ManagementTeamsApiService } from '@features/teams/api/management-teams-api.service';
import { ManagementFederationMembersApiService } from '../federation/management-federation-members-api.service';
import { SignupCategoriesApiService } from '../signups/signup-categories-api.service';
import { SignupParticipantsApiService } from '../signups/signup-participants-api.service';
import { ManagementMemberFilesApiService } from './management-member-files-api.service';
import { TrashApiModule, TrashApiService, TrashEntityKind } from './trash-api.service';

describe('TrashApiService', () => {
  it('knows through which service each kind of record is read', () => {
    expect(Object.values(TrashEntityKind).map((kind) => TrashApiService.resolveEndpointName(kind))).toEqual([
      'management/members',
      ManagementTeamsApiService.endpoint,
      ManagementPlacesApiService.endpoint,
      ManagementFederationMembersApiService.endpoint,
      ManagementMemberFilesApiService.endpoint,
      ManagementMemberAccountsApiService.endpoint,
      ManagementBannersApiService.endpoint,
      SignupCategoriesApiService.endpoint,
      SignupParticipantsApiService.endpoint,
    ]);
    expect(TrashApiService.resolveEndpointName('posts')).toBeUndefined();
  });

  it('asks for one record back', () => {
    TestBed.configureTestingModule({ imports: [TrashApiModule], providers: [provideApiTesting()] });
    TestBed.inject(TrashApiService).recover(TrashEntityKind.members, 81).subscribe();
    const { request } = TestBed.inject(HttpTestingController).expectOne('/api/v2/trash/members/81');
    expect([request.method, request.body]).toEqual(['PATCH', { recover: true }]);
  });
});
