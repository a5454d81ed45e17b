/*
 * Times how long the program takes to start and answer, beside a bare server as the yardstick.
 * Both run with the same environment and on one temporary data folder, which is removed at the end
 * even if a start fails.
 */
import { mkdtempSync, rmSync } from 'node:fs';
import { join } from 'node:path';
import { buildFolder } from '../buildMark.mjs';
import { now } from './clock.mjs';
import { startServer } from './host.mjs';

const here = import.meta.dirname;

/** Milliseconds from the call to the first answer; the middle one of several starts. */
export async function benchStart(times) {
  const folder = mkdtempSync(join(buildFolder, 'bench-'));
  const env = { TAVRO_PORT: '0', TAVRO_DATA: folder, TAVRO_OPEN: '0', TAVRO_NETWORK: '0' };
  const timeStart = async script => {
    const calledAt = now();
    const server = await startServer(script, env);
    // Reads the whole body, so the time ends with a complete answer; stopping isn't counted.
    await (await fetch(server.address)).text();
    const ms = now() - calledAt;
    await server.stop();
    return ms;
  };
  const starts = { tavro: [], bare: [] };
  try {
    // The first one makes the data.
    await timeStart(join(here, '..', 'start.mjs'));
    for (let time = 0; time < times; time++) {
      // Taking turns spreads a slow spell of the computer over both lists.
      starts.tavro.push(await timeStart(join(here, '..', 'start.mjs')));
      starts.bare.push(await timeStart(join(here, 'bareServer.mjs')));
    }
  } finally {
    rmSync(folder, { recursive: true, force: true });
  }
  // Of 5 sorted times the third, of 4 also the third.
  const middle = list => list.sort((a, b) => a - b)[Math.floor(list.length / 2)];
  return { tavro: middle(starts.tavro), bare: middle(starts.bare) };
}
