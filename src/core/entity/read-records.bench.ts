import { castToDate } from '@core/lib/cast-to-date';
import { BaseEntity } from './base-entity';
import { Field } from './field';

const COUNT = 10_000;
const ROUNDS = 60;

/** Thirty fields, mixed as in the app's large records. */
class Person extends BaseEntity {
  @Field('Number') id!: number;
  @Field('Number') user_id!: number;
  @Field('Number') team_id!: number;
  @Field('Number') image_id!: number;
  @Field('Number') order!: number;
  @Field('Number') age!: number;
  @Field('Number') height!: number;
  @Field('Number') weight!: number;
  @Field('Number') balance!: number;
  @Field('String') first_name!: string;
  @Field('String') last_name!: string;
  @Field('String') nickname!: string;
  @Field('String') email!: string;
  @Field('String') phone!: string;
  @Field('String') street!: string;
  @Field('String') city!: string;
  @Field('String') postal_code!: string;
  @Field('String') country_id!: string;
  @Field('String') language_id!: string;
  @Field('String') note!: string;
  @Field('Boolean') is_admin!: boolean;
  @Field('Boolean') is_active!: boolean;
  @Field('Boolean') is_organizer!: boolean;
  @Field('Boolean') has_mobile_app!: boolean;
  @Field('Boolean') is_visible!: boolean;
  @Field('Array') team_ids!: number[];
  @Field('Array') tags!: string[];
  @Field('Date') birthdate!: Date;
  @Field('DateTime') created_at!: Date;
  @Field('DateTime') updated_at!: Date;
}

type PersonJson = Omit<Person, keyof BaseEntity | DateField> & Record<DateField, string>;
type DateField = 'birthdate' | 'created_at' | 'updated_at';

/** What the declarations above spare us. */
function copyByHand(json: PersonJson): Omit<Person, keyof BaseEntity> {
  return {
    id: json.id,
    user_id: json.user_id,
    team_id: json.team_id,
    image_id: json.image_id,
    order: json.order,
    age: json.age,
    height: json.height,
    weight: json.weight,
    balance: json.balance,
    first_name: json.first_name,
    last_name: json.last_name,
    nickname: json.nickname,
    email: json.email,
    phone: json.phone,
    street: json.street,
    city: json.city,
    postal_code: json.postal_code,
    country_id: json.country_id,
    language_id: json.language_id,
    note: json.note,
    is_admin: json.is_admin,
    is_active: json.is_active,
    is_organizer: json.is_organizer,
    has_mobile_app: json.has_mobile_app,
    is_visible: json.is_visible,
    team_ids: json.team_ids,
    tags: json.tags,
    birthdate: castToDate(json.birthdate),
    created_at: castToDate(json.created_at),
    updated_at: castToDate(json.updated_at),
  };
}

/** A list as the gateway sends it. */
function createList(): PersonJson[] {
  const list = Array.from({ length: COUNT }, (_, index) =>
    Object.fromEntries(
      [...(Person.fieldsMap?.values() ?? [])].map(({ fieldName, type }) => [fieldName, sampleOf(type, index)]),
    ),
  );
  return JSON.parse(JSON.stringify(list));
}

function sampleOf(type: string, index: number): unknown {
  const day = `2024-03-${10 + (index % 20)}`;
  const samples: Record<string, unknown> = {
    Number: index,
    String: `Text ${index}`,
    Boolean: index % 2 === 0,
    Array: [index],
    Date: day,
    DateTime: `${day} 18:30:00`,
  };
  return samples[type];
}

/** How many times longer the declared records take, each at its best; both ways must give the same. */
export function run(): { what: string; measured: number; limit: number; unit: 'times' } {
  const list = createList();
  const read = (): unknown[] => list.map((json) => new Person(json));
  const copy = (): unknown[] => list.map((json) => copyByHand(json));
  if (JSON.stringify(read()) !== JSON.stringify(copy())) throw new Error('Both ways have to give the same records.');

  let [readTime, copyTime] = [Infinity, Infinity];
  for (let round = 0; round < ROUNDS; round++) {
    readTime = Math.min(readTime, timeOf(read));
    copyTime = Math.min(copyTime, timeOf(copy));
  }
  const what = `reading ${COUNT} records of ${Person.fieldsMap?.size} fields, against copying them by hand`;
  return { what, measured: readTime / copyTime, limit: 5, unit: 'times' };
}

/** Kept, so that no engine can skip the work. */
let results: unknown[] = [];

function timeOf(work: () => unknown[]): number {
  const start = performance.now();
  results = work();
  return results.length ? performance.now() - start : 0;
}
