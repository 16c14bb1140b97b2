import { ErrorHandler } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { EMPTY, type Observable, firstValueFrom, of, throwError } from 'rxjs';
import { AppModuleName } from '@core/pages/app-module-name';
import { AuthService } from '@session/auth.service';
import { PermissionPolicies } from '@session/records/permission-policies';
import { CurrentSession } from '@session/records/current-session';
import { FakeAuthService } from '@session/testing/fake-auth.service';
import { type GlobalPermissionsQuery, GlobalPermissionsService } from './global-permissions.service';
import { PermissionPoliciesApiService } from './permission-policies-api.service';

describe('GlobalPermissionsService', () => {
  const setUp = (modules: Record<string, string>, policies$: Observable<PermissionPolicies> = EMPTY) => {
    const auth = new FakeAuthService({ permissions: { modules } });
    const errorHandler = { handleError: vi.fn() };
    TestBed.configureTestingModule({
      providers: [
        GlobalPermissionsService,
        { provide: AuthService, useValue: auth },
        { provide: PermissionPoliciesApiService, useValue: { getPermissionPolicies: () => policies$ } },
        { provide: ErrorHandler, useValue: errorHandler },
      ],
    });
    return { auth, errorHandler, service: TestBed.inject(GlobalPermissionsService) };
  };

  const rights: [modules: Record<string, string>, type: number, level: string, allowed: boolean][] = [
    [{ events: 'write' }, 11, 'read', true],
    [{ events: 'write' }, 12, 'access', true],
    [{ events: 'access' }, 11, 'read', false],
    [{ events: 'write' }, 11, 'pin', false],
    [{ events: 'write' }, 10, 'read', false],
    [{ events: 'write', settings: 'read' }, 10, 'read', true],
    [{ members: 'read', settings: 'read' }, 32, 'read', true],
    [{ members: 'read' }, 32, 'read', false],
    [{}, 3, 'write', true],
  ];
  it.each(rights)('with %o, type %i and "%s": %s', async (modules, objectReferenceType, permissionType, allowed) => {
    const { service } = setUp(modules);
    expect(await firstValueFrom(service.canActiveMember$({ objectReferenceType, permissionType }))).toBe(allowed);
  });

  it('follows the session', () => {
    const { auth, service } = setUp({ payments: 'read' });
    const answers: boolean[] = [];
    service.canActiveMemberForModule$('read', AppModuleName.payments).subscribe((answer) => answers.push(answer));
    auth.currentSession$.next(null);
    auth.currentSession$.next(new CurrentSession({ permissions: { modules: { payments: 'write' } } }));
    expect(answers).toEqual([true, false, true]);
  });

  it('refuses to guess about a kind of record that it does not know', () => {
    const { service } = setUp({});
    expect(() => service.canActiveMember$({ objectReferenceType: 85, permissionType: 'read' })).toThrow(
      'Bad implementation!',
    );
  });

  const policies = (basic: unknown) => of(new PermissionPolicies({ basic }));
  const policyAnswers: [name: string, answer: Observable<PermissionPolicies>, policy: string, allowed: boolean][] = [
    ['the right to write', policies({ 'write-base': true }), 'create', true],
    ['a refusal to create', policies({ create: false, 'write-base': true }), 'create', false],
    ['the right to write everywhere', policies({ 'write-global': true }), 'readGlobal', true],
    ['a credit top-up', policies({ 'request:109': true }), 'canRequestCreditTopup', true],
    ['no policies, but module rights', policies(undefined), 'create', true],
    ['a failed request, but module rights', throwError(() => new Error()), 'bulkSort', true],
    ['a silent end, but module rights', EMPTY, 'bulkSort', true],
  ];
  it.each(policyAnswers)('answers policies with %s', async (_, answer$, policyType, allowed) => {
    const { service } = setUp({ events: 'write' }, answer$);
    const query = { objectReferenceType: 11, policyType } as GlobalPermissionsQuery;
    expect(await firstValueFrom(service.canActiveMember$(query))).toBe(allowed);
  });
});
