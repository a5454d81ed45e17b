import { createServer, type IncomingMessage, type Server } from 'node:http';
import type { Socket } from 'node:net';
import { networkInterfaces } from 'node:os';
import type { HostContext, NetworkDoor } from '../contract';
import { isPublicAddress } from '../images/publicAddress';
import { bind, PortTaken, shut } from './listen';
import { addressesOf } from './networkAddresses';

export interface GuardedDoor extends NetworkDoor {
  /** Whether a request has come through this door. */
  isGuest(request: IncomingMessage): boolean;
}

/** More than all phones and tablets of a household ever open at once. */
const mostConnections = 200;
/** One that takes more of them would keep out the others. */
const mostOfOneDevice = 20;

/** `lead` is what answers once somebody is in; `open` is false for a door that only this computer finds. */
export function networkDoor(options: {
  lead: Server;
  open: boolean;
  refuse: HostContext['refuse'];
}): GuardedDoor {
  const { lead, refuse } = options;
  const guests = new WeakSet<Socket>();
  let door: Server | null = null;
  let openPort = 0;
  /** Opening and closing wait for one another. */
  let turn: Promise<unknown> = Promise.resolve();
  const inTurn = <Result>(work: () => Promise<Result>): Promise<Result> => {
    const done = turn.then(work);
    turn = done.catch(() => {});
    return done;
  };

  /** How many connections each address has. */
  const visits = new Map<string, number>();

  function letIn(socket: Socket): void {
    const from = socket.remoteAddress ?? '';
    const open = visits.get(from) ?? 0;
    // A computer that stands in the internet without a router is no network of the streamer's.
    if (isPublicAddress(from) || open >= mostOfOneDevice) {
      socket.destroy();
      return;
    }
    guests.add(socket);
    visits.set(from, open + 1);
    socket.once('close', () => {
      const left = (visits.get(from) ?? 1) - 1;
      if (left > 0) visits.set(from, left);
      else visits.delete(from);
    });
  }

  async function close(): Promise<void> {
    const closing = door;
    door = null;
    openPort = 0;
    if (closing) await shut(closing);
  }

  return {
    isGuest: ({ socket }) => guests.has(socket),
    addresses: () => (options.open ? addressesOf(networkInterfaces()) : ['127.0.0.1']),
    get port() {
      return openPort;
    },

    open: port =>
      inTurn(async () => {
        if (door && openPort === port) return { ok: true };
        await close();
        const next = createServer((request, response) => lead.emit('request', request, response));
        next.maxConnections = mostConnections;
        next.on('connection', letIn);
        try {
          await bind(next, port, options.open ? '0.0.0.0' : '127.0.0.1');
        } catch (error) {
          if (!(error instanceof PortTaken)) throw error;
          return refuse('תוכנה אחרת תופסת את פורט {0}. סגור אותה או בחר פורט אחר.', port);
        }
        const address = next.address();
        door = next;
        openPort = typeof address === 'object' && address ? address.port : port;
        return { ok: true };
      }),
    close: () => inTurn(close),
  };
}
