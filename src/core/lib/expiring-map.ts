interface Entry<V> {
  value: V;
  storedAt: number;
  expiresAt: number;
}

/** A map whose entries live for a while; the oldest one makes room when it is full. */
export class ExpiringMap<K, V> {
  private readonly map = new Map<K, Entry<V>>();

  constructor(
    readonly maxSize = Number.POSITIVE_INFINITY,
    /** Milliseconds. */
    readonly ttl = Number.POSITIVE_INFINITY,
  ) {}

  get size(): number {
    this.prune();
    return this.map.size;
  }

  has(key: K): boolean {
    return this.live(key) !== undefined;
  }

  get(key: K): V | undefined {
    return this.live(key)?.value;
  }

  set(key: K, value: V, ttl = this.ttl): void {
    this.map.delete(key);
    if (this.map.size >= this.maxSize) this.prune();
    if (this.map.size >= this.maxSize) this.map.delete(this.map.keys().next().value as K);
    const storedAt = Date.now();
    this.map.set(key, { value, storedAt, expiresAt: storedAt + ttl });
  }

  delete(key: K): boolean {
    return this.map.delete(key);
  }

  keys(): K[] {
    this.prune();
    return [...this.map.keys()];
  }

  entries(): [K, V][] {
    this.prune();
    return [...this.map].map(([key, { value }]) => [key, value]);
  }

  /** Drops what has expired. */
  prune(): void {
    for (const key of this.map.keys()) this.live(key);
  }

  /** Drops everything. */
  release(): void {
    this.map.clear();
  }

  private live(key: K): Entry<V> | undefined {
    const entry = this.map.get(key);
    const now = Date.now();
    // One from the future was stored before the phone's clock was set back: nobody knows its age.
    if (entry && entry.storedAt <= now && now < entry.expiresAt) return entry;
    this.map.delete(key);
    return undefined;
  }
}
