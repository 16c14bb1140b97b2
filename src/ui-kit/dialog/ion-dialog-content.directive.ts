import {
  type ComponentRef,
  DestroyRef,
  Directive,
  EnvironmentInjector,
  EventEmitter,
  Injector,
  Input,
  type OnInit,
  Output,
  type Type,
  ViewContainerRef,
  createNgModule,
  inject,
} from '@angular/core';
import { setComponentInputs } from '@core/lib/set-component-inputs';

/** Creates the body of a dialog in its place. */
@Directive({ selector: '[qorIonDialogContent]' })
export class IonDialogContentDirective implements OnInit {
  private readonly viewContainer = inject(ViewContainerRef);
  private readonly ownInjector = inject(Injector);
  private readonly destroyRef = inject(DestroyRef);

  @Input({ required: true }) qorIonDialogContent!: Type<unknown>;
  @Input() qorIonDialogContentModule?: Type<unknown>;
  @Input() qorIonDialogContentParams?: Readonly<Record<string, unknown>>;
  @Input() qorIonDialogContentInjector?: Injector;

  @Output() readonly ionComponentRef = new EventEmitter<ComponentRef<unknown>>();

  ngOnInit(): void {
    const injector = this.qorIonDialogContentInjector ?? this.ownInjector;
    const ngModuleRef = this.qorIonDialogContentModule && createNgModule(this.qorIonDialogContentModule, injector);
    this.destroyRef.onDestroy(() => ngModuleRef?.destroy());
    const componentRef = this.viewContainer.createComponent(this.qorIonDialogContent, {
      // What the body creates at run time, too, has to find the services of its module, or those around its caller.
      injector: ngModuleRef?.injector ?? injector,
      environmentInjector: ngModuleRef ?? injector.get(EnvironmentInjector),
    });
    setComponentInputs(componentRef, this.qorIonDialogContentParams ?? {});
    this.ionComponentRef.emit(componentRef);
  }
}
