/** Tells a link that was cut off or changed from a whole one: 8 hexadecimal digits. */
export class ShortLinkChecksum {
  private readonly salt: string;

  constructor({ checksumSalt }: { checksumSalt: string }) {
    this.salt = checksumSalt;
  }

  hash(linkString: string): string {
    return (hash32(`${linkString}+${this.salt}`) >>> 0).toString(16).padStart(8, '0');
  }
}

function hash32(text: string): number {
  let hash = 0;
  for (let index = 0; index < text.length; index++) hash = (Math.imul(hash, 31) + text.charCodeAt(index)) | 0;
  return hash;
}
