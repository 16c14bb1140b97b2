/**
 * Pages that play one video and lead nowhere by themselves. They play only with an origin of their own, which a frame
 * with any other page never gets: it could lead itself to an address of the app.
 */
const PLAYERS = [
  /^https:\/\/www\.youtube(-nocookie)?\.com\/embed\/[\w-]+$/,
  /^https:\/\/player\.vimeo\.com\/video\/\d+$/,
];

export function isVideoPlayer(address: string): boolean {
  const { origin, pathname } = new URL(address);
  return PLAYERS.some((player) => player.test(origin + pathname));
}
