// npm start: brings everything up to date, then runs the host. TAVRO_PORT, TAVRO_DATA and TAVRO_OPEN=0 are its
// settings; TAVRO_BUILD names another folder for the build.
import { existsSync } from 'node:fs';
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import { buildFolder } from './buildMark.mjs';
import { build, checkDatabase, command, install, isRunning } from './ready.mjs';

const host = join(buildFolder, 'host', 'main.js');

await command(async () => {
  if (!(await isRunning()) || !existsSync(host)) {
    install();
    build();
  }
  await checkDatabase();
  await import(pathToFileURL(host).href);
});
