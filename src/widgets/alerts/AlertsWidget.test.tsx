// @vitest-environment happy-dom
import { act } from 'react';
import { createRoot, type Root } from 'react-dom/client';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { LiveAlert } from '@/core/model/events/events';
import { newWidget } from '@/core/model/widgets/newWidget';
import type { WidgetSettings } from '@/core/model/widgets/widget';
import { pageAudio } from '@/core/sound/pageAudio';
import { resolveGlow } from '@/overlay/looks';
import { silenceStages } from '@/overlay/stage/stageAudio';
import type { WidgetViewProps } from '@/overlay/widgetContract';
import AlertsWidget from './AlertsWidget';

let root: Root;
/**
 * The props of the last draw, kept so that a test names only what changes.
 */
let props: WidgetViewProps;

const draw = (change: Partial<WidgetViewProps> = {}) => {
  // Changes add up from draw to draw; hear depends on this, as it puts new alerts in front of the
  // feed that is already there.
  props = { ...props, ...change };
  return act(() => root.render(<AlertsWidget {...props} />));
};
/** In steps, for a timer may start another one only once React has drawn. */
function pass(ms: number) {
  // pass(4999) makes 49 steps of 100 ms and one of 99, each in its own act, so timers set by an
  // effect in one step can run in the next.
  for (let left = ms; left > 0; left -= 100) act(() => vi.advanceTimersByTime(Math.min(100, left)));
}

/**
 * The settings lie over those of a new widget, not over the last draw's, so withSettings({}) goes
 * back to the defaults.
 */
const withSettings = (settings: WidgetSettings) => {
  const widget = newWidget('alerts');
  return { widget: { ...widget, settings: { ...widget.settings, ...settings } } };
};
/**
 * The defaults describe a common gift, which stays five seconds. The name is also the viewer's id,
 * so two gifts of the same name and text count as repeats.
 */
const gift = (id: number, name: string, text = 'Rose ×5', coins = 5): LiveAlert => ({
  id,
  kind: 'gift',
  user: { id: name, name, avatar: '' },
  text,
  coins,
});
/** What has come since the last time, in its order. */
const hear = (...alerts: LiveAlert[]) => draw({ feed: [...alerts.reverse(), ...props.feed] });

/** The sentences on screen, those that are leaving too; the newest comes last. */
const sentences = () => [...document.querySelectorAll('.al-line')].map(({ textContent }) => textContent);
const names = () =>
  [...document.querySelectorAll('[data-token="name"]')].map(({ textContent }) => textContent);
/**
 * Counts cards that are leaving as well, since they stay in the document until their exit ends.
 */
const count = (selector: string) => document.querySelectorAll(selector).length;

beforeEach(() => {
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);
  vi.useFakeTimers();
  document.body.innerHTML = '<div></div>';
  root = createRoot(document.body.firstElementChild!);
  const set = withSettings({});
  const glow = resolveGlow(set.widget);
  // The feed already holds an alert before the first draw, so a widget that replayed history would
  // show Old.
  props = { ...set, glow, feed: [gift(7, 'Old')], preview: false } as unknown as WidgetViewProps;
  vi.spyOn(pageAudio, 'playSound').mockReturnValue();
});
afterEach(() => {
  act(() => root.unmount());
  vi.useRealTimers();
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
});

test('shows what happens from now on, for as long as it may stay', () => {
  draw();
  expect(document.body.textContent).toBe('');
  hear(gift(8, 'Noa'), gift(9, 'נועה'));
  expect(names()).toEqual(['Noa', 'נועה']);
  expect(sentences()[0]).toMatch(/^Noa .+ Rose ×5$/);
  // A common card stays 5000 ms, so at 4999 both are still due. At 5009 their time is over, yet
  // they remain for the exit.
  pass(4999);
  expect(names()).toHaveLength(2);
  // Its exit still plays.
  pass(10);
  expect(names()).toHaveLength(2);
  pass(1000);
  expect(document.body.textContent).toBe('');
  // An empty queue must leave no timer running.
  expect(vi.getTimerCount()).toBe(0);
});

