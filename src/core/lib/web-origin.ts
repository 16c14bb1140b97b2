/**
 * The address of a web domain. Names that never leave this machine are spoken to without a certificate, so that trying
 * the app needs none.
 */
export function webOrigin(domain: string | null | undefined): string {
  const host = (domain ?? '').split(/[:/]/, 1)[0].toLowerCase();
  const isThisMachine = host === 'localhost' || host.endsWith('.localhost');
  return `${isThisMachine ? 'http' : 'https'}://${domain}`;
}
