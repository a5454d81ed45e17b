import { expect, test } from 'vitest';
import { checkStills, madeKinds } from '../../tools/stills/check.mjs';
import { startGallery } from './gallery.mjs';
import { startTavro } from './tavro.mjs';

/** `TAVRO_KINDS=timer,chat` checks these alone. */
const kinds = process.env.TAVRO_KINDS?.split(',') ?? madeKinds();

test(
  'all widgets are drawn without an error, and a still is the same whenever it is opened',
  async () => {
    const tavro = await startTavro();
    expect(await checkStills(await startGallery(tavro), kinds)).toEqual([]);
  },
  60_000 + 10_000 * kinds.length,
);
