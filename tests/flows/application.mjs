import { mkdtempSync, rmSync } from 'node:fs';
import { register } from 'node:module';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import { constants, runInThisContext } from 'node:vm';
import { expect, onTestFinished } from 'vitest';
import { buildFolder } from '../../tools/buildMark.mjs';

/** Node's own: the test runner's would load the built application as if it were a source. */
const load = runInThisContext('path => import(path)', {
  importModuleDynamically: constants.USE_MAIN_CONTEXT_DEFAULT_LOADER,
});

/**
 * Runs the application window in this process, on a data folder of its own, until it is visible. That can be done once
 * in a file. `room` stands in for TikTok, `program` is the folder of the application.
 */
export async function startApplication({
  room = 'http://127.0.0.1:9',
  program = join(buildFolder, 'desktop'),
} = {}) {
  const folder = mkdtempSync(join(tmpdir(), 'tavro-'));
  onTestFinished(() => rmSync(folder, { recursive: true, force: true }));
  const application = pathToFileURL(join(program, 'loader.mjs')).href;
  const standIn = new URL('electronStandIn.mjs', import.meta.url).href;
  Object.assign(process.env, {
    TAVRO_PORT: '0',
    TAVRO_NETWORK: '0',
    TAVRO_DATA: folder,
    TAVRO_ROOM: room,
    TAVRO_TEST_APPLICATION: application,
  });
  const hook = `export const resolve = (name, context, next) =>
    name === 'electron' ? { url: '${standIn}', shortCircuit: true } : next(name, context);`;
  register(`data:text/javascript,${encodeURIComponent(hook)}`);

  const { desk, ended } = await load(standIn);
  await load(application);
  await expect.poll(() => desk.window?.visible, { timeout: 60_000 }).toBe(true);
  return { desk, ended, folder };
}
