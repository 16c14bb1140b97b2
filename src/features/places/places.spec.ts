import { parseOnlineMeetingLink } from '@core/lib/parse-online-meeting-link';
import { Place } from './records/place';

describe('parseOnlineMeetingLink', () => {
  it.each([
    ['https://zoom.us/j/123?pwd=x', 'Zoom', 'https://zoom.us/j/123?pwd=x'],
    ['Zoom https://us02web.zoom.us/j/1 code 42', 'Zoom', 'https://us02web.zoom.us/j/1'],
    ['https://teams.microsoft.com/l/meetup', 'Microsoft Teams', 'https://teams.microsoft.com/l/meetup'],
    ['https://hall.example.org/map', 'hall.example.org', 'https://hall.example.org/map'],
  ])('%s', (name, text, url) => expect(parseOnlineMeetingLink(name)).toEqual({ text, url }));

  it.each(['Main hall', 'zoom.us/j/1', 'javascript:alert(1)', '', null])('%s is no link', (name) =>
    expect(parseOnlineMeetingLink(name)).toBeNull(),
  );

  it('reads a name of any length at once', () => {
    const url = `https://u.1/${'-'.repeat(100_000)}`;
    const start = performance.now();
    expect(parseOnlineMeetingLink(url)).toEqual({ text: url, url });
    expect(performance.now() - start).toBeLessThan(500);
  });
});

describe('Place', () => {
  it('sends an empty address when it has none', () => {
    expect(new Place({ id: 1, name: 'Hall' }).inCreateFormat).toMatchObject({ address: {}, visible_on_web: false });
    expect(new Place({ address: { city: 'Brno' } }).inUpdateFormat).toEqual({
      address: { country_id: null, city: 'Brno', postal_code: null, register_id: null, street: null },
    });
  });

  it('has no coordinates at latitude 0', () => {
    expect(new Place({ latitude: 0, longitude: 15 }).hasCoordinates).toBe(false);
    expect(new Place({ latitude: 49.2, longitude: 16.6 }).hasCoordinates).toBe(true);
  });
});
