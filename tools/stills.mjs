// Checks widgets as the stills flow does: node tools/stills.mjs timer chat [--old] [--pictures FOLDER]
// `npm run dev` has to run; TAVRO_PORT is its port. Without a name it checks every widget that is made. With `--old` it
// builds the gallery, and draws them in the Chromium of an older OBS, too; `--pictures` keeps what both have drawn.
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { parseArgs } from 'node:util';
import { fetchOldChromium, findOldChromium } from './oldChromium.mjs';
import { checkStills } from './stills/check.mjs';
import { madeKinds, serveGallery } from './stills/gallery.mjs';

const options = { old: { type: 'boolean' }, pictures: { type: 'string' } };
const { values, positionals } = parseArgs({ allowPositionals: true, options });
const { old, pictures } = values;
const host = `http://localhost:${process.env.TAVRO_PORT || 4410}/`;
const made = madeKinds();
const kinds = positionals.length ? positionals : made;

async function checkOld() {
  fetchOldChromium();
  const folder = mkdtempSync(join(tmpdir(), 'tavro-gallery-'));
  const gallery = await serveGallery(host, folder);
  try {
    return await checkStills(gallery.address, kinds, { oldChromium: findOldChromium(), pictures });
  } finally {
    await gallery.close();
    rmSync(folder, { recursive: true });
  }
}

let faults = kinds
  .filter(kind => !made.includes(kind))
  .map(kind => `There is no widget "${kind}"; its folder needs a kind.ts that names a view.`);
if (!faults.length)
  faults = old ? await checkOld() : await checkStills(`${host}gallery.html`, kinds, { pictures });
for (const fault of faults) console.error(fault);
console.log(faults.length ? `Faults: ${faults.length}` : 'No fault found');
process.exitCode = faults.length ? 1 : 0;
