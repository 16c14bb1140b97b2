import {
  Directive,
  Injector,
  type OnInit,
  type Type,
  ViewContainerRef,
  createNgModule,
  inject,
  input,
} from '@angular/core';
import { setComponentInputs } from '@core/lib/set-component-inputs';

/** Something that the caller of a log wants to show below it. */
export interface LogAppendContent {
  component: Type<unknown>;
  module?: Type<unknown>;
  parentInjector?: Injector;
}

/** Draws the caller's element once, with the inputs as they are then. */
@Directive({ selector: '[qorObjectNotificationsLogAppendContent]' })
export class ObjectNotificationsLogAppendContentDirective implements OnInit {
  private readonly container = inject(ViewContainerRef);
  private readonly ownInjector = inject(Injector);

  readonly qorObjectNotificationsLogAppendContent = input.required<Type<unknown>>();
  readonly qorObjectNotificationsLogAppendContentModule = input<Type<unknown>>();
  readonly qorObjectNotificationsLogAppendContentInjector = input<Injector>();
  readonly qorObjectNotificationsLogAppendContentParams = input<Readonly<Record<string, unknown>> | null>();

  ngOnInit(): void {
    const injector = this.qorObjectNotificationsLogAppendContentInjector() ?? this.ownInjector;
    const module = this.qorObjectNotificationsLogAppendContentModule();
    const component = this.container.createComponent(this.qorObjectNotificationsLogAppendContent(), {
      injector,
      ngModuleRef: module && createNgModule(module, injector),
    });
    setComponentInputs(component, this.qorObjectNotificationsLogAppendContentParams() ?? {});
  }
}
