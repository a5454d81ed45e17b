import { createServer, type Server } from 'node:http';

/** Another program listens on the port. */
export class PortTaken extends Error {
  constructor(readonly port: number) {
    super(`Port ${port} is taken`);
  }
}

export interface Entrance {
  port: number;
  /** From now on this one answers, also whoever has come already and waits. */
  lead(to: Server): void;
  close(): Promise<void>;
}

const keepAliveMs = 72_000;

/**
 * Takes the port, before anything else begins that another program would be in the way of. It is open to this
 * computer only, but under both of its own addresses: which of them `localhost` means differs from one browser
 * to the next.
 */
export async function openEntrance(wanted: number): Promise<Entrance> {
  let lead: Entrance['lead'] = () => {};
  const inside = new Promise<Server>(resolve => {
    lead = resolve;
  });
  const doors = [createServer(), createServer()] as const;
  for (const door of doors) {
    door.keepAliveTimeout = keepAliveMs;
    // A film that a browser reads from a network drive may take longer than the usual five minutes.
    door.requestTimeout = 0;
    door.on('request', (...visit) => inside.then(server => server.emit('request', ...visit)));
    door.on('upgrade', (...visit) => inside.then(server => server.emit('upgrade', ...visit)));
  }
  const close = async () => {
    await Promise.all(doors.map(shut));
  };

  await bind(doors[0], wanted, '127.0.0.1');
  const address = doors[0].address();
  const port = typeof address === 'object' && address ? address.port : wanted;
  try {
    await bind(doors[1], port, '::1');
  } catch (error) {
    // Some computers have no such address. But where another program holds it, half of all browsers would
    // end up there.
    if (error instanceof PortTaken && wanted !== 0) {
      await close();
      throw error;
    }
  }
  return { port, lead, close };
}

export function bind(server: Server, port: number, host: string): Promise<void> {
  return new Promise((resolve, reject) => {
    const fail = (error: NodeJS.ErrnoException) =>
      reject(['EADDRINUSE', 'EACCES'].includes(error.code ?? '') ? new PortTaken(port) : error);
    server.once('error', fail);
    server.listen(port, host, () => {
      server.off('error', fail);
      resolve();
    });
  });
}

export function shut(server: Server): Promise<void> {
  return new Promise(resolve => {
    if (!server.listening) return resolve();
    server.close(() => resolve());
    server.closeAllConnections();
  });
}
