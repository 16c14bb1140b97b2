import { Component, EventEmitter, Input, Output, signal, viewChildren } from '@angular/core';
import { type ComponentFixture, TestBed } from '@angular/core/testing';
import { FormArray, FormControl, FormGroup, NG_VALUE_ACCESSOR, ReactiveFormsModule } from '@angular/forms';
import { BehaviorSubject } from 'rxjs';
import { BaseVersatileFormControl } from '@forms/controls/base/base-versatile-form-control.component';
import type { ControlComponentConfiguration } from './control-component-configuration';
import { DynamicControlDirective } from './dynamic-control.directive';

let created = 0;
let drawn: unknown[] = [];

@Component({
  selector: 'qor-test-row',
  template: `<input
    #input
    [attr.aria-label]="label"
    [value]="value$.value ?? ''"
    (input)="handleModelChange(input.value)"
  />`,
  providers: [{ provide: NG_VALUE_ACCESSOR, useExisting: RowComponent, multi: true }],
})
class RowComponent extends BaseVersatileFormControl<string> {
  @Input() hint?: string;
  @Output() readonly asked = new EventEmitter<string>();

  readonly number = ++created;

  override ngOnChanges(...changes: Parameters<BaseVersatileFormControl['ngOnChanges']>): void {
    super.ngOnChanges(...changes);
    drawn.push([this.label, this.hint]);
  }
}

@Component({
  imports: [DynamicControlDirective, ReactiveFormsModule],
  template: `
    <form [formGroup]="form">
      <ng-container formArrayName="rows">
        @for (row of rows(); track row) {
          <ng-container [qorDynamicControl]="configuration()" [qorDynamicControlName]="$index" />
        }
      </ng-container>
    </form>
  `,
})
class ListComponent {
  readonly list = new FormArray(['a', 'b', 'c'].map((value) => new FormControl(value)));
  readonly form = new FormGroup({ rows: this.list });
  readonly rows = signal([...this.list.controls]);
  readonly configuration = signal<ControlComponentConfiguration | null>({
    component: RowComponent,
    componentStaticInputs: { label: 'Row' },
  });
  readonly directives = viewChildren(DynamicControlDirective);

  change(action: () => void): void {
    action();
    this.rows.set([...this.list.controls]);
  }
}

describe('DynamicControlDirective', () => {
  let fixture: ComponentFixture<ListComponent>;
  let page: ListComponent;

  const settle = async (): Promise<void> => {
    await fixture.whenStable();
    await new Promise((resolve) => setTimeout(resolve, 5));
    await fixture.whenStable();
  };
  const inputs = (): HTMLInputElement[] => [...(fixture.nativeElement as HTMLElement).querySelectorAll('input')];
  const type = (index: number, text: string): void => {
    inputs()[index].value = text;
    inputs()[index].dispatchEvent(new Event('input'));
  };

  beforeEach(async () => {
    created = 0;
    drawn = [];
    fixture = TestBed.createComponent(ListComponent);
    page = fixture.componentInstance;
    await settle();
  });

  it('binds each row to its own control, also after others have gone or changed places', async () => {
    expect(inputs().map(({ value }) => value)).toEqual(['a', 'b', 'c']);

    page.change(() => page.list.removeAt(0));
    type(2, 'c, typed before the list was drawn');
    await settle();
    type(0, 'b2');
    expect(page.list.value).toEqual(['b2', 'c, typed before the list was drawn']);

    page.change(() => {
      const [first] = page.list.controls;
      page.list.removeAt(0);
      page.list.push(first);
    });
    await settle();
    type(0, 'c2');
    type(1, 'b3');
    expect(page.list.value).toEqual(['c2', 'b3']);
    expect(created).toBe(3);
  });

  it('passes values, states and touches as a directive in a template does', () => {
    const [first] = page.list.controls;
    type(0, 'x');
    expect([first.value, first.dirty, first.touched]).toEqual(['x', true, true]);
    const row = page.directives()[0].valueAccessor as RowComponent;
    first.disable();
    first.setValue('from the page');
    expect([row.isDisabled$.value, row.value$.value, row.ngControl]).toEqual([
      true,
      'from the page',
      page.directives()[0],
    ]);
  });

  it('keeps the control unless another class, or a new one, is wanted', async () => {
    page.configuration.set(null);
    page.configuration.set({ component: RowComponent, componentStaticInputs: { label: 'Other' } });
    await settle();
    expect([created, inputs()[0].getAttribute('aria-label')]).toEqual([3, 'Other']);

    type(0, 'kept');
    page.configuration.set({ component: RowComponent, enforceComponentRerender: true });
    await settle();
    expect([created, inputs()[0].value]).toEqual([6, 'kept']);
    type(0, 'still bound');
    expect(page.list.value[0]).toBe('still bound');
  });

  it('draws once what streams say together, and hears the outputs', async () => {
    const label$ = new BehaviorSubject('one');
    const hint$ = new BehaviorSubject('first');
    const asked = vi.fn();
    page.change(() => [2, 1].forEach((index) => page.list.removeAt(index)));
    page.configuration.set({
      component: RowComponent,
      componentReactiveInputs: { label: label$, hint: hint$ },
      componentReactiveOutputs: { asked, missing: asked },
    });
    await settle();
    drawn = [];
    label$.next('two');
    label$.next('three');
    hint$.next('second');
    await settle();
    expect(drawn).toEqual([['three', 'second']]);

    (page.directives()[0].valueAccessor as RowComponent).asked.emit('why?');
    expect(asked.mock.calls).toEqual([['why?']]);
  });
});
