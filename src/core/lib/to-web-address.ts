/** "club.example" and "www.club.example/camp", up to where the address of a page would go on. */
const BARE_ADDRESS = /^(?:[\p{L}\d-]+\.)+\p{L}{2,}(?=[:/?#]|$)/u;

/** People write the address of a site without its scheme. As it stands it would lead to a page of the app. */
export function toWebAddress(address: string): string {
  const trimmed = address.trim();
  return BARE_ADDRESS.test(trimmed) ? `https://${trimmed}` : address;
}
