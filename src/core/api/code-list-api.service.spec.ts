import { HttpTestingController } from '@angular/common/http/testing';
import { Injectable } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { BaseEntity } from '@core/entity/base-entity';
import { Field } from '@core/entity/field';
import { DataGridSorter } from '@core/query/data-grid-sorter';
import { SortPrefix } from '@core/query/data-grid-sorter';
import { CodeListApiService } from './code-list-api.service';
import { provideApiTesting } from './testing/provide-api-testing';

class Unit extends BaseEntity {
  @Field('Number') id!: number;
}

@Injectable()
class UnitsApiService extends CodeListApiService<Unit> {
  readonly endpoint = 'units';
  readonly model = Unit;
  override readonly defaultSorter = new DataGridSorter([{ field: 'name', direction: SortPrefix.ascend }]);
  override readonly defaultRelations = ['symbol'];
}

it('CodeListApiService picks items from one list, loaded once and whole', () => {
  TestBed.configureTestingModule({ providers: [provideApiTesting(), UnitsApiService] });
  const units = TestBed.inject(UnitsApiService);
  const heard: (number | undefined)[] = [];
  for (const id of [2, 3]) units.getSingle(id).subscribe((unit) => heard.push(unit?.id));
  TestBed.inject(HttpTestingController)
    .expectOne('/api/v2/units?paginated=0&sort=name&with=symbol')
    .flush({ data: [{ id: 1 }, { id: 2 }] });
  expect(heard).toEqual([2, undefined]);
});
