/** A keyed shift within an alphabet: it hides what a link says from a glance, not from an attacker. */
export class ShortLinkScrambler {
  private readonly alphabet: string;
  private readonly key: string;

  constructor({ alphabet, key }: { alphabet: string; key: string }) {
    this.alphabet = alphabet;
    this.key = key;
  }

  encode(text: string): string {
    return this.shift(text, -1);
  }

  decode(text: string): string {
    return this.shift(text, 1);
  }

  /** Characters outside the alphabet stay as they are and use up no character of the key. */
  private shift(text: string, direction: 1 | -1): string {
    const { alphabet, key } = this;
    let position = 0;
    return Array.from(text, (character) => {
      const index = alphabet.indexOf(character);
      if (index < 0) return character;
      const distance = alphabet.indexOf(key[position++ % key.length]);
      return alphabet[(index + direction * distance + alphabet.length) % alphabet.length];
    }).join('');
  }
}
