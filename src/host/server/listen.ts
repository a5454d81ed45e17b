import { createServer, type Server } from 'node:http';

/** Another program listens on the port. */
export class PortTaken extends Error {
  constructor(readonly port: number) {
    super(`Port ${port} is taken`);
  }
}

/**
 * Listens on this computer only, under both of its own addresses: which of the two `localhost` means differs
 * from one browser to the next. Answers the port and how to stop.
 */
export async function listen(
  server: Server,
  port: number,
): Promise<{ port: number; close: () => Promise<void> }> {
  await bind(server, port, '127.0.0.1');
  const address = server.address();
  const bound = typeof address === 'object' && address ? address.port : port;

  const twin = createServer();
  twin.on('request', (request, response) => server.emit('request', request, response));
  twin.on('upgrade', (request, socket, head) => server.emit('upgrade', request, socket, head));
  try {
    await bind(twin, bound, '::1');
  } catch (error) {
    // Some computers have no such address. But where another program holds it, half of all browsers would
    // end up there.
    if (error instanceof PortTaken && port !== 0) {
      server.close();
      throw error;
    }
  }
  return {
    port: bound,
    close: async () => {
      await Promise.all([server, twin].map(closeNow));
    },
  };
}

function bind(server: Server, port: number, host: string): Promise<void> {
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

function closeNow(server: Server): Promise<void> {
  return new Promise(resolve => {
    if (!server.listening) return resolve();
    server.close(() => resolve());
    server.closeAllConnections();
  });
}
