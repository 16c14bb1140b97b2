import { type PostingRights, PostFormSection, canManageAnySections } from './post-form-section';

it.each<[PostingRights, PostFormSection[], boolean]>([
  [undefined, [PostFormSection.survey], false],
  [false, [PostFormSection.survey], false],
  [true, [PostFormSection.survey], true],
  [{ post_player_survey: true }, [PostFormSection.survey], true],
  [{ post_player_survey: null }, [PostFormSection.survey], false],
  [{ post_player_attach_documents: true }, [PostFormSection.attachments], false],
  [{ post_player_attach_documents: true }, [PostFormSection.attachments, PostFormSection.documents], true],
])('rights of %o allow one of %o: %s', (rights, sections, answer) => {
  expect(canManageAnySections(rights, sections)).toBe(answer);
});
