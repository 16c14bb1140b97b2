import { Component, ErrorHandler, inject, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { AsyncPipe, JsonPipe } from '@angular/common';
import { firstValueFrom, isObservable, of } from 'rxjs';
import { ObjectPermissions } from '@session/records/object-permissions';
import { GlobalPermissionsService } from './global-permissions.service';
import { CanActiveMemberPipe } from './can-active-member.pipe';
import { type ObjectPermissionsQuery, ObjectsPermissionsService } from './objects-permissions.service';
import { PERMISSIONED_DIRECTIVE_RESULT$ } from './permissioned-result.token';
import { PermissionedDirective } from './permissioned.directive';
import { permissionTableAction } from './permission-table-action';

const recordWith = (basic: unknown) => ({ REFERENCE_TYPE: 11, _permissions: new ObjectPermissions({ basic }) });
const refusal = { has: false, reason: 'The season is over.' };

describe('ObjectsPermissionsService', () => {
  const setUp = (hasRights = true) => {
    const errorHandler = { handleError: vi.fn() };
    const canActiveMemberForRights$ = vi.fn(() => of(hasRights));
    TestBed.configureTestingModule({
      providers: [
        ObjectsPermissionsService,
        { provide: GlobalPermissionsService, useValue: { canActiveMemberForRights$ } },
        { provide: ErrorHandler, useValue: errorHandler },
      ],
    });
    const service = TestBed.inject(ObjectsPermissionsService);
    const ask = async (query: ObjectPermissionsQuery) => {
      const answer = service.getPermissionResult(query);
      return isObservable(answer) ? firstValueFrom(answer) : answer;
    };
    return { ask, canActiveMemberForRights$, errorHandler, service };
  };

  const answers: [basic: unknown, question: Omit<ObjectPermissionsQuery, 'object'>, answer: unknown][] = [
    [{ write: true }, { permission: 'indirect' }, true],
    [{ write: true }, { permission: 'pin' }, false],
    [{ write: refusal }, { permission: 'write' }, { disabledReason: refusal.reason }],
    [{ write: { has: false } }, { permission: 'write' }, false],
    [{ write: false }, { permission: 'write' }, false],
    [{ access: refusal }, { permission: 'write' }, { disabledReason: refusal.reason }],
    [{ write: refusal, read: true }, { permission: 'access' }, true],
    [{ read: refusal, write: true }, { permission: 'read' }, true],
    [{ 'write:12': true }, { permission: 'read', relatedObjectType: 12 }, true],
    [{ 'write:12': true }, { permission: 'read', relatedObjectType: 13 }, false],
    [{ read: true }, { permission: 'read', relatedObjectType: null }, false],
    [{}, { permission: 'read' }, false],
  ];
  it.each(answers)('answers from %o the question %o with %o', async (basic, question, answer) => {
    const { ask } = setUp();
    expect(await ask({ object: recordWith(basic), ...question })).toEqual(answer);
  });

  it('gives reasons only to those who have the rights for such records', async () => {
    const { ask, canActiveMemberForRights$ } = setUp(false);
    const object = recordWith({ 'write:12': refusal });
    expect(await ask({ object, permission: 'write', relatedObjectType: 12 })).toBe(false);
    expect(canActiveMemberForRights$).toHaveBeenCalledWith({ permissionType: 'write', objectReferenceType: 12 });
  });

  it('reports records that came without permissions', async () => {
    const { ask, errorHandler, service } = setUp();
    const query = { object: { REFERENCE_TYPE: 11 }, permission: 'read' };
    expect(await ask(query)).toBe(false);
    expect(service.canActiveMember(query)).toBe(false);
    expect(errorHandler.handleError).toHaveBeenCalledTimes(2);
  });

  it('answers templates at once, with no where the rights of the club would have to be asked', () => {
    setUp();
    const pipe = TestBed.runInInjectionContext(() => new CanActiveMemberPipe());
    const answers = [true, refusal, undefined].map((write) =>
      pipe.transform({ object: recordWith({ write }), permission: 'write' }),
    );
    expect(answers).toEqual([true, false, false]);
  });

  it('joins the visibility of a row action with the permission', async () => {
    setUp();
    const ownReason = { disabledReason: 'Not yet.' };
    const isVisible = async (own: unknown, basic: unknown) => {
      const action = TestBed.runInInjectionContext(() =>
        permissionTableAction({ isVisible: () => own as boolean }, { permission: 'write' }),
      );
      const answer = action.isVisible(recordWith(basic) as never) as unknown;
      return isObservable(answer) ? firstValueFrom(answer) : answer;
    };
    expect(await isVisible(true, { write: true })).toBe(true);
    expect(await isVisible(null, { write: true })).toBe(false);
    expect(await isVisible(true, { write: refusal })).toEqual({ disabledReason: refusal.reason });
    expect(await isVisible(of(ownReason), { write: true })).toEqual(ownReason);
    expect(await isVisible(of(false), { write: refusal })).toBe(false);
  });
});

@Component({
  selector: 'qor-answer',
  imports: [AsyncPipe, JsonPipe],
  template: `{{ answer$ | async | json }}`,
})
class AnswerComponent {
  protected readonly answer$ = inject(PERMISSIONED_DIRECTIVE_RESULT$);
}

@Component({
  imports: [AnswerComponent, PermissionedDirective],
  template: `
    <qor-answer *qorPermissioned="query(); else other; hideWhenInaccessible: hides()" />
    <ng-template #other>hidden</ng-template>
  `,
})
class HostComponent {
  readonly query = signal<ObjectPermissionsQuery>({ object: recordWith({ write: true }), permission: 'write' });
  readonly hides = signal(false);
}

describe('qorPermissioned', () => {
  it('shows, disables or hides its content, and follows its inputs', async () => {
    TestBed.configureTestingModule({
      providers: [
        ObjectsPermissionsService,
        { provide: GlobalPermissionsService, useValue: { canActiveMemberForRights$: () => of(true) } },
      ],
    });
    const fixture = TestBed.createComponent(HostComponent);
    const text = async () => {
      await fixture.whenStable();
      return fixture.nativeElement.textContent.trim();
    };
    expect(await text()).toBe('true');
    fixture.componentInstance.query.set({ object: recordWith({ write: refusal }), permission: 'write' });
    expect(JSON.parse(await text())).toEqual({ disabledReason: refusal.reason });
    fixture.componentInstance.hides.set(true);
    expect(await text()).toBe('hidden');
    fixture.componentInstance.query.set({ object: recordWith({ write: true }), permission: 'write' });
    expect(await text()).toBe('true');
  });
});
