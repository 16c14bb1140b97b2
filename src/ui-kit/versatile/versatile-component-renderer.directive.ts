/*
 * Loads the component behind a shell and keeps the two connected while the directive lives. The
 * setters only store their bindings; ngOnInit takes a first snapshot of the shell's inputs,
 * follows its changes and starts the loading. Until the component exists, snapshots collect in
 * heldInputs; create then connects the outputs, calls prepare, plays the snapshots back and
 * announces the component. From then on relayInputs writes straight to it.
 */
import {
  type ComponentRef,
  DestroyRef,
  Directive,
  ErrorHandler,
  EventEmitter,
  Injector,
  Input,
  type OnInit,
  PendingTasks,
  type TemplateRef,
  ViewContainerRef,
  createNgModule,
  inject,
} from '@angular/core';
import { ReplaySubject, isObservable, map } from 'rxjs';
import { setComponentInputs } from '@core/lib/set-component-inputs';
import { takeUntilDestroyed } from '@core/lib/take-until-destroyed';
import type { BaseVersatileComponent } from './base-versatile.component';
import type { VersatileComponentData, VersatileComponentLoader } from './versatile-component-data';
import { VersatileComponentsConfigurationService } from './versatile-components-configuration.service';
import { VERSATILE_PARENT_COMPONENT } from './versatile-parent-component.token';

/**
 * Shows an implementation in the place of its shell, as soon as its code has arrived: first with all inputs of the
 * shell as they were at the beginning, then with every change in its order. Outputs go back to the shell.
 */
@Directive({ selector: '[qorVersatileComponentRenderer]' })
export class VersatileComponentRendererDirective<
  S extends BaseVersatileComponent = BaseVersatileComponent,
> implements OnInit {
  private readonly injector = inject(Injector);
  private readonly viewContainer = inject(ViewContainerRef);
  private readonly errorHandler = inject(ErrorHandler);
  private readonly pendingTasks = inject(PendingTasks);
  private readonly modeClass = inject(VersatileComponentsConfigurationService).isTouch ? 'v-ion' : 'v-br';
  /**
   * Replays the component to those who subscribe after its creation; if loading fails, it emits
   * nothing.
   */
  private readonly componentRefs$ = new ReplaySubject<ComponentRef<unknown>>(1);
  /** Changes of the shell's inputs that wait for the implementation. */
  private readonly heldInputs: Record<string, unknown>[] = [];

  private loader?: VersatileComponentLoader;
  private contentTemplate?: TemplateRef<unknown> | null;
  private componentRef?: ComponentRef<unknown>;

  protected readonly destroyRef = inject(DestroyRef);
  protected parentComponent!: S;

  readonly versatileComponentRef$ = this.componentRefs$.asObservable();
  readonly versatileComponentInstance$ = this.componentRefs$.pipe(map(({ instance }) => instance));

  @Input() set qorVersatileComponentRenderer(loader: VersatileComponentLoader | undefined) {
    this.loader = loader;
  }

  @Input() set qorVersatileComponentRendererParentComponent(shell: S) {
    this.parentComponent = shell;
  }

  @Input() set qorVersatileComponentRendererContentTpl(template: TemplateRef<unknown> | null | undefined) {
    this.contentTemplate = template;
  }

  /** Shells bind the same loader, themselves and the same template for their whole life. */
  ngOnInit(): void {
    const { versatileInputs, changes$ } = this.parentComponent;
    // The full snapshot has to come before the subscription and before render, so that it is the
    // first record and later ones hold only what changed.
    this.relayInputs(versatileInputs);
    changes$
      .pipe(takeUntilDestroyed({ destroyRef: this.destroyRef }))
      .subscribe((changes) => this.relayInputs(versatileInputs.filter((name) => name in changes)));
    this.destroyRef.onDestroy(() => this.componentRefs$.complete());
    // The shell's host is drawn before this view, so its class has to wait until the current check is over.
    queueMicrotask(() => this.parentComponent.addHostCssClass(this.modeClass));
    void this.render();
  }

  /** For what has to reach an implementation before its inputs. */
  protected prepare(_instance: unknown): void {
    return;
  }

  private async render(): Promise<void> {
    // An open task keeps the application from counting as stable, so whenStable waits for the
    // code. The finally block closes it after a failure too.
    const finish = this.pendingTasks.add();
    try {
      if (!this.loader) throw new Error(`${this.parentComponent.constructor.name} has no implementation.`);
      const data = await this.loader();
      // The shell may have been removed during the await; then nothing is created.
      if (!this.destroyRef.destroyed) this.create(data);
    } catch (error) {
      this.errorHandler.handleError(error);
    } finally {
      finish();
    }
  }

  private create({ component, module }: VersatileComponentData): void {
    const injector = Injector.create({
      providers: [{ provide: VERSATILE_PARENT_COMPONENT, useValue: this.parentComponent }],
      parent: this.injector,
    });
    // The module's injector has the one above as its parent, so its services can inject the shell
    // as well.
    const ngModuleRef = module && createNgModule(module, injector);
    // This view is not inserted into a container, so it has to be destroyed by the callback below.
    const content = this.contentTemplate?.createEmbeddedView({});
    this.destroyRef.onDestroy(() => {
      content?.destroy();
      ngModuleRef?.destroy();
    });

    this.componentRef = this.viewContainer.createComponent(component, {
      injector,
      ngModuleRef,
      projectableNodes: content && [content.rootNodes as Node[]],
    });
    // Outputs come first so that an event fired while the first inputs are set already reaches the
    // page.
    this.relayOutputs(this.componentRef.instance);
    this.prepare(this.componentRef.instance);
    // With the records { heading: 'first', count: 1 } and { heading: 'second' } the component is
    // checked twice and sees both headings. Later changes skip the queue, because componentRef is
    // set by now.
    for (const inputs of this.heldInputs.splice(0)) this.setInputs(this.componentRef, inputs);
    this.componentRefs$.next(this.componentRef);
  }

  private relayInputs(names: readonly string[]): void {
    const shell = this.parentComponent as unknown as Readonly<Record<string, unknown>>;
    // Values are read from the shell at once, so a held record keeps what was current at that
    // moment. An input set to undefined stays in the record as a key and is passed on.
    const inputs = Object.fromEntries(names.map((name) => [name, shell[name]]));
    if (this.componentRef) this.setInputs(this.componentRef, inputs);
    else this.heldInputs.push(inputs);
  }

  /** One change notification a record. */
  private setInputs(componentRef: ComponentRef<unknown>, inputs: Readonly<Record<string, unknown>>): void {
    setComponentInputs(componentRef, inputs);
    componentRef.changeDetectorRef.detectChanges();
  }

  private relayOutputs(instance: unknown): void {
    const shell = this.parentComponent as unknown as Readonly<Record<string, unknown>>;
    for (const name of this.parentComponent.versatileOutputs) {
      const source$ = (instance as Readonly<Record<string, unknown>>)[name];
      const target = shell[name];
      // A name is skipped if the implementation has no such stream or the shell's member is no
      // EventEmitter. Completion is passed on too, so the shell's emitter ends with its source.
      if (isObservable(source$) && target instanceof EventEmitter) {
        source$.pipe(takeUntilDestroyed({ destroyRef: this.destroyRef })).subscribe(target);
      }
    }
  }
}
