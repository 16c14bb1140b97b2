import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { type Observable, Subject } from 'rxjs';
import { BaseDataComponent } from './base-data.component';

@Component({ selector: 'qor-test-data', template: '{{ dataLoading }}' })
class TestDataComponent extends BaseDataComponent {
  override load<T>(stream$: Observable<T>): Observable<T> {
    return super.load(stream$);
  }
}

describe('BaseDataComponent', () => {
  it('shows that it is loading until the first value', () => {
    const fixture = TestBed.createComponent(TestDataComponent);
    const source$ = new Subject<number>();
    const next = vi.fn();
    const loaded$ = fixture.componentInstance.load(source$);
    expect(fixture.componentInstance.dataLoading).toBe(false);

    loaded$.subscribe(next);
    expect(fixture.nativeElement.textContent).toBe('true');
    source$.next(1);
    source$.next(2);
    expect(fixture.nativeElement.textContent).toBe('false');
    expect(next).toHaveBeenCalledExactlyOnceWith(1);
  });

  it('stops loading when it is destroyed', () => {
    const fixture = TestBed.createComponent(TestDataComponent);
    const source$ = new Subject<number>();
    fixture.componentInstance.load(source$).subscribe();
    fixture.destroy();
    expect(source$.observed).toBe(false);
  });
});
