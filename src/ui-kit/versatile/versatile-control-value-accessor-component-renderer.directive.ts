/*
 * Adds the form's side to the renderer it extends. The setters hand their bindings to the
 * inherited ones, which store them until loading starts. Once the control is created, the
 * inherited create calls prepare, which links the shell's four streams to it.
 */
import { Directive, Input } from '@angular/core';
import type { ControlValueAccessor } from '@angular/forms';
import { takeUntilDestroyed } from '@core/lib/take-until-destroyed';
import type { ReactiveVersatileControlValueAccessor } from './reactive-versatile-control-value-accessor.component';
import type { VersatileComponentLoader } from './versatile-component-data';
import { VersatileComponentRendererDirective } from './versatile-component-renderer.directive';

/** Renders form controls: what the form has said to the shell reaches the implementation before its first inputs. */
@Directive({ selector: '[qorVersatileControlValueAccessorComponentRenderer]' })
export class VersatileControlValueAccessorComponentRendererDirective extends VersatileComponentRendererDirective<ReactiveVersatileControlValueAccessor> {
  @Input() set qorVersatileControlValueAccessorComponentRenderer(loader: VersatileComponentLoader | undefined) {
    this.qorVersatileComponentRenderer = loader;
  }

  @Input() set qorVersatileControlValueAccessorComponentRendererParentComponent(
    shell: ReactiveVersatileControlValueAccessor,
  ) {
    this.qorVersatileComponentRendererParentComponent = shell;
  }

  protected override prepare(instance: unknown): void {
    const control = instance as ControlValueAccessor;
    const { writeValue$, setDisabledState$, registerOnChange$, registerOnTouched$ } = this.parentComponent;
    const untilDestroyed = <T>() => takeUntilDestroyed<T>({ destroyRef: this.destroyRef });
    // Each stream replays its last entry during subscribe, so the control has heard it all before
    // prepare returns and the held inputs follow. The subscriptions stay open for later calls by
    // the form.
    writeValue$.pipe(untilDestroyed()).subscribe((value) => control.writeValue(value));
    // setDisabledState is optional in ControlValueAccessor, so a control may leave it out.
    setDisabledState$.pipe(untilDestroyed()).subscribe((isDisabled) => control.setDisabledState?.(isDisabled));
    registerOnChange$.pipe(untilDestroyed()).subscribe((callback) => control.registerOnChange(callback));
    registerOnTouched$.pipe(untilDestroyed()).subscribe((callback) => control.registerOnTouched(callback));
  }
}
