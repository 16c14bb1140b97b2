import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { StorageProviderService } from '@core/api/storage-provider.service';
import { provideApiTesting } from '@core/api/testing/provide-api-testing';
import { ConfirmService } from '@core/platform/confirm.service';
import { EmptySecretariatRequestCreatedError } from '../records/empty-secretariat-request-created-error';
import { SecretariatRequest } from '../records/secretariat-request';
import { CustomSecretariatRequestFields } from '../records/secretariat-request-payloads';
import { SecretariatRequestType } from '../records/secretariat-request-type';
import { SecretariatRequestsActionsService } from '../secretariat-requests-actions.service';
import { SecretariatRequestAttachmentsApiService } from './secretariat-request-attachments-api.service';
import {
  SecretariatRequestCreationModule,
  SecretariatRequestCreationService,
} from './secretariat-request-creation.service';

describe('Requests to the club’s office', () => {
  let http: HttpTestingController;
  const created = vi.fn();

  beforeEach(() => {
    created.mockReset();
    TestBed.configureTestingModule({
      imports: [SecretariatRequestCreationModule],
      providers: [provideApiTesting(), { provide: ConfirmService, useValue: {} }],
    });
    http = TestBed.inject(HttpTestingController);
    TestBed.inject(SecretariatRequestsActionsService).secretariatRequestCreated.subscribe(created);
  });

  afterEach(() => http.verify());

  it('are created with their whole body; the member’s stored record goes, and listeners hear of it', () => {
    const members = TestBed.inject(StorageProviderService).provideStorage<number, object>('generalMembersEndpoint');
    members.set(71, {});
    const request = new SecretariatRequest({
      member_id: 71,
      category_id: 2,
      note: 'never sent',
      attachments: [{ name: 'Jacket', filename: 'jacket.jpg', file_id: 9 }],
    });
    const fields = new CustomSecretariatRequestFields({ subject: 'Blue jacket', content: 'Have you seen it?' });
    TestBed.inject(SecretariatRequestCreationService)
      .createCustomSecretariatRequest(request, fields, 'form')
      .subscribe();
    const post = http.expectOne('/api/v2/secretariat-requests');
    expect(JSON.parse(JSON.stringify(post.request.body))).toEqual({
      type: 'custom',
      status: 'open',
      member_id: 71,
      note: null,
      category_id: 2,
      state: null,
      comments_enabled: null,
      attachments: [{ name: 'Jacket', filename: 'jacket.jpg', file_id: 9 }],
      data: { subject: 'Blue jacket', content: 'Have you seen it?' },
    });
    post.flush({ id: 5, member_id: 71 });
    expect(created).toHaveBeenCalledExactlyOnceWith(expect.objectContaining({ id: 5 }));
    expect(members.get(71)).toBeUndefined();
  });

  it('that the gateway answers with nothing are failures', () => {
    const fail = vi.fn();
    TestBed.inject(SecretariatRequestCreationService)
      .createSecretariatRequest(SecretariatRequestType.memberUpdate, {})
      .subscribe({ error: fail });
    http.expectOne('/api/v2/secretariat-requests').flush(null);
    expect(fail).toHaveBeenCalledExactlyOnceWith(expect.any(EmptySecretariatRequestCreatedError));
    expect(created).not.toHaveBeenCalled();
  });

  it('keep their attachments until the club deletes them', () => {
    const attachments = TestBed.inject(SecretariatRequestAttachmentsApiService);
    attachments.markForDeletion([3, 3, 4]).subscribe();
    expect(http.expectOne('/api/v2/bulk/secretariat-request-attachments').request.body).toEqual({
      data: null,
      filters: [{ f: ['id'], o: 'in', v: [3, 4] }],
      operation: 'delete',
    });
    const refuse = vi.fn();
    attachments.delete().subscribe({ error: refuse });
    expect(refuse).toHaveBeenCalledExactlyOnceWith('not implemented');
  });
});
