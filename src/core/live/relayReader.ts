import { parseRecord } from '../model/data/parseRecord';

export type Farewell = 'logout' | 'kicked' | 'replaced';

export interface RelayHandlers {
  /** A frame as the host wrote it. */
  onHostText: (text: string) => void;
  onPresence: (computer: { online: boolean; version: string; origin: string }) => void;
  onFarewell: (reason: Farewell) => void;
}

const textOr = (value: unknown): string => (typeof value === 'string' ? value : '');

/**
 * Unpacks the frames of the maker's relay, which batches the host's frames and cuts long ones into pieces. It waits for
 * the dashboard on the maker's web site: no page opens the relay yet.
 */
export class RelayReader {
  private pieces: string[] = [];

  constructor(private readonly handlers: RelayHandlers) {}

  read(frame: string): void {
    const record = parseRecord(frame);
    switch (record?.r) {
      case 'm':
        if (Array.isArray(record.m))
          for (const text of record.m) if (typeof text === 'string') this.handlers.onHostText(text);
        break;
      case 'p': {
        this.pieces.push(textOr(record.s));
        if (record.last !== true) break;
        const whole = this.pieces.join('');
        this.pieces = [];
        this.handlers.onHostText(whole);
        break;
      }
      case 'pc':
        // The computer went or came back in the middle of a frame: the rest of it will never arrive.
        this.pieces = [];
        this.handlers.onPresence({
          online: record.online === true,
          version: textOr(record.version),
          origin: textOr(record.origin),
        });
        break;
      case 'bye':
        if (record.reason === 'logout' || record.reason === 'kicked' || record.reason === 'replaced')
          this.handlers.onFarewell(record.reason);
        break;
    }
  }
}
