import {
  type ComponentRef,
  Directive,
  Injector,
  Input,
  type OnDestroy,
  ViewContainerRef,
  createNgModule,
  inject,
} from '@angular/core';
import {
  ControlContainer,
  type ControlValueAccessor,
  FormArray,
  FormControlName,
  NG_VALUE_ACCESSOR,
  NgControl,
} from '@angular/forms';
import { ReplaySubject, Subscription, combineLatest, debounceTime, merge, take, tap } from 'rxjs';
import { setComponentInputs } from '@core/lib/set-component-inputs';
import { BaseVersatileFormControl } from '@forms/controls/base/base-versatile-form-control.component';
import type { ControlComponentConfiguration } from './control-component-configuration';

type Reactions = Pick<ControlComponentConfiguration, 'componentReactiveInputs' | 'componentReactiveOutputs'>;

/** Binds a control that is only known at run time to the form around it, as `formControlName` binds one in a template. */
@Directive({
  selector: '[qorDynamicControl]',
  providers: [{ provide: NgControl, useExisting: DynamicControlDirective }],
})
export class DynamicControlDirective extends FormControlName implements OnDestroy {
  private readonly ownInjector = inject(Injector);
  private readonly viewContainer = inject(ViewContainerRef);

  private readonly configuration$ = new ReplaySubject<ControlComponentConfiguration>(1);
  private readonly name$ = new ReplaySubject<string | number>(1);
  private readonly rendering: Subscription;
  private componentRef?: ComponentRef<unknown>;
  private rendered?: ControlComponentConfiguration;
  private reactions = Subscription.EMPTY;

  /** Nothing keeps the control that is shown. */
  @Input() set qorDynamicControl(configuration: ControlComponentConfiguration | null | undefined) {
    if (configuration) this.configuration$.next(configuration);
  }

  /** In a list, the position. */
  @Input() set qorDynamicControlName(name: string | number) {
    this.name = name;
    this.name$.next(name);
  }

  constructor() {
    super(inject(ControlContainer, { skipSelf: true }), [], [], [], null);
    this.rendering = combineLatest([this.configuration$, this.name$.pipe(take(1))])
      .pipe(debounceTime(0))
      .subscribe(([configuration]) => this.render(configuration));
  }

  /** A row keeps its control while others come and go above it, even before its new position has been drawn. */
  override get path(): string[] {
    const list = this.control?.parent;
    if (!(list instanceof FormArray)) return super.path;
    const position = list.controls.indexOf(this.control);
    return [...super.path.slice(0, -1), String(position < 0 ? list.length : position)];
  }

  /** For settings that must be there before the next value; as an input they take a moment. */
  configureNow(configuration: ControlComponentConfiguration): void {
    this.configuration$.next(configuration);
    if (this.componentRef) this.render(configuration);
  }

  focus(): void {
    const instance = this.componentRef?.instance;
    if (instance instanceof BaseVersatileFormControl) instance.focus();
  }

  /** The form learns of the control when that is there. */
  override ngOnChanges(): void {
    return;
  }

  override ngOnDestroy(): void {
    this.rendering.unsubscribe();
    this.destroyComponent();
  }

  private render(configuration: ControlComponentConfiguration): void {
    if (configuration === this.rendered) return;
    this.rendered = configuration;
    const { component, componentStaticInputs = {}, enforceComponentRerender } = configuration;
    if (this.componentRef?.componentType !== component || enforceComponentRerender) {
      this.destroyComponent();
      this.componentRef = this.createComponent(configuration);
    }
    setComponentInputs(this.componentRef, componentStaticInputs);
    this.componentRef.changeDetectorRef.detectChanges();
    this.react(this.componentRef, configuration);
  }

  private createComponent({ component, module, injector }: ControlComponentConfiguration): ComponentRef<unknown> {
    const elementInjector = Injector.create({
      providers: [{ provide: NgControl, useValue: this }],
      parent: injector ?? this.ownInjector,
    });
    const ngModuleRef = module && createNgModule(module, elementInjector);
    const componentRef = this.viewContainer.createComponent(component, { injector: elementInjector, ngModuleRef });
    componentRef.onDestroy(() => ngModuleRef?.destroy());
    [this.valueAccessor] = componentRef.injector.get(NG_VALUE_ACCESSOR) as readonly ControlValueAccessor[];
    this.formDirective.addControl(this);
    return componentRef;
  }

  private destroyComponent(): void {
    this.reactions.unsubscribe();
    if (!this.componentRef) return;
    this.formDirective.removeControl(this);
    this.valueAccessor = null;
    this.componentRef.destroy();
    this.componentRef = undefined;
  }

  private react(componentRef: ComponentRef<unknown>, configuration: Reactions): void {
    this.reactions.unsubscribe();
    this.reactions = new Subscription();
    this.reactions.add(followInputs(componentRef, configuration.componentReactiveInputs ?? {}));
    for (const [name, act] of Object.entries(configuration.componentReactiveOutputs ?? {})) {
      const output = (componentRef.instance as Record<string, Partial<Output> | undefined>)[name];
      this.reactions.add(output?.subscribe?.(act));
    }
  }
}

interface Output {
  subscribe(listener: (value: unknown) => void): { unsubscribe(): void };
}

/** What arrives together is drawn together. */
function followInputs(
  componentRef: ComponentRef<unknown>,
  streams: NonNullable<Reactions['componentReactiveInputs']>,
): Subscription {
  let collected: Record<string, unknown> = {};
  return merge(
    ...Object.entries(streams).map(([name, stream$]) => stream$.pipe(tap((value) => (collected[name] = value)))),
  )
    .pipe(debounceTime(0))
    .subscribe(() => {
      setComponentInputs(componentRef, collected);
      collected = {};
      componentRef.changeDetectorRef.detectChanges();
    });
}
