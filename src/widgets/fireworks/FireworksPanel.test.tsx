// @vitest-environment happy-dom
import { expect, test } from 'vitest';
import { hostPanel } from '@/overlay/editing/testing/hostPanel';
import FireworksPanel from './FireworksPanel';

const open = (settings = {}) => hostPanel(props => <FireworksPanel {...props} />, 'fireworks', settings);

// 0.3 still counts as slow, and 0.35 is one slider step above it; 0.8 is already fast.
test.each([
  [0.3, 'איטי'],
  [0.35, 'רגיל'],
  [0.8, 'מהיר'],
])('a rocket of speed %s is called "%s"', async (rocketSpeed, word) => {
  const panel = await open({ rocketSpeed });
  expect(panel.find('מהירות הטיל')!.getAttribute('aria-valuetext')).toBe(word);
});

test('the name is written in one colour or in all, and loudness is stored as a share', async () => {
  const panel = await open();
  const color = () => panel.find('צבע השם')!.value;
  const isRainbow = () => panel.find('קשת צבעים מונפשת')!.getAttribute('aria-pressed');
  // With nothing stored the name is a rainbow, which a colour input can't show, so the input falls
  // back to white.
  expect([color(), isRainbow()]).toEqual(['#ffffff', 'true']);
  await panel.fill('צבע השם', '#12ab34');
  expect([color(), isRainbow()]).toEqual(['#12ab34', 'false']);
  await panel.press('קשת צבעים מונפשת');
  expect([color(), isRainbow()]).toEqual(['#ffffff', 'true']);
  await panel.fill('עוצמת הצליל', 35);
  await panel.press('הצג את שם השולח מתחת למתנה');
  expect(panel.find('צבע השם')).toBeNull();
  // The star marks writes that pass `true` as the third argument of `setSetting`: those of the
  // colour input and the volume slider, not those of the buttons.
  expect(panel.writes).toEqual(['textColor=#12ab34*', 'textColor=rainbow', 'volume=0.35*', 'showName=false']);
});
