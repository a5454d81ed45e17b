/** A message in TikTok's binary form (protobuf) of which the library has no description: its fields go by number. */
export class WireMessage {
  readonly #numbers = new Map<number, bigint>();
  readonly #bytes = new Map<number, Uint8Array>();

  constructor(bytes: Uint8Array) {
    let at = 0;
    const take = (length: number): Uint8Array => {
      if (at + length > bytes.length) throw new Error('The message ends too early');
      at += length;
      return bytes.subarray(at - length, at);
    };
    const varint = (): bigint => {
      let value = 0n;
      for (let shift = 0n; ; shift += 7n) {
        const byte = take(1)[0]!;
        value |= BigInt(byte & 127) << shift;
        if (byte < 128) return BigInt.asUintN(64, value);
      }
    };
    while (at < bytes.length) {
      const key = Number(varint());
      const field = key >> 3;
      if ((key & 7) === 0) this.#numbers.set(field, varint());
      else if ((key & 7) === 1) take(8);
      else if ((key & 7) === 2) this.#bytes.set(field, take(Number(varint())));
      else if ((key & 7) === 5) take(4);
      else throw new Error(`Field ${field} has an unknown form`);
    }
  }

  /** 0 where it isn't there, as in all of these messages. */
  number(field: number): number {
    return Number(this.#numbers.get(field) ?? 0n);
  }

  /** A number too long to count with; empty where it isn't there. */
  id(field: number): string {
    return String(this.#numbers.get(field) || '');
  }

  text(field: number): string {
    return new TextDecoder().decode(this.#bytes.get(field));
  }

  message(field: number): WireMessage {
    return new WireMessage(this.#bytes.get(field) ?? new Uint8Array());
  }

  has(field: number): boolean {
    return this.#bytes.has(field);
  }
}
