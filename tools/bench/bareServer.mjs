// What a server can do that does nothing but send: it repeats to its pages what they got from TAVRO, at the same
// pace or faster, and hands on at once whatever it is given.
import { readFileSync } from 'node:fs';
import { WebSocketServer } from 'ws';

const server = new WebSocketServer({ port: 0, host: '127.0.0.1', perMessageDeflate: false });
const pages = { dashboard: new Set(), overlay: new Set() };
let timer;

server.on('listening', () => console.log(`http://127.0.0.1:${server.address().port}/`));
server.on('connection', socket => {
  socket.on('message', data => {
    const { t, role, file, startedAt, speed } = JSON.parse(data);
    if (t === 'hello') {
      pages[role].add(socket);
      socket.on('close', () => pages[role].delete(socket));
      socket.send('{}');
    } else if (t === 'repeat') repeat(JSON.parse(readFileSync(file, 'utf8')), startedAt, speed);
    else send(data, pages.dashboard, pages.overlay);
  });
});

function send(text, ...receivers) {
  const bytes = Buffer.from(text);
  for (const set of receivers) for (const page of set) page.send(bytes, { binary: false });
}

function repeat(kept, startedAt, speed) {
  clearInterval(timer);
  const start = performance.now();
  const next = { dashboard: 0, overlay: 0 };
  const lists = Object.entries(kept).map(([role, frames]) => [role, frames.filter(frame => !frame.numbered)]);
  timer = setInterval(() => {
    const reached = startedAt + (performance.now() - start) * speed;
    for (const [role, frames] of lists) {
      while (frames[next[role]]?.at <= reached) send(frames[next[role]++].text, pages[role]);
    }
  }, 2);
}
