import { Component, ElementRef, ErrorHandler, Input, inject } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { FormControl, NG_VALUE_ACCESSOR, ReactiveFormsModule } from '@angular/forms';
import { type Observable, of, throwError } from 'rxjs';
import type { DataGridModifier } from '@core/query/data-grid-modifiers';
import { createDataGridOptions } from '@core/query/create-data-grid-options';
import { HierarchyEntity } from '@core/records/hierarchy-entity';
import { BaseVersatileFormControl } from '@forms/controls/base/base-versatile-form-control.component';
import { VersatileComponentsRootModule } from '@kit/versatile/versatile-components-root.module';
import type { HierarchyData } from './hierarchy-data';
import { HierarchyFulltextSelectControlComponent } from './hierarchy-fulltext-select-control.component';

/** Stands for the select of a level. */
@Component({
  selector: 'qor-test-level',
  template: '',
  providers: [{ provide: NG_VALUE_ACCESSOR, useExisting: LevelComponent, multi: true }],
})
class LevelComponent extends BaseVersatileFormControl<number> {
  static readonly ofElements = new WeakMap<Element, LevelComponent>();

  @Input() mode?: string;
  @Input() allowClear?: boolean;
  @Input() hideWhenNoOptionsAvailable?: boolean;
  @Input() additionalQueryModifiers: readonly DataGridModifier[] = [];

  constructor() {
    super();
    LevelComponent.ofElements.set(inject<ElementRef<Element>>(ElementRef).nativeElement, this);
  }

  get parentId(): unknown {
    return createDataGridOptions(...this.additionalQueryModifiers).filter.findFilterByColumns(['parent_id'])?.value;
  }
}

@Component({
  imports: [HierarchyFulltextSelectControlComponent, ReactiveFormsModule],
  template: `
    <qor-hierarchy-fulltext-select-control
      childPlaceholder="Where exactly?"
      [formControl]="control"
      [fulltextSelectControlComponent]="select"
      [hierarchyControlsDataFn$]="load"
    />
  `,
})
class PageComponent {
  readonly control = new FormControl<number | null>(3);
  readonly select = { component: LevelComponent, componentStaticInputs: { label: 'Place' } };
  /** Record 3 lies in 2, and that in 1. */
  readonly load = (): Observable<HierarchyData | null> => {
    const id = this.control.value;
    if (id === 13) return throwError(() => new Error('offline'));
    const ancestors = [1, 2].map((model) => new HierarchyEntity({ model: { id: model, name: `Place ${model}` } }));
    return of(id === 3 ? { id, name: 'Place 3', ancestors } : null);
  };
}

describe('HierarchyFulltextSelectControlComponent', () => {
  async function open() {
    TestBed.configureTestingModule({
      imports: [VersatileComponentsRootModule.forRoot({ mode: 1 })],
      providers: [{ provide: ErrorHandler, useValue: { handleError: vi.fn() } }],
    });
    const fixture = TestBed.createComponent(PageComponent);
    const settle = async (): Promise<void> => {
      fixture.detectChanges();
      await new Promise((resolve) => setTimeout(resolve, 5));
      fixture.detectChanges();
    };
    await settle();
    const host = fixture.nativeElement as HTMLElement;
    const levels = () =>
      [...host.querySelectorAll('qor-test-level')]
        .map((element) => LevelComponent.ofElements.get(element))
        .filter((level) => !!level);
    const ids = () => levels().map(({ value$ }) => value$.value ?? null);
    return { control: fixture.componentInstance.control, settle, levels, ids };
  }

  it('shows each record above the value, and offers the children of the last one', async () => {
    const { levels, ids } = await open();
    expect(ids()).toEqual([1, 2, 3, null]);
    expect(levels().map(({ parentId }) => parentId)).toEqual([null, 1, 2, 3]);
    expect(levels().map(({ label, placeholder }) => label || placeholder)).toEqual([
      'Place',
      ...Array(3).fill('Where exactly?'),
    ]);
  });

  it.each([
    [1, 5, [1, 5, null], 5],
    [1, null, [1, null], 1],
    [0, null, [null], null],
    [3, 9, [1, 2, 3, 9, null], 9],
    [1, 2, [1, 2, 3, null], 3],
  ])('after a change of level %i to %s', async (index, choice, expectedIds, value) => {
    const { control, settle, levels, ids } = await open();
    levels()[index].handleModelChange(choice);
    await settle();
    expect([ids(), control.value]).toEqual([expectedIds, value]);
  });

  it('empties itself for a record that is gone, but not for a lost answer', async () => {
    const { control, settle, ids } = await open();
    control.setValue(13);
    await settle();
    expect(control.value).toBe(13);
    control.setValue(404);
    await settle();
    expect([ids(), control.value]).toEqual([[null], null]);
  });
});
