import {
  type ComponentRef,
  DestroyRef,
  Directive,
  ErrorHandler,
  type Injector,
  type OnChanges,
  type SimpleChanges,
  type Type,
  ViewContainerRef,
  createNgModule,
  inject,
  input,
  reflectComponentType,
} from '@angular/core';
import { DebugError } from '@core/errors/debug-error';
import { setComponentInputs } from '@core/lib/set-component-inputs';
import type { ComponentParams } from './dynamic-component-data';

/** Creates a component in its place and keeps its inputs up to date. The place stays with its first component. */
@Directive({ selector: '[qorDynamicContentValueComponent]' })
export class DynamicContentValueComponentDirective implements OnChanges {
  readonly qorDynamicContentValueComponent = input.required<Type<unknown>>();
  readonly qorDynamicContentValueComponentModule = input<Type<unknown>>();
  readonly qorDynamicContentValueComponentInjector = input<Injector>();
  readonly qorDynamicContentValueComponentParams = input<ComponentParams>({});

  private readonly place = inject(ViewContainerRef);
  private readonly errorHandler = inject(ErrorHandler);
  private readonly destroyRef = inject(DestroyRef);
  private componentRef?: ComponentRef<unknown>;
  private inputNames: readonly string[] = [];

  ngOnChanges({ qorDynamicContentValueComponentParams: params, ...rest }: SimpleChanges): void {
    if (!this.componentRef) this.componentRef = this.createComponent();
    else if (Object.keys(rest).length) this.reportChangedComponent();
    if (params) setComponentInputs(this.componentRef, this.declaredParams());
  }

  private createComponent(): ComponentRef<unknown> {
    const component = this.qorDynamicContentValueComponent();
    const module = this.qorDynamicContentValueComponentModule();
    const injector = this.qorDynamicContentValueComponentInjector() ?? this.place.injector;
    this.inputNames = reflectComponentType(component)?.inputs.map(({ templateName }) => templateName) ?? [];
    if (!module) return this.place.createComponent(component, { injector });

    const moduleRef = createNgModule(module, injector);
    this.destroyRef.onDestroy(() => moduleRef.destroy());
    return this.place.createComponent(component, { injector, environmentInjector: moduleRef.injector });
  }

  /** The values of another type may bring inputs that this component doesn't have. */
  private declaredParams(): ComponentParams {
    const params = Object.entries(this.qorDynamicContentValueComponentParams());
    return Object.fromEntries(params.filter(([name]) => this.inputNames.includes(name)));
  }

  private reportChangedComponent(): void {
    const message = '[DynamicContentValueComponentDirective]: Changing already rendered component is not supported.';
    this.errorHandler.handleError(new DebugError(message));
  }
}
