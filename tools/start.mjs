// npm start: brings everything up to date, then runs the host. TAVRO_PORT, TAVRO_DATA and TAVRO_OPEN=0 are its
// settings; TAVRO_BUILD names another folder for the build.
import { existsSync } from 'node:fs';
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import { buildFolder } from './buildMark.mjs';
import { build, checkDatabase, checkNode, install, isRunning, NotReady } from './ready.mjs';

const host = join(buildFolder, 'host', 'main.js');

try {
  checkNode();
  if (!existsSync(host) || !(await isRunning())) {
    install();
    build();
  }
  await checkDatabase();
  await import(pathToFileURL(host).href);
} catch (error) {
  if (!(error instanceof NotReady)) throw error;
  console.error(error.message);
  process.exitCode = 1;
}
