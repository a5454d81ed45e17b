/**
 * A message in TikTok's binary form (protobuf) whose fields go by number: for what the library has no description of, and
 * to look at one or two fields of a message that isn't worth being read whole.
 */
export class WireMessage {
  readonly #bytes: Uint8Array;
  #at = 0;

  constructor(bytes: Uint8Array) {
    this.#bytes = bytes;
  }

  /** 0 where it isn't there, as in all of these messages. */
  number(field: number): number {
    return Number(this.#seek(field, 0) ? BigInt.asIntN(64, this.#long()) : 0);
  }

  /** A number too long to count with; empty where it isn't there. */
  id(field: number): string {
    return String((this.#seek(field, 0) && this.#long()) || '');
  }

  text(field: number): string {
    return new TextDecoder().decode(this.bytes(field));
  }

  message(field: number): WireMessage {
    return new WireMessage(this.bytes(field));
  }

  bytes(field: number): Uint8Array {
    return this.#seek(field, 2) ? this.#take(this.#short()) : new Uint8Array();
  }

  has(field: number): boolean {
    return this.#seek(field, 2);
  }

  /** Goes to the value of a field. Few are ever asked for, so none is kept. */
  #seek(field: number, form: number): boolean {
    this.#at = 0;
    while (this.#at < this.#bytes.length) {
      const key = this.#short();
      if (key === field * 8 + form) return true;
      if ((key & 7) === 0) this.#short();
      else if ((key & 7) === 1) this.#take(8);
      else if ((key & 7) === 2) this.#take(this.#short());
      else if ((key & 7) === 5) this.#take(4);
      else throw new Error(`Field ${key >> 3} has an unknown form`);
    }
    return false;
  }

  #take(length: number): Uint8Array {
    const end = this.#at + length;
    if (end > this.#bytes.length) throw new Error('The message ends too early');
    const taken = this.#bytes.subarray(this.#at, end);
    this.#at = end;
    return taken;
  }

  /** Exact up to 2^53, which keys and lengths never reach. */
  #short(): number {
    let value = 0;
    for (let unit = 1; ; unit *= 128) {
      const byte = this.#byte();
      value += (byte & 127) * unit;
      if (byte < 128) return value;
    }
  }

  #long(): bigint {
    let value = 0n;
    for (let shift = 0n; ; shift += 7n) {
      const byte = this.#byte();
      value |= BigInt(byte & 127) << shift;
      if (byte < 128) return BigInt.asUintN(64, value);
    }
  }

  #byte(): number {
    const byte = this.#bytes[this.#at++];
    if (byte === undefined) throw new Error('The message ends too early');
    return byte;
  }
}
