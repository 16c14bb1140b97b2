import { ValueWithFormatted } from '@core/values/value-with-formatted';
import { BaseEntity } from './base-entity';
import { Field, FieldInCreateFormat, FieldInUpdateFormat } from './field';
import type { PlainFieldType } from './field-descriptor';

class Tag extends BaseEntity {
  @Field('Number') id?: number;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('String') name?: string;
}

class Person extends BaseEntity {
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field('String') name?: string | null;
  @FieldInCreateFormat(null) @FieldInUpdateFormat() @Field('Date') birthdate?: Date | null;
  @FieldInUpdateFormat() @FieldInCreateFormat() @Field('DateTime') seen_at?: Date | null;
  @FieldInCreateFormat('none') @FieldInUpdateFormat() @Field(['String', 'Number']) code?: unknown;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field(Tag) tag?: Tag | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field([Tag]) tags?: (Tag | undefined)[] | null;
  @FieldInCreateFormat() @FieldInUpdateFormat() @Field(ValueWithFormatted) fee?: ValueWithFormatted;
  @Field('Number', { loadFrom: ['limit', 'state.max'] }) limit?: number;
  @Field(() => Person) parent?: Person;
  @Field([() => Person]) children?: Person[];
}

class Player extends Person {
  @FieldInCreateFormat() @Field('Number') number?: number;
  @FieldInCreateFormat() override birthdate?: Date | null;

  readonly kind = 'player';
}

class Guest extends Person {}

function read(type: PlainFieldType | readonly ('String' | 'Number' | 'Boolean')[], value: unknown): unknown {
  class Single extends BaseEntity {
    @Field(type) field?: unknown;
  }
  return new Single({ field: value }).field;
}

describe('reading records', () => {
  it.each([
    ['Number', '12', 12],
    ['Number', '', 0],
    ['Number', true, 1],
    ['Number', 'x', null],
    ['String', 12, '12'],
    ['String', { a: 1 }, '{"a":1}'],
    ['Boolean', 'false', true],
    ['Boolean', 0, false],
    ['Array', 'x', []],
    ['Array', [1, 'a'], [1, 'a']],
    ['Object', { a: 1 }, { a: 1 }],
    ['Date', '2024-03-01', new Date(2024, 2, 1)],
    ['DateTime', '2024-03-01 08:05:09', new Date(2024, 2, 1, 8, 5, 9)],
    ['DateTime', 'soon', new Date(Number.NaN)],
    [['String', 'Number'], 5, 5],
    [['String', 'Number'], '5', '5'],
    [['String', 'Number'], true, 'true'],
  ] as const)('%j reads %j as %j', (type, value, expected) => {
    expect(read(type, value)).toEqual(expected);
    expect(read(type, null)).toBeNull();
    expect(read(type, undefined)).toBeUndefined();
  });

  it.each([
    [{ limit: 0, state: { max: 10 } }, 10],
    [{ limit: 7, state: { max: 10 } }, 7],
    [{ state: null }, undefined],
  ])('takes the first value that is there from %j', (data, limit) => {
    class Quota extends BaseEntity {
      @Field('Number', { loadFrom: ['limit', 'state.max'] }) quota?: number;
    }
    expect(new Quota({ ...data, quota: 99 }).quota).toBe(limit);
  });
});

describe('records', () => {
  it('nest, in circles too', () => {
    const person = new Person({
      tag: { id: '1' },
      tags: [{ id: 2 }, 'x'],
      parent: { name: 'Eve', children: [{ name: 'Ann' }] },
      children: 'none',
    });
    expect(person.tag).toBeInstanceOf(Tag);
    expect(person.tag?.id).toBe(1);
    expect(person.tags).toEqual([new Tag({ id: 2 }), undefined]);
    expect(person.parent?.children?.[0]).toBeInstanceOf(Person);
    expect(person.children).toEqual([]);
    expect(new Person({ tag: [1] }).tag).toBeUndefined();
  });

  it.each([null, undefined, 0, '', {}, { unknown: 1 }])('read nothing from %j', (data) => {
    expect(Object.values(new Person(data)).every((value) => value === undefined)).toBe(true);
    expect('unknown' in new Person(data)).toBe(false);
  });

  it('are sent in the order of their fields, with defaults on create only', () => {
    expect(new Person({}).inCreateFormat).toEqual({ birthdate: null, code: 'none' });
    expect(new Person({}).inUpdateFormat).toEqual({});
    expect(new Person({ name: null, code: null }).inUpdateFormat).toEqual({ name: null, code: null });
    const player = new Player({ number: 9, code: 1, name: 'Ann' });
    expect(JSON.stringify(player.inCreateFormat)).toBe('{"name":"Ann","code":1,"number":9}');
  });

  it('write their values as the gateway reads them', () => {
    const person = new Person({
      birthdate: '2024-03-01',
      seen_at: '2024-03-01T08:05:09',
      tag: { id: 1, name: 'a' },
      tags: [{ name: 'b' }, 5],
      fee: { value: 12.5, formatted: '12.50' },
    });
    expect(person.inUpdateFormat).toEqual({
      birthdate: '2024-03-01',
      seen_at: '2024-03-01 08:05:09',
      tag: { name: 'a' },
      tags: [{ name: 'b' }, null],
      fee: 12.5,
    });
  });

  it('leave out what cannot be written, or send its default', () => {
    const person = new Person({ birthdate: 'x', seen_at: 'x' });
    Object.assign(person, { code: true, tag: { name: 'plain' }, tags: 'x' });
    expect(person.inCreateFormat).toEqual({ birthdate: null, code: 'none' });
    expect(person.inUpdateFormat).toEqual({});
  });

  it('inherit fields, and may mark them anew without changing their base', () => {
    expect([...(Player.fieldsMap?.keys() ?? [])].slice(0, 2)).toEqual(['name', 'birthdate']);
    expect(new Player({}).inCreateFormat).not.toHaveProperty('birthdate');
    expect(new Person({}).inCreateFormat).toHaveProperty('birthdate', null);
    expect(new Player({ name: 'Ann' })).toMatchObject({ name: 'Ann', kind: 'player' });
    expect(Guest.fieldsMap).toBe(Person.fieldsMap);
  });

  it('refuse unions of anything but plain values', () => {
    expect(() => Field(['String', 'Date'] as never)).toThrow('Using unsupported union type "Date"');
  });
});
