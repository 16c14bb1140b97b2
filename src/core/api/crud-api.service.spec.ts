import { HttpTestingController } from '@angular/common/http/testing';
import { Injectable } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { BaseEntity } from '@core/entity/base-entity';
import { Field, FieldInCreateFormat } from '@core/entity/field';
import { CrudApiService } from './crud-api.service';
import { provideApiTesting } from './testing/provide-api-testing';

class Position extends BaseEntity {
  @Field('Number') id!: number;
  @FieldInCreateFormat() @Field('String') name?: string;
}

@Injectable()
class PositionsApiService extends CrudApiService<Position> {
  readonly endpoint = 'positions';
  readonly model = Position;
  override readonly cacheEnabled = true;
  override bulkActionsKey?: string = 'positions';
}

@Injectable()
class SeasonsApiService extends CrudApiService<Position, 'create'> {
  readonly endpoint = 'seasons';
  readonly model = Position;
  override readonly changesAnsweredWithList = ['create'] as const;
}

describe('CrudApiService', () => {
  let positions: PositionsApiService;
  let gateway: HttpTestingController;

  beforeEach(() => {
    TestBed.configureTestingModule({ providers: [provideApiTesting(), PositionsApiService, SeasonsApiService] });
    positions = TestBed.inject(PositionsApiService);
    gateway = TestBed.inject(HttpTestingController);
  });

  it.each([
    [201, 1],
    [422, 0],
  ])('reads again after a change that is answered with %i: %i requests', (status, requests) => {
    positions.getAll().subscribe();
    gateway.expectOne('/api/v2/positions').flush({ data: [] });
    positions.create(new Position({ name: 'Goalkeeper' })).subscribe({ error: () => undefined });
    const creation = gateway.expectOne('/api/v2/positions');
    expect(creation.request.body).toEqual({ name: 'Goalkeeper' });
    creation.flush({ id: 1 }, { status, statusText: String(status) });
    positions.getAll().subscribe();
    expect(gateway.match('/api/v2/positions')).toHaveLength(requests);
  });

  it('reads every record of a change that is answered with a list', () => {
    const heard: unknown[] = [];
    const seasons = TestBed.inject(SeasonsApiService);
    seasons.create(new Position({ name: 'Spring' })).subscribe((created) => heard.push(created.map(({ id }) => id)));
    gateway.expectOne('/api/v2/seasons').flush({ data: [{ id: 1 }, { id: 2 }] });
    seasons.updatePart(new Position({ id: 1 })).subscribe((changed) => heard.push(changed.id));
    gateway.expectOne('/api/v2/seasons/1').flush({ id: 1 });
    expect(heard).toEqual([[1, 2], 1]);
  });

  it('changes the order', () => {
    positions.changeOrder([3, 1, 2]).subscribe();
    const { request } = gateway.expectOne('/api/v2/positions');
    expect([request.method, request.body]).toEqual(['PATCH', { positions: [3, 1, 2] }]);
    positions.bulkActionsKey = undefined;
    expect(() => positions.changeOrder([1])).toThrow('bulkActionsKey must be set in order to use bulk actions');
  });
});
