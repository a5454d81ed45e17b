// npm start: brings everything up to date, then runs the host. TAVRO_PORT, TAVRO_DATA and TAVRO_OPEN=0 are its
// settings; TAVRO_BUILD names another folder for the build.
import { existsSync } from 'node:fs';
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import { buildFolder } from './buildMark.mjs';
import { build, checkNode, install, NotReady } from './ready.mjs';

const host = join(buildFolder, 'host', 'main.js');

/** Whether the program runs from this build: then it is only opened, and its pages must stay as they are. */
async function isRunning() {
  if (!existsSync(host)) return false;
  try {
    const answer = await fetch(`http://localhost:${process.env.TAVRO_PORT || 4410}/build.json`);
    return typeof (await answer.json()).build === 'string';
  } catch {
    return false;
  }
}

try {
  checkNode();
  if (!(await isRunning())) {
    install();
    build();
  }
  await import(pathToFileURL(host).href).catch(error => {
    // Windows comes without a library that the database needs; many programs bring it, so most computers have it.
    if (process.platform !== 'win32' || error.code !== 'ERR_DLOPEN_FAILED') throw error;
    console.error(
      'Windows lacks the "Visual C++ Redistributable". Install it from https://aka.ms/vs/17/release/vc_redist.x64.exe and start TAVRO again.',
    );
    // At once, or Node would add where the library was asked for.
    process.exit(1);
  });
} catch (error) {
  if (!(error instanceof NotReady)) throw error;
  console.error(error.message);
  process.exitCode = 1;
}
