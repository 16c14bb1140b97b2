import {
  Directive,
  type OnDestroy,
  TemplateRef,
  ViewContainerRef,
  booleanAttribute,
  effect,
  inject,
  input,
  untracked,
} from '@angular/core';
import { BehaviorSubject, isObservable } from 'rxjs';
import {
  type DisabledAnswer,
  type ObjectPermissionsQuery,
  ObjectsPermissionsService,
} from './objects-permissions.service';
import { PERMISSIONED_DIRECTIVE_RESULT$, type PermissionedResult } from './permissioned-result.token';

/**
 * Shows its content to those who may use it. What the record refuses with a reason is shown too: the elements inside
 * disable themselves, see `PERMISSIONED_DIRECTIVE_RESULT$`.
 */
@Directive({
  selector: '[qorPermissioned]',
  providers: [
    { provide: PERMISSIONED_DIRECTIVE_RESULT$, useFactory: () => new BehaviorSubject<PermissionedResult>(null) },
  ],
})
export class PermissionedDirective implements OnDestroy {
  private readonly permissions = inject(ObjectsPermissionsService);
  private readonly result$ = inject(PERMISSIONED_DIRECTIVE_RESULT$, { self: true });
  private readonly content = inject<TemplateRef<unknown>>(TemplateRef);
  private readonly container = inject(ViewContainerRef);

  readonly qorPermissioned = input.required<ObjectPermissionsQuery>();
  readonly qorPermissionedHideWhenInaccessible = input(false, { transform: booleanAttribute });
  /** Shown in place of hidden content. */
  readonly qorPermissionedElse = input<TemplateRef<unknown> | null>(null);

  private shown: TemplateRef<unknown> | null = null;

  constructor() {
    effect((onCleanup) => {
      const query = this.qorPermissioned();
      const hidesDisabled = this.qorPermissionedHideWhenInaccessible();
      const alternative = this.qorPermissionedElse();
      const follow = (answer: boolean | DisabledAnswer): void => {
        const isShown = answer === true || (answer !== false && !hidesDisabled);
        if (isShown) this.result$.next(answer);
        this.show(isShown ? this.content : alternative);
      };
      untracked(() => {
        const answer = this.permissions.getPermissionResult(query);
        if (!isObservable(answer)) return follow(answer);
        const subscription = answer.subscribe(follow);
        onCleanup(() => subscription.unsubscribe());
      });
    });
  }

  ngOnDestroy(): void {
    this.result$.complete();
  }

  private show(template: TemplateRef<unknown> | null): void {
    if (template === this.shown) return;
    this.shown = template;
    this.container.clear();
    if (template) this.container.createEmbeddedView(template);
  }
}
