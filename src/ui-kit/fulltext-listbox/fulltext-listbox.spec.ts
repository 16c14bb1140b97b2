import { ErrorHandler } from '@angular/core';
import { type ComponentFixture, TestBed } from '@angular/core/testing';
import { of, throwError } from 'rxjs';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import { emptyPagedResponse } from '@core/query/paged-response';
import { FULLTEXT_LISTBOX } from './fulltext-listbox-host.token';
import type { ListboxOption } from './listbox-option';
import { FulltextListboxComponent } from './fulltext-listbox.component';

describe('the full-text listbox', () => {
  const names = ['Ann', 'Bob', 'Cid'];
  const host = {
    getInitialDataGridOptions: createDataGridOptions,
    loadItems$: vi.fn(),
    mapItemToOption: (name: string): ListboxOption => ({ label: name, value: name, isDisabled: name === 'Cid' }),
  };
  let fixture: ComponentFixture<FulltextListboxComponent>;

  beforeEach(() => {
    vi.useFakeTimers();
    host.loadItems$.mockReset().mockReturnValue(of({ ...emptyPagedResponse, data: names }));
    TestBed.configureTestingModule({ providers: [{ provide: FULLTEXT_LISTBOX, useValue: host }] });
    fixture = TestBed.createComponent(FulltextListboxComponent);
    fixture.detectChanges();
  });

  afterEach(() => vi.useRealTimers());

  function shown(): string[] {
    fixture.detectChanges();
    const buttons = (fixture.nativeElement as HTMLElement).querySelectorAll('button');
    return [...buttons].map(({ textContent }) => textContent.trim());
  }

  function type(text: string): void {
    const input = (fixture.nativeElement as HTMLElement).querySelector('input') as HTMLInputElement;
    input.value = text;
    input.dispatchEvent(new Event('input'));
  }

  it('asks once the user pauses, and for nothing shorter than three letters', () => {
    type('ab');
    vi.advanceTimersByTime(300);
    expect(shown()).toEqual([]);
    type('abc');
    vi.advanceTimersByTime(200);
    type('abcd');
    vi.advanceTimersByTime(300);
    expect(shown()).toEqual(['Cid', 'Ann', 'Bob']);
    expect(host.loadItems$).toHaveBeenCalledOnce();
    expect(host.loadItems$.mock.calls[0][0]).toMatchObject({
      fulltextSearchKeyword: 'abcd',
      paginator: { isActive: true, perPage: 20 },
    });
  });

  it('maps the options again without a new request', () => {
    let suffix = '!';
    let mapAgain = (): void => undefined;
    const page = TestBed.createComponent(FulltextListboxComponent);
    fixture = page;
    page.componentInstance.emitChangeCallbackFn.subscribe((callback) => (mapAgain = callback));
    page.componentRef.setInput('mapItem', (option: ListboxOption) => ({ ...option, label: option.label + suffix }));
    page.detectChanges();
    type('abc');
    vi.advanceTimersByTime(300);
    expect(shown()).toEqual(['Cid!', 'Ann!', 'Bob!']);
    suffix = '?';
    mapAgain();
    expect(shown()).toEqual(['Cid?', 'Ann?', 'Bob?']);
    expect(host.loadItems$).toHaveBeenCalledOnce();
  });

  it('survives a failed search', () => {
    const handleError = vi.spyOn(TestBed.inject(ErrorHandler), 'handleError').mockReturnValue();
    host.loadItems$.mockReturnValueOnce(throwError(() => new Error('offline')));
    type('abc');
    vi.advanceTimersByTime(300);
    expect(shown()).toEqual([]);
    expect(handleError).toHaveBeenCalledOnce();
    type('abcd');
    vi.advanceTimersByTime(300);
    expect(shown()).toHaveLength(3);
  });
});
