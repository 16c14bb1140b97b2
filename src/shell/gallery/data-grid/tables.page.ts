import { Component, computed, signal } from '@angular/core';
import { of } from 'rxjs';
import type { SortChange, SortOrders } from '@data-grid/table/sorting';
import { type TableHeadCell, sortKeyText } from '@data-grid/table/table-head-cell';
import type { TableRowAction } from '@data-grid/table/table-row-action';
import { TableBodyDirective, TableExpandedRowDirective } from '@data-grid/table/table-templates';
import { TableComponent } from '@data-grid/table/table.component';
import { sortBy } from '@core/lib/sort-by';
import { GalleryExampleComponent } from '../frame/gallery-example.component';

interface Player {
  id: number;
  name: string;
  position: string;
  goals: number;
  injured?: boolean;
}

const NAMES = ['Anna Baker', 'Maximilian Constantinopoulos-Featherstonehaugh', 'Zoë Quinn', 'Tom Ash', 'Ida Moss'];
const POSITIONS = ['Goalkeeper', 'Forward, and on Saturdays also in midfield', 'Defender'];

const PLAYERS: readonly Player[] = Array.from({ length: 60 }, (_, index) => ({
  id: index + 1,
  name: NAMES[index % NAMES.length] + (index < NAMES.length ? '' : ` ${1 + Math.floor(index / NAMES.length)}`),
  position: POSITIONS[index % POSITIONS.length],
  goals: (index * 7) % 13,
  injured: index % 4 === 2,
}));

@Component({
  selector: 'qor-gallery-tables',
  imports: [GalleryExampleComponent, TableBodyDirective, TableComponent, TableExpandedRowDirective],
  template: `
    <qor-gallery-example heading="Pages, sorting and actions">
      <qor-table
        [actions]="actions"
        [data]="page()"
        [headCells]="headCells"
        [isPaginated]="true"
        [isSortingEnabled]="true"
        [sortOrders]="orders()"
        [totalItemsCount]="players.length"
        [(activePageIndex)]="pageIndex"
        [(itemsPerPageCount)]="pageSize"
        (sortChange)="sort($event)"
      >
        <ng-template let-player qorTableBody [typeDef]="playerType">
          <td>{{ player.name }}</td>
          <td>{{ player.position }}</td>
          <td>{{ player.goals }}</td>
        </ng-template>
      </qor-table>
    </qor-gallery-example>

    <qor-gallery-example heading="Rows that open">
      <qor-table [data]="few" [headCells]="headCells" [rowBackgroundColor]="colorOf" [rowIsExpandable]="isInjured">
        <ng-template let-player qorTableBody [typeDef]="playerType">
          <td>{{ player.name }}</td>
          <td>{{ player.position }}</td>
          <td>{{ player.goals }}</td>
        </ng-template>
        <ng-template let-player qorTableExpandedRow [typeDef]="playerType"
          >{{ player.name }} rests until May.</ng-template
        >
      </qor-table>
    </qor-gallery-example>

    <qor-gallery-example heading="Loading, for the first time and again">
      <qor-table [data]="null" [headCells]="headCells" [isLoading]="true" />
      <qor-table [data]="few.slice(0, 1)" [headCells]="headCells" [isLoading]="true">
        <ng-template let-player qorTableBody [typeDef]="playerType">
          <td>{{ player.name }}</td>
        </ng-template>
      </qor-table>
    </qor-gallery-example>

    <qor-gallery-example heading="Nobody">
      <qor-table [data]="[]" [headCells]="headCells" />
    </qor-gallery-example>
  `,
  styles: `
    qor-table {
      margin-inline: calc(var(--qor-space-4) * -1);
    }
  `,
})
export class TablesPage {
  protected readonly playerType!: Player;
  protected readonly players = PLAYERS;
  protected readonly few = PLAYERS.slice(0, 4);
  protected readonly headCells: readonly TableHeadCell[] = [
    { title: 'Name', isTitleAlreadyTranslated: true, isFullWidth: true, isFixed: true, sortKey: 'name' },
    { title: 'Position', isTitleAlreadyTranslated: true, sortKey: 'position' },
    { title: 'Goals', isTitleAlreadyTranslated: true, sortKey: 'goals' },
  ];
  protected readonly actions: readonly TableRowAction<Player>[] = [
    { title: ({ name }) => name, isHelpText: true, isVisible: () => of(true) },
    { title: 'shared/actions.update.val', action: console.log },
    {
      title: 'shared/actions.delete.val',
      isDanger: true,
      isVisible: ({ injured }) => of({ disabledReason: injured ? 'Injured' : null }),
      action: console.log,
    },
  ];

  protected readonly pageIndex = signal(1);
  protected readonly pageSize = signal(25);
  protected readonly orders = signal<SortOrders>({});
  protected readonly page = computed(() => {
    const [[key, direction] = []] = Object.entries(this.orders()).filter(([, order]) => order);
    const valueOf = (player: Player): unknown => player[key as keyof Player];
    const sorted = direction
      ? sortBy([...PLAYERS]).by([direction === 'ascend' ? { asc: valueOf } : { desc: valueOf }])
      : PLAYERS;
    return sorted.slice((this.pageIndex() - 1) * this.pageSize(), this.pageIndex() * this.pageSize());
  });

  protected readonly isInjured = ({ injured }: Player) => !!injured;
  protected readonly colorOf = ({ injured }: Player) => (injured ? 'var(--theme-color-danger-translucent-base)' : null);

  protected sort({ field, direction }: SortChange): void {
    this.orders.set({ [sortKeyText(field)]: direction });
  }
}
