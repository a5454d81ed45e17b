import { WebSocket } from 'ws';
import { isRecord } from '@/core/model/data/parseRecord';
import { cutText } from '@/core/model/text/textDirection';
import { tidyText } from '@/core/model/text/tidyText';
import type { Clock } from '../contract';

export interface Donation {
  /** Names it, so that none counts twice. */
  id: string;
  name: string;
  amount: number;
  currency: string;
  text: string;
  /** The streamer tries it out from there: nobody paid anything. */
  isTest: boolean;
}

interface Listener {
  connected(): void;
  donation(donation: Donation): void;
  /** The line is gone, and nobody tries again here. */
  lost(trouble?: 'refused' | 'busy'): void;
}

const longestSilenceMs = 60_000;
/** Other answers, such as to whoever asks too often, say nothing about the token. */
const refusals: readonly number[] = [400, 401, 403];
/** Donors write more than fits any screen, but not without end. */
const longestText = 1000;

/**
 * Listens to the donations that a Streamlabs account receives. Its socket speaks the third version of Engine.IO, of which
 * a listener needs little: a greeting with the pace of the pings, the pings, and events.
 */
export function listenToStreamlabs(
  address: string,
  token: string,
  { clock, listener }: { clock: Clock; listener: Listener },
) {
  const url = new URL('/socket.io/', address);
  url.search = new URLSearchParams({ token, EIO: '3', transport: 'websocket' }).toString();
  const socket = new WebSocket(url, { handshakeTimeout: 15_000, maxPayload: 1_000_000 });
  let ended = false;
  let heardAt = clock.steady();

  const end = (trouble?: 'refused' | 'busy') => {
    if (ended) return;
    ended = true;
    stopPings();
    socket.terminate();
    listener.lost(trouble);
  };
  // The network may go before the greeting comes, and then nothing ever would.
  let stopPings = clock.after(longestSilenceMs, () => end());
  socket.on('error', () => end());
  socket.on('unexpected-response', (_, { statusCode = 0 }) =>
    end(refusals.includes(statusCode) ? 'refused' : statusCode === 429 ? 'busy' : undefined),
  );
  socket.on('close', () => end());
  socket.on('message', (bytes: Buffer) => {
    heardAt = clock.steady();
    const text = bytes.toString();
    if (text.startsWith('0')) {
      const greeting = parse(text.slice(1));
      const every = Math.max(1000, Number(isRecord(greeting) && greeting.pingInterval) || 25_000);
      const ping = () => {
        if (ended) return;
        if (clock.steady() - heardAt > longestSilenceMs + every) end();
        else socket.send('2');
      };
      stopPings();
      // Where the computer stood still, the donations of that time are there, and only have to be read first.
      stopPings = clock.every(every, () => setImmediate(ping));
    } else if (text.startsWith('40')) {
      listener.connected();
    } else if (text.startsWith('41') || text.startsWith('44')) {
      end('refused');
    } else if (text.startsWith('42')) {
      const event = parse(text.slice(2));
      if (Array.isArray(event) && event[0] === 'event') {
        for (const donation of donationsIn(event[1])) listener.donation(donation);
      }
    }
  });

  return {
    stop() {
      ended = true;
      stopPings();
      socket.terminate();
    },
  };
}

function parse(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return null;
  }
}

function donationsIn(event: unknown): Donation[] {
  if (!isRecord(event) || event.type !== 'donation' || !Array.isArray(event.message)) return [];
  return event.message.filter(isRecord).flatMap(message => {
    const amount = Number(message.amount);
    if (!(amount > 0)) return [];
    const textOf = (...keys: string[]) =>
      cutText(
        tidyText(
          String(keys.map(key => message[key]).find(value => value !== undefined && value !== null) ?? ''),
        ).trim(),
        longestText,
      );
    return {
      id: textOf('_id', 'id', 'donation_id'),
      name: textOf('name', 'from'),
      amount,
      currency: textOf('currency').toUpperCase(),
      text: textOf('message'),
      isTest: message.isTest === true,
    };
  });
}
