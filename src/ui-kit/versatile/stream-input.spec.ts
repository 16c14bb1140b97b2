/*
 * Checks that a decorated property is a separate stream for each instance, and that destruction
 * runs the class's own hook before it ends the streams, those of a subclass last.
 */
import { Injectable, type OnDestroy } from '@angular/core';
import { type Observable, Subject } from 'rxjs';
import { StreamInput } from './stream-input';

@Injectable()
class Base implements OnDestroy {
  @StreamInput() readonly name$!: Observable<string>;
  readonly log: string[] = [];

  ngOnDestroy(): void {
    this.log.push('own hook');
  }
}

class Derived extends Base {
  @StreamInput(() => new Subject()) readonly click$!: Observable<string>;
}

describe('StreamInput', () => {
  it('gives each instance a stream that replays and ends with it', () => {
    const [element, other] = [new Derived(), new Derived()];
    const listen = (stream$: Observable<string>, name: string): void => {
      stream$.subscribe({
        next: (value) => element.log.push(`${name} ${value}`),
        complete: () => element.log.push(`${name} ended`),
      });
    };
    listen(element.name$, 'early');
    // Nobody listens to click$ yet and a plain Subject keeps nothing, so 'lost' is not logged,
    // while name$ replays 'Ann' to the late listener.
    Object.assign(element, { name$: 'Ann', click$: 'lost' });
    Object.assign(other, { name$: 'Bob' });
    listen(element.name$, 'late');
    listen(element.click$, 'click');
    element.ngOnDestroy();
    expect(element.log).toEqual(['early Ann', 'late Ann', 'own hook', 'early ended', 'late ended', 'click ended']);
  });
});
