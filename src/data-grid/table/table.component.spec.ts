/*
 * Tests the table through a small host component that binds its inputs, supplies its templates and
 * writes down what it emits. `open` builds the host with its settings, the helpers read texts and
 * click buttons, and each test compares the drawn page or the record with what is expected. A
 * second group checks, without drawing anything, when a row counts as having an action.
 */
import { Component, viewChild } from '@angular/core';
import { type ComponentFixture, TestBed } from '@angular/core/testing';
import { of } from 'rxjs';
import { provideGridTesting } from '@data-grid/testing/provide-grid-testing';
import { isAnyTableRowActionVisible$ } from './row-actions';
import type { SortOrders } from './sorting';
import { TABLE_CONFIGURATION } from './table-configuration.token';
import type { TableHeadCell } from './table-head-cell';
import { TableBodyDirective, TableExpandedRowDirective } from './table-templates';
import { TableComponent } from './table.component';

interface Player {
  id: number;
  name: string;
}

/**
 * Turns on paging, moving, sorting and unfolding together, so each row starts with two extra
 * cells: the handle and the place of the toggle.
 */
@Component({
  imports: [TableBodyDirective, TableComponent, TableExpandedRowDirective],
  template: `
    <qor-table
      [allowOnlySingleColumnSort]="isSingle"
      [data]="players"
      [headCells]="headCells"
      [isPaginated]="true"
      [isRowsOrderingEnabled]="true"
      [isSortingEnabled]="true"
      [rowIsExpandable]="isExpandable"
      [sortOrders]="sortOrders"
      [totalItemsCount]="60"
      [useManualSortOrders]="isManual"
      (rowsOrderChange)="told.push($event)"
      (sortChange)="told.push([$event.field, $event.direction])"
    >
      <ng-template let-player qorTableBody
        ><td>{{ player.name }}</td></ng-template
      >
      <ng-template let-player qorTableExpandedRow>More of {{ player.name }}</ng-template>
    </qor-table>
  `,
})
class Team {
  isSingle = false;
  isManual = false;
  sortOrders: SortOrders = {};
  /**
   * Collects both outputs in the order in which they come: pairs of field and direction for
   * sorting, whole lists for moved rows.
   */
  told: unknown[] = [];
  readonly players: Player[] = ['Ann', 'Ben', 'Cid'].map((name, index) => ({ id: index + 1, name }));
  /**
   * Covers a sort key of several fields, a plain one, and a column that is never visible and so
   * must not turn up in the head.
   */
  readonly headCells: TableHeadCell[] = [
    { title: 'Name', sortKey: ['last_name', 'first_name'] },
    { title: 'Age', sortKey: 'age' },
    { title: 'Secret', isVisible$: of(false) },
  ];
  /**
   * True for Ben alone.
   */
  readonly isExpandable = ({ id }: Player): boolean => id === 2;
  readonly table = viewChild.required<TableComponent<Player>>(TableComponent);
}

