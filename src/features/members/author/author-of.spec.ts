import { CurrentSession } from '@session/records/current-session';
import { authorOf } from './active-member-as-author-item.component';

describe('the acting member as an author', () => {
  const active_member = { id: 71, first_name: 'Emily', last_name: 'Novak', image_id: 5, age: 12 };

  it('writes alone, through a representative, or not at all', () => {
    expect(authorOf(new CurrentSession({}))).toBeNull();
    expect(authorOf(new CurrentSession({ active_member }))).toMatchObject({ name: 'Novak Emily', member_image_id: 5 });

    const byAnn = authorOf(new CurrentSession({ active_member, representative: { id: 7, full_name: 'Novak Ann' } }));
    expect(byAnn).toMatchObject({ isRepresentative: true, name: 'Novak Ann', member_name: 'Novak Emily' });
    expect(byAnn?.member_image_id).toBeUndefined();
  });
});
