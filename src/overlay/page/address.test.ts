import { expect, test } from 'vitest';
import { overlayHello, readAddress } from './address';

const long = 'p_0123456789012345678901234567890123456789';

test.each([
  ['/live/portrait/overlay.html', { orientation: 'portrait' }],
  ['/live/Landscape/overlay.html?scene=', { orientation: 'landscape' }],
  [
    `/live/landscape/overlay.html?scene=${long}`,
    { orientation: 'landscape', link: `scene-${long.slice(0, 30)}` },
  ],
  ['/w/Top-Gifts/overlay.html/', { orientation: 'portrait', link: 'Top-Gifts' }],
  ['/W/landscape?scene=p', { orientation: 'portrait', link: 'landscape' }],
  ['/DOCK', { orientation: 'portrait', link: 'dock' }],
  ['/dock/overlay.html/?scene=p', { orientation: 'portrait', link: 'dock' }],
  ['/w/two/keys', { orientation: 'portrait' }],
])('%s', (path, hello) => {
  const address = readAddress(new URL(path, 'http://localhost'));
  expect(overlayHello(address)).toEqual({ t: 'hello', role: 'overlay', ...hello });
  expect(address.scene === long).toBe(path.includes(long));
});
