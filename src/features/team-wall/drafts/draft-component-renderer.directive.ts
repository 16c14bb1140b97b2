import { type ComponentRef, Directive, ErrorHandler, ViewContainerRef, inject, input } from '@angular/core';
import { toObservable } from '@angular/core/rxjs-interop';
import { EMPTY, combineLatest, from, map, switchMap } from 'rxjs';
import { DebugError } from '@core/errors/debug-error';
import { setComponentInputs } from '@core/lib/set-component-inputs';
import { takeUntilDestroyed } from '@core/lib/take-until-destroyed';
import type { Draft } from '../records/draft';
import { TARNFOLD_DYNAMIC_DRAFTS_COMPONENTS } from './draft-components';

/** Shows a draft in its place, by the element that its kind has. */
@Directive({ selector: '[qorDraftComponentRenderer]' })
export class DraftComponentRendererDirective {
  private readonly errorHandler = inject(ErrorHandler);
  private readonly container = inject(ViewContainerRef);

  readonly qorDraftComponentRenderer = input.required<Draft>();
  readonly qorDraftComponentRendererAdditionalDraftComponentData = input<object | null>();

  private shown?: ComponentRef<unknown>;

  constructor() {
    combineLatest([
      toObservable(this.qorDraftComponentRenderer),
      toObservable(this.qorDraftComponentRendererAdditionalDraftComponentData),
    ])
      .pipe(
        switchMap(([draft, additionalData]) => {
          const load = TARNFOLD_DYNAMIC_DRAFTS_COMPONENTS[draft.reference_type ?? 0];
          if (load) return from(load()).pipe(map((component) => ({ component, inputs: { draft, additionalData } })));
          const { reference_type } = draft;
          this.errorHandler.handleError(new DebugError('Nothing shows drafts of this kind.', { reference_type }));
          return EMPTY;
        }),
        takeUntilDestroyed(),
      )
      .subscribe(({ component, inputs }) => {
        this.shown ??= this.container.createComponent(component);
        setComponentInputs(this.shown, inputs);
      });
  }
}
