/*
 * Plays a packed animation from the program's data folder with the real player component and looks
 * at single pixels of a screenshot. Then it takes the player away and checks that the video has
 * let go of its source and the canvas of its WebGL context. The animation's files must be in the
 * folder before the player's script loads, as that script asks for the list at once.
 */
import { copyFileSync, mkdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { PNG } from 'pngjs';
import { expect, test } from 'vitest';
import { bundled } from './bundled.mjs';
import { startTavro } from './tavro.mjs';

const source = join(import.meta.dirname, '../../src');

/** Puts the player alone on a page: `show()` plays the animation once, `hide()` takes it away. */
const player = `
  import { createElement } from 'react';
  import { createRoot } from 'react-dom/client';
  import { AlphaVideo, loadTiktokAnims } from '@/overlay/giftAnims';
  const root = createRoot(document.body);
  const [anim] = (await loadTiktokAnims()).values();
  const style = { position: 'fixed', inset: 0, width: 160, height: 256 };
  window.show = () => new Promise(end => root.render(createElement(AlphaVideo, { anim, style, onEnd: end })));
  window.hide = () => root.render(null);
`;

test('a packed animation is drawn with its transparency, and gives its decoder and graphics memory back', async () => {
  const tavro = await startTavro();
  const folder = join(tavro.folder, 'giftAnims', 'b2'.repeat(16));
  mkdirSync(folder, { recursive: true });
  copyFileSync(join(source, 'overlay/giftAnims/testing/packed.webm'), join(folder, 'packed.webm'));
  // Each frame of the video is 160 wide: colours in the left 80, transparency in the right 80,
  // both as x, y, width, height.
  const anim = { w: 80, h: 128, videoW: 160, videoH: 128, rgb: [0, 0, 80, 128], alpha: [80, 0, 80, 128] };
  writeFileSync(join(folder, 'packed.json'), JSON.stringify(anim));

  // A page without a program, which would miss what is replaced here.
  const page = await tavro.open('/build.json', { width: 160, height: 256, painted: true });
  await page.setContent('<style>html { background: #0a0 }</style>');
  // Comes after `setContent`, which replaces the whole document.
  await page.addScriptTag({ type: 'module', content: (await bundled(player)).script });
  await page.waitForFunction('window.show');
  // Ends with the animation, so the picture holds what stays on the canvas.
  await page.evaluate('show()');

  const picture = PNG.sync.read(await page.screenshot());
  // Four bytes a pixel, 160 pixels a row; the fourth byte, alpha, is left out.
  const at = (x, y) => [...picture.data.subarray(4 * (y * 160 + x), 4 * (y * 160 + x) + 3)];
  // An ellipse, orange above and blue below; around it the page shows.
  const near = ([red, green, blue]) => [red, green, blue].map(channel => Math.round(channel / 64));
  // Steps of 64 forgive what video compression changes: the ground's green of 170 gives 3, a full
  // 255 gives 4.
  expect([at(80, 80), at(80, 176), at(4, 4), at(155, 250)].map(near)).toEqual([
    [4, 2, 0],
    [1, 2, 4],
    [0, 3, 0],
    [0, 3, 0],
  ]);

  await page.evaluate(() => {
    // Both are fetched before `hide()`, since the document no longer has them afterwards.
    const [video, canvas] = [document.querySelector('video'), document.querySelector('canvas')];
    window.left = () => [video.getAttribute('src'), canvas.getContext('webgl').isContextLost()];
    window.hide();
  });
  // React may unmount a little later than it is told to.
  await expect.poll(() => page.evaluate('left()')).toEqual([null, true]);
});
