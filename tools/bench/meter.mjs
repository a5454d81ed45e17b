// Goes into a server that is measured, and tells what it has used so far whenever it is asked.
import { readFileSync } from 'node:fs';

/** What it has had the disk write. Only Linux tells. */
function writtenBytes() {
  try {
    return Number(/^write_bytes: (\d+)/m.exec(readFileSync('/proc/self/io', 'utf8'))[1]);
  } catch {
    return null;
  }
}

process.on('message', () => {
  globalThis.gc?.();
  const { user, system } = process.cpuUsage();
  process.send({
    at: performance.now(),
    cpuMs: (user + system) / 1000,
    busyMs: performance.eventLoopUtilization().active,
    memory: process.memoryUsage().rss,
    written: writtenBytes(),
  });
});
// Asking must not keep it alive.
process.channel?.unref();