test('a sentence runs the way of its own words, whatever the names are', () => {
  draw(withSettings({ 'ev.gift.text': '{name} sent {count}' }));
  hear(gift(8, 'נועה'));
  draw(withSettings({}));
  // The first card came under the English sentence, but both are drawn with the current template,
  // so both run right to left.
  hear(gift(9, 'Noa'));
  expect([...document.querySelectorAll('.al-line')].map(line => line.getAttribute('dir'))).toEqual([
    'rtl',
    'rtl',
  ]);
  draw(withSettings({ 'ev.gift.text': '{name} sent {count}' }));
  expect(document.querySelector('.al-line')?.getAttribute('dir')).toBe('ltr');
});

test('a repeat grows the card that is there and plays its sparks again', () => {
  draw();
  hear(gift(8, 'Noa', 'Rose ×100', 100));
  const sparks = document.querySelector('.al-sparks');
  pass(3000);
  // 3000 ms is within the 4000 that a repeat may take. The counts add up to 200 and the coins to
  // 100 + 12,245 = 12,345, shown as 12.3K, which lifts the card from epic to mythic.
  hear(gift(9, 'Noa', 'Rose ×100', 12_245));
  expect(sentences()).toHaveLength(1);
  expect(sentences()[0]).toContain('×200');
  expect(document.querySelector('.al-coins')?.textContent).toBe('12.3K');
  // A new element is what starts the animation over; the same one would keep its finished sparks.
  expect(document.querySelector('.al-sparks')).not.toBe(sparks);
  expect([count('.al-sparks i'), count('.mo-confetti i')]).toEqual([14, 26]);
});

test('a great gift behind another card has its moment when it comes to the front', () => {
  draw();
  hear(gift(8, 'Noa', 'Lion ×1', 29_999), gift(9, 'Dana'));
  expect([names().length, count('.al-sparks, .mo-confetti')]).toEqual([2, 0]);
  // Dana's common card is over after 5 seconds and its exit has played by now, while the mythic
  // one stays 5 + 4 = 9 and is left in front.
  pass(6000);
  expect([names(), count('.al-sparks, .mo-confetti')]).toEqual([['Noa'], 2]);
});

test('a newer card that leaves first doesn’t move the older one, which would play its celebration again', () => {
  draw();
  hear(gift(8, 'Noa', 'Lion ×1', 29_999), gift(9, 'Dana'));
  pass(5100);
  // Dana is already leaving but keeps her place after Noa in the document. Moving Noa's element
  // would restart its animations.
  expect(names()).toEqual(['Noa', 'Dana']);
  pass(1000);
  expect(names()).toEqual(['Noa']);
});

test('stop clears the screen at once, also of what waits, and the next alert shows', () => {
  draw({ stopAt: 1 });
  hear(...[8, 9, 10, 11, 12].map(id => gift(id, `Viewer ${id}`)));
  expect(names()).toHaveLength(3);
  draw({ stopAt: 2 });
  expect(document.body.textContent).toBe('');
  // Three cards were on screen and two in line. Had stop kept the line, those two would have shown
  // up during this time.
  pass(10_000);
  expect(document.body.textContent).toBe('');
  hear(gift(13, 'Noa'));
  expect(names()).toEqual(['Noa']);
});

test('a scene that comes on air with an alert shows it, and nothing that waits behind it', () => {
  draw();
  const hidden = vi.spyOn(document, 'hidden', 'get');
  const hide = (isHidden: boolean) => {
    // The value changes before the event goes out, so a listener that reads document.hidden sees
    // the new state.
    hidden.mockReturnValue(isHidden);
    act(() => void document.dispatchEvent(new Event('visibilitychange')));
  };
  hide(true);
  pass(11_000);
  hear(...[8, 9, 10, 11, 12].map(id => gift(id, `Viewer ${id}`)));
  pass(500);
  hide(false);
  expect(names()).toHaveLength(3);
  pass(10_000);
  expect(names()).toEqual([]);
});

