// The open pages, as far as a server sees them: one dashboard and overlays. They note when each event that bears a
// number arrives, and on request keep what they get, so that it can be sent again by another server.
import { writeFileSync } from 'node:fs';
import { WebSocket } from 'ws';
import { now } from './clock.mjs';

const numbered = /"name":"event(\d+)"/;
let sockets = [];
let arrivals = [];
let kept = { dashboard: [], overlay: [] };

function open(address, count) {
  const hello = { t: 'hello', role: 'overlay', orientation: 'portrait' };
  sockets = Array.from({ length: count }, (_, index) => {
    const role = index === 0 ? 'dashboard' : 'overlay';
    const socket = new WebSocket(address, { perMessageDeflate: false });
    socket.on('open', () =>
      socket.send(JSON.stringify(index === 0 ? { t: 'hello', role, audio: false } : hello)),
    );
    socket.on('message', data => {
      const at = now();
      const isAlert = data.subarray(0, 12).toString() === '{"t":"alert"';
      const number = isAlert && numbered.exec(data.toString())?.[1];
      if (number) arrivals.push([Number(number), at]);
      // One page of each kind speaks for all of them.
      if (index < 2) kept[role].push({ at, text: data.toString(), numbered: Boolean(number) });
    });
    return socket;
  });
  return Promise.all(sockets.map(socket => new Promise(resolve => socket.once('message', resolve))));
}

process.on('message', async ({ address, count, file }) => {
  if (address) {
    for (const socket of sockets) socket.terminate();
    await open(address, count);
  }
  if (file) writeFileSync(file, JSON.stringify(kept));
  process.send(arrivals);
  arrivals = [];
  kept = { dashboard: [], overlay: [] };
});
