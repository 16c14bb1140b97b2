import { messageOfEmptyList } from './message-of-empty-list';

describe('messageOfEmptyList', () => {
  const [noDataMessage, noDataAndEmptyFulltextMessage] = ['Start typing', 'No such address'];

  it.each([
    [{ noDataMessage, noDataAndEmptyFulltextMessage }, null, 'Start typing'],
    [{ noDataMessage, noDataAndEmptyFulltextMessage }, 'Ri', 'No such address'],
    [{ noDataMessage }, 'Ri', 'Start typing'],
    [{}, 'Ri', 'shared.forms/hints.search_is_too_short.val'],
    [{}, 'Riv', 'shared/labels.no_record_found.val'],
    [{}, null, 'shared/labels.no_record_found.val'],
  ])('%j after "%s"', (messages, searchText, expected) =>
    expect(messageOfEmptyList(messages, searchText, (key) => key)).toBe(expected),
  );
});
