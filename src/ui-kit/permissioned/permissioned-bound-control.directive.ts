import { Directive, inject, input } from '@angular/core';
import { toObservable } from '@angular/core/rxjs-interop';
import { NgModel } from '@angular/forms';
import { combineLatest, delay, distinctUntilChanged, isObservable, map, of, switchMap } from 'rxjs';
import { takeUntilDestroyed } from '@core/lib/take-until-destroyed';
import { TooltipDirective } from '@kit/tooltip/tooltip.directive';
import {
  type DisabledAnswer,
  type ObjectPermissionsQuery,
  ObjectsPermissionsService,
} from '@session/permissions/objects-permissions.service';

/** Lets a control be used only where a record permits it. */
@Directive({ selector: '[ngModel][qorPermissionedBoundControl]', hostDirectives: [TooltipDirective] })
export class PermissionedBoundControlDirective {
  private readonly permissions = inject(ObjectsPermissionsService);
  private readonly tooltip = inject(TooltipDirective, { self: true });
  private readonly control = inject(NgModel, { self: true }).control;

  readonly qorPermissionedBoundControl = input.required<ObjectPermissionsQuery>();
  /** The control's own input: the page may disable it whatever the permissions say. */
  readonly disabled = input(false);

  constructor() {
    const answer$ = toObservable(this.qorPermissionedBoundControl).pipe(
      map((query) => this.permissions.getPermissionResult(query)),
      switchMap((answer) => (isObservable(answer) ? answer : of(answer))),
    );
    const isDisabledByPage$ = toObservable(this.disabled).pipe(delay(0));
    const isControlDisabled$ = this.control.statusChanges.pipe(
      map(() => this.control.disabled),
      distinctUntilChanged(),
    );
    combineLatest([answer$, isDisabledByPage$, isControlDisabled$])
      .pipe(takeUntilDestroyed())
      .subscribe(([answer, isDisabledByPage]) => this.apply(answer, isDisabledByPage));
  }

  private apply(answer: boolean | DisabledAnswer, isDisabledByPage: boolean): void {
    const isAllowed = answer === true && !isDisabledByPage;
    if (isAllowed) this.control.enable({ emitEvent: false });
    else this.control.disable({ emitEvent: false });
    this.tooltip.qorTooltip = isDisabledByPage || typeof answer === 'boolean' ? null : answer.disabledReason;
  }
}
