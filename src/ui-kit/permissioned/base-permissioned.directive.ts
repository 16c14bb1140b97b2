import { Directive, inject, input } from '@angular/core';
import { toObservable } from '@angular/core/rxjs-interop';
import { combineLatest } from 'rxjs';
import { takeUntilDestroyed } from '@core/lib/take-until-destroyed';
import { TooltipDirective } from '@kit/tooltip/tooltip.directive';
import {
  PERMISSIONED_DIRECTIVE_RESULT$,
  type PermissionedResult,
} from '@session/permissions/permissioned-result.token';

/** Shows on an element what the `*qorPermissioned` block around it has answered. */
@Directive()
export abstract class BasePermissionedDirective {
  private readonly tooltip = inject(TooltipDirective, { self: true });

  /** The element's own input: the page may disable it whatever the permissions say. */
  readonly isDisabled = input<boolean | null>(false);

  constructor() {
    combineLatest([inject(PERMISSIONED_DIRECTIVE_RESULT$), toObservable(this.isDisabled)])
      .pipe(takeUntilDestroyed())
      .subscribe(([result, isDisabledByPage]) => this.apply(result, isDisabledByPage));
  }

  protected abstract setDisabled(isDisabled: boolean): void;

  private apply(result: PermissionedResult, isDisabledByPage: boolean | null): void {
    if (isDisabledByPage) {
      this.tooltip.qorTooltip = null;
    } else if (result) {
      this.setDisabled(result !== true);
      this.tooltip.qorTooltip = result === true ? null : result.disabledReason;
    }
  }
}
