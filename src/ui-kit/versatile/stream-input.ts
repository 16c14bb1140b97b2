import type { OnDestroy } from '@angular/core';
import { ReplaySubject, type Subject } from 'rxjs';

/**
 * Turns an input, or a query, into a stream: what is written to the property is read from it as a stream of all values,
 * beginning with the latest one. The stream ends with the element.
 */
export function StreamInput(
  createChannel: () => Subject<unknown> = () => new ReplaySubject<unknown>(1),
): PropertyDecorator {
  return (prototype: object, property) => {
    const channels = new WeakMap<object, Subject<unknown>>();
    const channelOf = (instance: object): Subject<unknown> => {
      const channel = channels.get(instance) ?? createChannel();
      channels.set(instance, channel);
      return channel;
    };

    Object.defineProperty(prototype, property, {
      configurable: true,
      enumerable: true,
      get(this: object) {
        return channelOf(this);
      },
      set(this: object, value: unknown) {
        channelOf(this).next(value);
      },
    });

    const { ngOnDestroy } = prototype as Partial<OnDestroy>;
    (prototype as OnDestroy).ngOnDestroy = function (this: object): void {
      ngOnDestroy?.call(this as OnDestroy);
      channelOf(this).complete();
    };
  };
}
