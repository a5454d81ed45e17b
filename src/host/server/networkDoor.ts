import { createServer, type IncomingMessage, type Server, type ServerResponse } from 'node:http';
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
/** Safari on a phone asks for several things over one connection before it has the first of them. */
const mostUnanswered = 50;
const shutOutMs = 10_000;

/** `lead` is what answers once somebody is in; `open` is false for a door that only this computer finds. */
export function networkDoor(options: {
  lead: Server;
  open: boolean;
  refuse: HostContext['refuse'];
}): GuardedDoor {
  const { lead, refuse } = options;
  /** Every connection that came through this door, with how many of its requests wait for an answer. */
  const guests = new WeakMap<Socket, number>();
  let door: Server | null = null;
  let openPort = 0;
  /** Opening and closing wait for one another. */
  let turn: Promise<unknown> = Promise.resolve();
  const inTurn = <Result>(work: () => Promise<Result>): Promise<Result> => {
    const done = turn.then(work);
    turn = done.catch(() => {});
    return done;
  };

  /** The open ones, the oldest first. */
  const inside = new Set<Socket>();
  /** The addresses of devices that have sent requests without end. */
  const shutOut = new Set<string>();

  function letIn(socket: Socket): void {
    const from = socket.remoteAddress ?? '';
    const ofSame = [...inside].filter(({ remoteAddress }) => remoteAddress === from);
    // A computer that stands in the internet without a router is no network of the streamer's.
    if (isPublicAddress(from) || shutOut.has(from) || ofSame.length >= mostOfOneDevice) {
      socket.destroy();
      return;
    }
    // A few devices that say nothing could hold all places, and the phone would find none.
    const [oldest] = inside;
    if (inside.size >= mostConnections) leave(oldest!);
    guests.set(socket, 0);
    inside.add(socket);
    socket.once('close', () => inside.delete(socket));
  }

  function leave(socket: Socket): void {
    inside.delete(socket);
    socket.destroy();
  }

  function pass(request: IncomingMessage, response: ServerResponse): void {
    const { socket } = request;
    const unanswered = guests.get(socket)! + 1;
    // Who waits for no answer would fill the memory and hold up the stream, and come again at once.
    if (unanswered > mostUnanswered) {
      const from = socket.remoteAddress ?? '';
      if (!shutOut.has(from)) setTimeout(() => shutOut.delete(from), shutOutMs).unref();
      shutOut.add(from);
      leave(socket);
      return;
    }
    guests.set(socket, unanswered);
    response.once('close', () => guests.set(socket, guests.get(socket)! - 1));
    lead.emit('request', request, response);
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
        const next = createServer(pass);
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
