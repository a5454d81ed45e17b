import { createServer, type Server } from 'node:http';
import { type WebSocket, WebSocketServer } from 'ws';
import type { IntegrationsStatus } from '@/core/model/live/live';
import type { HostContext } from '../contract';
import { shut } from '../server/listen';
import { toolMessage } from './messages';

/** A tool that no longer reads must not fill the memory. */
const mostUnread = 1_000_000;
/** The program that has the port may be closed at any time. */
const retryMs = 10_000;

/** Tells games and tools on this computer of everything that happens in the stream. */
export default function eventApi(context: HostContext) {
  const { data, live, road, services, translate, clock, log, nextId } = context;
  let status: IntegrationsStatus['eventApi'] = { status: 'off', message: '', clients: 0 };
  let server: WebSocketServer | null = null;
  let second: Server | null = null;
  let settings = data.current.eventApi;
  let cancelRetry = () => {};

  // In the language of now: the streamer may change it while this stands there.
  const part = live.part('integrations', () => ({
    eventApi: { ...status, message: translate(status.message, String(settings.port)) },
  }));
  const tell = (next: Partial<typeof status>) => {
    status = { ...status, ...next };
    part.changed();
  };

  /** Resolves when its port is free again. */
  async function close(): Promise<void> {
    cancelRetry();
    const old = server;
    server = null;
    if (!old) return;
    for (const client of old.clients) client.terminate();
    await Promise.all([new Promise(resolve => old.close(resolve)), second && shut(second)]);
  }

  /** To some tools `localhost` means this address alone. Where the computer has none, nobody asks for it. */
  function openSecond(port: number, first: WebSocketServer): void {
    second = createServer((_request, answer) => answer.writeHead(426).end());
    second.on('upgrade', (request, socket, head) =>
      first.handleUpgrade(request, socket, head, client => first.emit('connection', client, request)),
    );
    second.on('error', error => log.info(`The event interface has one address only: ${error.message}`));
    second.listen(port, '::1');
  }

  function open(): void {
    const { port } = settings;
    const current = new WebSocketServer({ host: '127.0.0.1', port, maxPayload: 64 * 1024 });
    server = current;
    const isCurrent = () => server === current;
    const count = () => isCurrent() && tell({ clients: current.clients.size });
    current.on('listening', () => {
      if (!isCurrent()) return;
      openSecond(port, current);
      tell({ status: 'ok', message: '', clients: 0 });
    });
    current.on('connection', (client: WebSocket) => {
      client.on('close', count);
      client.on('error', () => client.terminate());
      count();
    });
    current.on('error', (error: NodeJS.ErrnoException) => {
      if (!isCurrent()) return;
      if (status.status !== 'error') log.warn(`The event interface can't listen at port ${port}`, error);
      const message =
        error.code === 'EADDRINUSE'
          ? 'הפורט {0} תפוס על ידי תוכנה אחרת. סגור אותה, או בחר פורט אחר.'
          : 'אי אפשר להשתמש בפורט {0}. בחר פורט אחר.';
      tell({ status: 'error', message, clients: 0 });
      cancelRetry = clock.after(retryMs, open);
    });
  }

  /** One change after the other: the port has to be free before it is taken again. */
  let turn = Promise.resolve();
  function follow(): void {
    settings = data.current.eventApi;
    tell({ status: settings.enabled ? 'connecting' : 'off', message: '', clients: 0 });
    turn = turn.then(async () => {
      await close();
      if (settings.enabled) open();
    });
  }

  // After the statistics: they know the likes of all viewers.
  road.join('alert', 'whole', ({ event, at, turnout }) => {
    if (!server?.clients.size) return;
    const message = toolMessage(event, {
      id: String(nextId()),
      at,
      streamer: services.find('room')?.current?.username ?? data.current.settings.tiktokUsername,
      likesOfAll: services.find('stream')?.likes ?? turnout.allLikes,
    });
    if (!message) return;
    const text = JSON.stringify(message);
    for (const client of server.clients) {
      if (client.readyState !== client.OPEN) continue;
      if (client.bufferedAmount > mostUnread) client.terminate();
      else client.send(text);
    }
  });

  data.onChange(changed => {
    const { enabled, port } = data.current.eventApi;
    if (changed.has('eventApi') && (enabled !== settings.enabled || port !== settings.port)) follow();
  });
  if (settings.enabled) follow();
  return () => {
    settings = { ...settings, enabled: false };
    return turn.then(close);
  };
}
