import { Component, ErrorHandler, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { of, throwError } from 'rxjs';
import { SelectOption } from '@core/records/select-option';
import { VERSATILE_FORM_CONTROL_DEFINITIONS } from '@forms/controls/definitions/versatile-form-control-definitions.token';
import type { SelectControlOption } from '@forms/controls/select/select-control-option';
import { VersatileComponentsRootModule } from '@kit/versatile/versatile-components-root.module';
import { EnumeratorsApiService } from '../api/enumerators-api.service';
import { EnumeratorName } from '../enumerator-name';
import { EnumeratorControlComponent } from './enumerator-control.component';
import { EnumeratorValueComponent } from './enumerator-value.component';

const OPTIONS = [new SelectOption({ value: '2', label: 'Two' }), new SelectOption({ value: '3', label: 'Three' })];

@Component({
  imports: [EnumeratorControlComponent, ReactiveFormsModule],
  template: `
    <qor-enumerator-control
      [disabledOptionIds]="disabledIds()"
      [enumerator]="name"
      [enumeratorType]="type()"
      [formControl]="control"
      [modificationFunction]="modify()"
    />
  `,
})
class PageComponent {
  readonly name = EnumeratorName.gender;
  readonly control = new FormControl();
  readonly type = signal<'string' | 'number'>('number');
  readonly disabledIds = signal<readonly unknown[]>([2]);
  readonly modify = signal<((options: readonly SelectControlOption[]) => readonly SelectControlOption[]) | null>(null);
}

describe('elements for code lists', () => {
  const getSingle = vi.fn(() => of(OPTIONS));
  const handleError = vi.fn();

  beforeEach(() => {
    vi.clearAllMocks();
    TestBed.configureTestingModule({
      imports: [VersatileComponentsRootModule.forRoot({ mode: 1 })],
      providers: [
        { provide: ErrorHandler, useValue: { handleError } },
        { provide: VERSATILE_FORM_CONTROL_DEFINITIONS, useValue: { 4: () => new Promise(() => undefined) } },
      ],
    });
    for (const component of [EnumeratorControlComponent, EnumeratorValueComponent]) {
      TestBed.overrideComponent(component, {
        add: { providers: [{ provide: EnumeratorsApiService, useValue: { getSingle } }] },
      });
    }
  });

  async function show(inputs: Record<string, unknown>): Promise<string> {
    const fixture = TestBed.createComponent(EnumeratorValueComponent);
    for (const [name, value] of Object.entries(inputs)) fixture.componentRef.setInput(name, value);
    await fixture.whenStable();
    return (fixture.nativeElement as HTMLElement).textContent;
  }

  it.each([
    [3, 'Three'],
    ['3', 'Three'],
    ['x', 'x'],
    [null, ''],
  ])('the value %j reads %j', async (value, label) => {
    expect(await show({ value, enumeratorName: 'gender' })).toBe(label);
  });

  it('a value stands for itself without its list, and a list without a name is reported', async () => {
    getSingle.mockReturnValueOnce(throwError(() => new Error('offline')));
    expect(await show({ value: 3, enumeratorName: 'gender' })).toBe('3');
    expect(await show({ value: 3, enumeratorName: 'sex' })).toBe('');
    expect(handleError).toHaveBeenCalledExactlyOnceWith(expect.objectContaining({ extra: { enumerator_name: 'sex' } }));
  });

  it('a select offers the list as the form wants it', () => {
    const fixture = TestBed.createComponent(PageComponent);
    const page = fixture.componentInstance;
    fixture.detectChanges();
    const select = fixture.debugElement.children[0].componentInstance as EnumeratorControlComponent;
    let shown: unknown[] = [];
    select.options$.subscribe(
      (options) => (shown = options.map(({ value, isDisabled }) => (isDisabled ? [value] : value))),
    );
    expect(shown).toEqual([[2], 3]);

    page.disabledIds.set(['2']);
    fixture.detectChanges();
    expect(shown).toEqual([2, 3]);

    page.type.set('string');
    page.modify.set((options) => [...options].reverse());
    fixture.detectChanges();
    expect(shown).toEqual(['3', ['2']]);
  });
});
