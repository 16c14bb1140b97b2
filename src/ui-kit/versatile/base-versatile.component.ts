import { Component, type OnChanges, type OnDestroy, type SimpleChanges, signal } from '@angular/core';
import { Subject } from 'rxjs';
import { relayedInputsOf, relayedOutputsOf } from './relayed-members';

/**
 * Base of everything whose look is chosen at run time: of the definition, which declares the inputs and outputs, and
 * through it of the shell that pages place and of every implementation.
 *
 * Inputs and outputs are relayed by name. Declare them with decorators and never rename them.
 */
@Component({ selector: 'qor-versatile', template: '', host: { '[class]': 'hostCssClass' } })
export abstract class BaseVersatileComponent implements OnChanges, OnDestroy {
  private readonly changeRecords$ = new Subject<SimpleChanges>();
  private readonly hostClass = signal<string | undefined>(undefined);

  readonly changes$ = this.changeRecords$.asObservable();

  get hostCssClass(): string | undefined {
    return this.hostClass();
  }

  get versatileInputs(): readonly string[] {
    return relayedInputsOf(this.constructor);
  }

  get versatileOutputs(): readonly string[] {
    return relayedOutputsOf(this.constructor);
  }

  ngOnChanges(changes: SimpleChanges): void {
    this.changeRecords$.next(changes);
  }

  ngOnDestroy(): void {
    this.changeRecords$.complete();
  }

  addHostCssClass(name: string): void {
    this.hostClass.update((names) => {
      if (!names) return name;
      return names.split(' ').includes(name) ? names : `${names} ${name}`;
    });
  }

  removeHostCssClass(name: string): void {
    this.hostClass.update((names) =>
      names
        ?.split(' ')
        .filter((other) => other !== name)
        .join(' '),
    );
  }
}