describe('TableComponent', () => {
  let fixture: ComponentFixture<Team>;

  // The changes are assigned before the first `detectChanges`, so the table sees them from its
  // first drawing on.
  function open(changes: Partial<Team> = {}, { isMobile = false } = {}): Team {
    TestBed.configureTestingModule({
      providers: [
        provideGridTesting({ isMobile }),
        { provide: TABLE_CONFIGURATION, useValue: { globalPrependCells: [{ title: 'ID', displayProperty: 'id' }] } },
      ],
    });
    fixture = TestBed.createComponent(Team);
    Object.assign(fixture.componentInstance, changes);
    fixture.detectChanges();
    return fixture.componentInstance;
  }

  const element = (): HTMLElement => fixture.nativeElement as HTMLElement;
  const texts = (selector: string): string[] =>
    [...element().querySelectorAll(selector)].map(({ textContent }) => textContent.trim());
  // Looks for the exact trimmed text. If no button has it, nothing is clicked, and the
  // expectations of the test have to notice.
  const click = (text: string): void => {
    [...element().querySelectorAll('button')].find(({ textContent }) => textContent.trim() === text)?.click();
    fixture.detectChanges();
  };

  it('shows the columns that everybody may see, after those of all tables', () => {
    open();
    expect(texts('th')).toEqual(['ID', 'Name', 'Age']);
    // `n + 3` skips the handle and the toggle cell, which leaves the ID from the configuration and
    // the name from the body template.
    expect(texts('tr:has(ion-reorder) td:nth-child(n + 3)')).toEqual(['1', 'Ann', '2', 'Ben', '3', 'Cid']);
  });

  it('sorts up, down and not at all', () => {
    const { told } = open();
    // Three clicks go once around, the fourth shows that it starts again.
    for (let time = 0; time < 4; time++) click('Name');
    const field = ['last_name', 'first_name'];
    expect(told).toEqual([
      [field, 'ascend'],
      [field, 'descend'],
      [field, null],
      [field, 'ascend'],
    ]);
  });

  it('sorts by one column only', () => {
    const { told } = open({ isSingle: true });
    click('Name');
    click('Age');
    // Without the first entry, which is the click on Name. The new column is told first, then the
    // end of the old one.
    expect(told.slice(1)).toEqual([
      ['age', 'ascend'],
      [['last_name', 'first_name'], null],
    ]);
    expect(texts('[aria-sort]')).toEqual(['Age']);
  });

  it('leaves the order to a page that loads the rows anew', () => {
    const { told } = open({ isManual: true, sortOrders: { age: 'ascend' } });
    click('Age');
    click('Age');
    // The host never changes `sortOrders`, so the table still shows `ascend` at the second click
    // and asks for `descend` again.
    expect(told).toEqual([
      ['age', 'descend'],
      ['age', 'descend'],
    ]);
    expect(element().querySelector('[aria-sort]')?.getAttribute('aria-sort')).toBe('ascending');
  });

  it('stays on a page that exists when the pages grow', () => {
    const table = open().table();
    // In the order of the template: the pages first, then the sizes.
    const [page, size] = element().querySelectorAll('select');
    // Both handlers scroll to the top of the table; the mock stands in for that.
    Element.prototype.scrollIntoView = vi.fn();
    for (const [select, value] of [
      [page, '3'],
      [size, '50'],
    ] as const) {
      select.value = value;
      select.dispatchEvent(new Event('change'));
    }
    // 60 rows at 25 make 3 pages, at 50 only 2, so page 3 becomes page 2.
    expect(table.activePageIndex()).toBe(2);
  });

  it('tells the new order of moved rows, except on phones', () => {
    const { told } = open();
    const complete = vi.fn();
    const group = element().querySelector('ion-reorder-group');
    group?.dispatchEvent(new CustomEvent('ionReorderEnd', { detail: { from: 0, to: 2, complete } }));
    fixture.detectChanges();
    // False leaves the moving to the table instead of the toolkit.
    expect(complete).toHaveBeenCalledWith(false);
    expect(texts('tr:has(ion-reorder) td:nth-child(4)')).toEqual(['Ben', 'Cid', 'Ann']);
    // Ann went from index 0 to 2, so the ids read 2, 3, 1 and get the orders 1, 2, 3.
    expect(told).toEqual([[2, 3, 1].map((id, index) => ({ id, order: index + 1 }))]);
  });

  it('moves rows by keyboard, as far as there are any', () => {
    const { told } = open();
    const press = (row: number, key: string) => {
      element().querySelectorAll('ion-reorder')[row].dispatchEvent(new KeyboardEvent('keydown', { key }));
      fixture.detectChanges();
    };
    // The first press would lead above the first row and the last one below the last row, so just
    // the middle one moves a row and tells about it.
    press(0, 'ArrowUp');
    press(0, 'ArrowDown');
    press(2, 'ArrowDown');
    expect(texts('tr:has(ion-reorder) td:nth-child(4)')).toEqual(['Ben', 'Ann', 'Cid']);
    expect(told).toHaveLength(1);
  });

  it('can’t be reordered on a phone', () => {
    open({}, { isMobile: true });
    expect(element().querySelector('ion-reorder')).toBeNull();
  });

  it('unfolds what a row has to say', () => {
    open();
    const toggles = element().querySelectorAll<HTMLElement>('[aria-expanded]');
    expect(toggles).toHaveLength(1);
    toggles[0].click();
    fixture.detectChanges();
    expect(texts('.expanded')).toEqual(['More of Ben']);
  });
});

describe('isAnyTableRowActionVisible$', () => {
  it.each([
    ['nothing to offer', [], false],
    ['an action for everybody', [{}], true],
    ['nothing but its name', [{ isHelpText: true }], false],
    ['an action of which it only tells why not', [{ isVisible: () => of({ disabledReason: 'Paid' }) }], false],
    ['one of several', [{ isVisible: () => false }, { isVisible: () => of(true) }], true],
  ])('knows whether a row has %s', (_, actions, expected) => {
    let answer: boolean | undefined;
    isAnyTableRowActionVisible$(actions, {}).subscribe((isVisible) => (answer = isVisible));
    // The streams made with `of` answer during `subscribe`, so the answer is there without
    // waiting.
    expect(answer).toBe(expected);
  });
});