test('a demo obeys the settings, and two at once get along', () => {
  const error = vi.spyOn(console, 'error');
  // Without a cooldown for shares, the second demo's share isn't dropped for coming right after
  // the first one's; the usual cooldown is five seconds.
  draw({ ...withSettings({ gifts: false, 'ev.share.cool': 0 }), demoAt: 5000 });
  expect(count('.al-card')).toBe(0);
  draw({ demoAt: 6100 });
  // The gifts of the demo are missing because that kind is switched off.
  expect([...document.querySelectorAll('.al-card')].map(card => card.getAttribute('data-kind'))).toEqual([
    'follow',
    'share',
  ]);
  draw({ demoAt: 6900 });
  pass(2300);
  expect(count('.al-card')).toBeGreaterThan(1);
  pass(20_000);
  expect(count('.al-card')).toBe(0);
  // React reports duplicate keys through console.error, and cards are keyed by their id, so two
  // demos that gave out the same ids would be noticed here.
  expect(error).not.toHaveBeenCalled();
});

test('each card sounds once, in the stream alone, and not while sounds are switched off', () => {
  const sounds = withSettings({ 'ev.gift.sound': '/media/ding.mp3', 'ev.gift.vol': 0.3 });
  draw(sounds);
  hear(gift(8, 'Noa'), gift(9, 'Dana'));
  // Noa's second rose is counted into her card, so three alerts make two cards and two sounds.
  hear(gift(10, 'Noa'));
  expect(vi.mocked(pageAudio.playSound).mock.calls).toEqual([
    [{ url: '/media/ding.mp3', volume: 0.3 }],
    [{ url: '/media/ding.mp3', volume: 0.3 }],
  ]);
  pass(20_000);
  // Silence reaches beyond this widget, so it is lifted before the assertions, where a failure
  // could leave it on. The card must still appear without its sound.
  const soundAgain = silenceStages();
  hear(gift(11, 'Itay'));
  soundAgain();
  expect(names()).toEqual(['Itay']);
  draw({ preview: true });
  hear(gift(12, 'Itay'));
  expect(pageAudio.playSound).toHaveBeenCalledTimes(2);
});

test('an editor sees a sample until something happens', () => {
  draw({ preview: true });
  expect(count('[data-sample]')).toBe(1);
  // The sample stands still: no celebration and no transition.
  expect(count('.al-sparks, .mo-confetti, .al-sweep, [data-tr]')).toBe(0);
  hear(gift(8, 'Noa'));
  expect(names()).toEqual(['Noa']);
});

test('black letters turn white within an outline as dark as they are, and only there', () => {
  const outline = { theme: 'comic', 'lk.glowOn': true, 'lk.glow': 'outline' };
  const isDark = (look: WidgetSettings) => {
    const { widget } = withSettings({ ...outline, ...look });
    // The glow is a prop of its own and has to be resolved again from the changed widget. Preview
    // supplies the sample card, without which there would be no element to carry the mark.
    draw({ widget, glow: resolveGlow(widget), preview: true });
    return count('[data-dark-outline]') === 1;
  };
  expect(isDark({})).toBe(true);
  expect(isDark({ 'lk.glowMode': 'custom', 'lk.glowColor': '#1b1033' })).toBe(true);
  expect(isDark({ 'lk.glowMode': 'custom', 'lk.glowColor': '#ffe14d' })).toBe(false);
  // Every colour of the glow must be dark, and a rainbow has bright ones.
  expect(isDark({ 'lk.glowMode': 'rainbow' })).toBe(false);
  // An outline around the art leaves the letters without one, so they stay black.
  expect(isDark({ 'lk.glowTarget': 'art' })).toBe(false);
});
