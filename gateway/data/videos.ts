const VIDEO_ADDRESS =
  /^https?:\/\/(?:www\.)?(?:(youtube)\.com\/watch\?v=|(youtu)\.be\/|(vimeo)\.com\/)([\w-]+)(?:[?&#].*)?$/i;

const LINK = /<a\b[^>]*?\bhref="([^"]*)"[^>]*>(.*?)<\/a>/gs;
const MARKED_LINK = /<a\b[^>]*?\bhref="([^"]*)"[^>]*?\bdata-meta-id="([^"]*)"[^>]*>/g;

/** Gives the links to videos the marks by which the app finds what `videosIn` says about them. */
export const markVideos = (html: string): string =>
  html.replace(LINK, (link, address: string, text: string) => {
    const [, , , , key] = VIDEO_ADDRESS.exec(address.replaceAll('&amp;', '&')) ?? [];
    return key ? `<a href="${address}" data-meta-id="video-${key}">${text}</a>` : link;
  });

/** What the club's gateway has found out about the videos of a text. */
export const videosIn = (html: string, preview_url: string): object[] =>
  [...html.matchAll(MARKED_LINK)].flatMap(([, address, id]) => {
    const link_url = address.replaceAll('&amp;', '&');
    const [, long, short, other, key] = VIDEO_ADDRESS.exec(link_url) ?? [];
    if (!key) return [];
    const words = key.replace(/[-_]+/g, ' ');
    const payload = {
      id: key,
      link_url,
      name: words[0].toUpperCase() + words.slice(1),
      channel_name: 'Matchday Channel',
      preview_url: { lg: preview_url, md: preview_url, sm: preview_url },
    };
    return [{ id, type: 'video', subtype: long || short ? 'youtube' : other?.toLowerCase(), payload }];
  });
