// Goes into a server that is measured, and tells what it has used so far whenever it is asked.
process.on('message', () => {
  globalThis.gc?.();
  const { user, system } = process.cpuUsage();
  process.send({
    at: performance.now(),
    cpuMs: (user + system) / 1000,
    busyMs: performance.eventLoopUtilization().active,
    memory: process.memoryUsage().rss,
  });
});
// Asking must not keep it alive.
process.channel?.unref();
