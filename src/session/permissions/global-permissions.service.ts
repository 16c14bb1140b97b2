import { ErrorHandler, Injectable, inject } from '@angular/core';
import { type Observable, catchError, defaultIfEmpty, map, of, switchMap } from 'rxjs';
import { DebugError } from '@core/errors/debug-error';
import { AppModuleName } from '@core/pages/app-module-name';
import { AuthService } from '@session/auth.service';
import type { CurrentSession } from '@session/records/current-session';
import { impliedPermissions } from '@session/records/permission-level';
import type { PermissionPolicyType } from '@session/records/permission-policies';
import {
  type CorrespondingModules,
  OBJECT_REFERENCE_TYPE_CORRESPONDING_MODULES,
} from './object-reference-type-corresponding-modules';
import { PermissionPoliciesApiService } from './permission-policies-api.service';

export interface RightsQuery {
  /** See `REFERENCE_TYPE`. */
  objectReferenceType: number;
  /** A `PermissionLevel`. Other words are granted only where no module is asked. */
  permissionType: string;
}

export interface PolicyQuery {
  objectReferenceType: number;
  policyType: PermissionPolicyType;
}

export type GlobalPermissionsQuery = RightsQuery | PolicyQuery;

/** What the acting member may do in the whole club. The answers wait for the session and follow it. */
@Injectable()
export class GlobalPermissionsService {
  private readonly auth = inject(AuthService);
  private readonly policies = inject(PermissionPoliciesApiService);
  private readonly errorHandler = inject(ErrorHandler);

  canActiveMember$(query: GlobalPermissionsQuery): Observable<boolean> {
    if ('permissionType' in query && query.permissionType) return this.canActiveMemberForRights$(query);
    if ('policyType' in query && query.policyType) return this.canActiveMemberForPolicyType$(query);
    const message = 'Using unsupported GlobalPermissionsQuery, fallback to false';
    this.errorHandler.handleError(new DebugError(message, { query }));
    return of(false);
  }

  /** Whether the modules that deal with this kind of record grant the level. */
  canActiveMemberForRights$({ objectReferenceType, permissionType }: RightsQuery): Observable<boolean> {
    const modules = OBJECT_REFERENCE_TYPE_CORRESPONDING_MODULES.get(objectReferenceType);
    if (!modules) {
      throw new DebugError(
        'Bad implementation! The requested `ObjectReferenceType` is missing defined corresponding module in the ' +
          '`OBJECT_REFERENCE_TYPE_CORRESPONDING_MODULES`.',
        { referenceType: objectReferenceType },
      );
    }
    if (!modules.length) return of(true);
    return this.ask((session) =>
      alternativesOf(modules).some((needed) => needed.every((module) => grants(session, module, permissionType))),
    );
  }

  /** Without policies the right to write decides. */
  canActiveMemberForPolicyType$({ objectReferenceType, policyType }: PolicyQuery): Observable<boolean> {
    return this.policies.getPermissionPolicies(objectReferenceType).pipe(
      map(({ basic }) => basic?.hasOwnPolicy(policyType)),
      catchError(() => of(undefined)),
      defaultIfEmpty(undefined),
      switchMap((answer) =>
        answer === undefined
          ? this.canActiveMemberForRights$({ objectReferenceType, permissionType: 'write' })
          : of(answer),
      ),
    );
  }

  canActiveMemberForModule$(permissionType: string, module: AppModuleName): Observable<boolean> {
    return this.ask((session) => grants(session, module, permissionType));
  }

  canActiveMemberAccessManagement$(): Observable<boolean> {
    return this.ask((session) => !!session?.user && !!session.permissions?.basic?.accessManagement);
  }

  canActiveMemberManageAnyTeam$(): Observable<boolean> {
    return this.ask((session) => !!session?.permissions?.basic?.manageAnyTeam);
  }

  private ask(question: (session: CurrentSession | null) => boolean): Observable<boolean> {
    return this.auth.readyCurrentSession$.pipe(map(question));
  }
}

function grants(session: CurrentSession | null, module: AppModuleName, permissionType: string): boolean {
  if (module === AppModuleName.dashboard) return true;
  const held = session?.permissions?.modules?.[module];
  return !!held && (held === permissionType || impliedPermissions(held).includes(permissionType));
}

function alternativesOf(modules: CorrespondingModules): readonly (readonly AppModuleName[])[] {
  const isListOfLists = (list: CorrespondingModules): list is readonly (readonly AppModuleName[])[] =>
    Array.isArray(list[0]);
  return isListOfLists(modules) ? modules : [modules];
}
