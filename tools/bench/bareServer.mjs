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
    const { t, role, file, ...pace } = JSON.parse(data);
    if (t === 'hello') {
      pages[role].add(socket);
      socket.on('close', () => pages[role].delete(socket));
      socket.send('{}');
    } else if (t === 'repeat') repeat(JSON.parse(readFileSync(file, 'utf8')), pace);
    else send(data, pages.dashboard, pages.overlay);
  });
});

function send(text, ...receivers) {
  const bytes = Buffer.from(text);
  for (const set of receivers) for (const page of set) page.send(bytes, { binary: false });
}

/** Over and over, as long as nothing else is to be repeated. */
function repeat(kept, { startedAt, lengthMs, speed }) {
  clearInterval(timer);
  const start = performance.now();
  const lists = Object.entries(kept).map(([role, frames]) => ({
    role,
    frames: frames.filter(frame => !frame.numbered && frame.at < startedAt + lengthMs),
    next: 0,
    round: 0,
  }));
  timer = setInterval(() => {
    const reached = (performance.now() - start) * speed;
    for (const list of lists) {
      const { frames, role } = list;
      while (frames.length && frames[list.next].at - startedAt + list.round * lengthMs <= reached) {
        send(frames[list.next].text, pages[role]);
        list.next = (list.next + 1) % frames.length;
        if (list.next === 0) list.round++;
      }
    }
  }, 2);
}
