// @vitest-environment happy-dom
import type { Object3D, Scene } from 'three';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { resolveGlow } from '@/overlay/looks';
import { fakeCanvas } from '@/overlay/physics/testing/fakeCanvas';
import { FireworksEngine } from './FireworksEngine';
import { type FireworksOptions, fireworksOptions } from './settings';

const drawn = vi.hoisted(() => ({ frames: 0, scene: null as Scene | null, released: 0 }));

vi.mock('three', async load => ({
  ...(await load<typeof import('three')>()),
  /** Notes what it is to draw. */
  WebGLRenderer: class {
    debug = {};
    setClearColor() {}
    setPixelRatio() {}
    setSize() {}
    forceContextLoss() {
      drawn.released++;
    }
    dispose() {}
    render(scene: Scene) {
      drawn.frames++;
      drawn.scene = scene;
    }
  },
}));

/** Some pictures never come. */
class Picture {
  src = '';
  naturalWidth = 64;
  naturalHeight = 64;
  decode = () => (this.src.includes('never') ? new Promise(() => {}) : Promise.resolve());
}

let page: ReturnType<typeof fakeCanvas>;
let engine: FireworksEngine;
let hidden = false;

const usual = fireworksOptions({}, resolveGlow({ kind: 'fireworks', settings: {} }));
const begin = (settings: Partial<FireworksOptions> = {}) => {
  engine = new FireworksEngine(page.canvas, { ...usual, enableSound: false, ...settings });
  engine.resize({ w: 1080, h: 1920, ratio: 1, unit: 3 });
};
const inSky = (depth: number) =>
  drawn.scene?.children.filter(({ position }: Object3D) => position.z === depth).length ?? 0;
/** How many rockets and how many bursts there are. */
const sky = () => [inSky(100), inSky(150)];
const hide = (now: boolean) => {
  hidden = now;
  document.dispatchEvent(new Event('visibilitychange'));
};

beforeEach(() => {
  page = fakeCanvas();
  vi.stubGlobal('Image', Picture);
  vi.spyOn(document, 'hidden', 'get').mockImplementation(() => hidden);
  Object.assign(drawn, { frames: 0, scene: null, released: 0 });
});
afterEach(() => {
  engine.dispose();
  hide(false);
  page.remove();
});

test('fireworks start one after another, and no more than may be seen at once', async () => {
  begin({ rocketSpeed: 0.1 });
  for (const gifterName of ['Noa', 'Dan', 'Lia']) engine.launch({ gifterName });
  await page.pass(100);
  expect(sky()).toEqual([1, 0]);
  await page.pass(650);
  expect(sky()).toEqual([2, 0]);
  await page.pass(1500);
  expect(sky()).toEqual([2, 0]);
  await page.pass(1500);
  expect(sky()).toEqual([0, 2]);
});

test('a gift stays for its time, for a moment while others wait, and the sky is then left alone', async () => {
  begin({ rocketSpeed: 1, maxAtOnce: 1, displayDuration: 30 });
  engine.launch({ gifterName: 'Noa', giftImageUrl: '/rose.png' });
  await page.pass(20_000);
  expect([sky(), page.isSeen()]).toEqual([[0, 1], true]);
  engine.launch({ gifterName: 'Dan' });
  await page.pass(300);
  expect(sky()).toEqual([1, 1]);
  await page.pass(3000);
  expect(sky()).toEqual([0, 1]);
  await page.pass(40_000);
  expect(sky()).toEqual([0, 0]);
  const { frames } = drawn;
  await page.pass(60_000);
  expect([drawn.frames, page.isSeen()]).toEqual([frames, false]);
  engine.launch({ gifterName: 'Lia' });
  await page.pass(100);
  expect(page.isSeen()).toBe(true);
});

test('a picture that never comes keeps nobody waiting for long', async () => {
  begin({ rocketSpeed: 1, maxAtOnce: 1, displayDuration: 1 });
  engine.launch({ gifterName: 'Noa', giftImageUrl: '/never.png', profilePictureUrl: '/never-too.png' });
  engine.launch({ gifterName: 'Dan' });
  await page.pass(9000);
  expect(sky()).toEqual([0, 1]);
  await page.pass(2200);
  expect(inSky(100) + inSky(150)).toBe(2);
});

test('the graphics card gets everything back a moment after the end, and nothing is drawn till then', async () => {
  begin({ rocketSpeed: 1 });
  engine.launch({ gifterName: 'Noa' });
  await page.pass(1500);
  engine.dispose();
  const { frames } = drawn;
  expect(drawn.released).toBe(0);
  await page.pass(2000);
  expect([drawn.released, drawn.frames, ...sky()]).toEqual([1, frames, 0, 0]);
});

test('what happens while the page is hidden is never shown, nor what was under way long ago', async () => {
  begin({ rocketSpeed: 1 });
  engine.launch({ gifterName: 'Noa' });
  await page.pass(1000);
  hide(true);
  engine.launch({ gifterName: 'Dan' });
  const { frames } = drawn;
  await page.pass(3000);
  expect(drawn.frames).toBe(frames);
  hide(false);
  await page.pass(100);
  expect(sky()).toEqual([0, 1]);

  hide(true);
  await page.pass(600_000);
  hide(false);
  await page.pass(100);
  expect(sky()).toEqual([0, 0]);
});
