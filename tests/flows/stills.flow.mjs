/*
 * Serves a gallery of widgets from a running host and has their stills checked, for the kinds
 * named in the environment or else for all that the gallery knows, and expects an empty list of
 * complaints.
 */
import { join } from 'node:path';
import { expect, onTestFinished, test } from 'vitest';
import { findOldChromium } from '../../tools/oldChromium.mjs';
import { checkStills } from '../../tools/stills/check.mjs';
import { madeKinds, serveGallery } from '../../tools/stills/gallery.mjs';
import { startTavro } from './tavro.mjs';

/** `TAVRO_KINDS=timer,chat` checks these alone. */
const kinds = process.env.TAVRO_KINDS?.split(',') ?? madeKinds();

// The time allowed grows with the work: two kinds get 60 + 2 × 10 = 80 seconds.
test(
  'all widgets are drawn without an error, in the browser of an older OBS too, with room for all words, and a still is the same whenever it is opened',
  async () => {
    const tavro = await startTavro();
    const gallery = await serveGallery(tavro.address, join(tavro.folder, 'gallery'));
    onTestFinished(gallery.close);
    const options = { oldChromium: findOldChromium(), fits: true };
    expect(await checkStills(gallery.address, kinds, options)).toEqual([]);
  },
  60_000 + 10_000 * kinds.length,
);
