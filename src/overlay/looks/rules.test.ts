/*
 * Checks the look functions through the folder's index: bare settings go in, and a resolved glow,
 * a panel, attributes or a finished style text come out. The expected numbers follow from the
 * layer tables and from the ranges that values are held to, so changing either breaks them here.
 * The glow registry is module state with no way to unregister, so a kind registered in one test
 * stays registered for those that run after it.
 */
import { describe, expect, it, vi } from 'vitest';
import type { LookStyleId } from '@/core/model/data/appData';
import type { WidgetKind, WidgetSettings } from '@/core/model/widgets/widget';
import {
  glowLayers,
  glowLayersKey,
  glowMargin,
  glowRegistryVersion,
  glowTextShadow,
  hasCustomGlow,
  lookSettings,
  panelLook,
  registerGlow,
  resolveGlow,
  subscribeGlowRegistry,
  widgetLook,
} from '.';

/**
 * Passes `settings` on as the same object, which the tests of identity below rely on. The default
 * kind `text` is one of the plain kinds, so a profile's style can give it a card.
 */
const widget = (settings: WidgetSettings, kind: WidgetKind = 'text') => ({ kind, settings });
const on = { 'lk.glowOn': true };

describe('settings of older versions', () => {
  // Each row holds a title, the kind, the older settings and what they become. In the first, 140.4
  // is held to 100 and the size '7' to 3; in the chat row 'red' is no hex colour, so the default
  // glow colour takes its place.
  it.each<[string, WidgetKind, WidgetSettings, WidgetSettings]>([
    [
      'a leaderboard that glowed on text and faces',
      'leaderboard',
      { glow: 'neon', glowEnabled: true, glowColor: '#112233', glowIntensity: 140.4, glowSize: '7' },
      {
        'lk.glowOn': true,
        'lk.glow': 'neon',
        'lk.glowTarget': 'both',
        'lk.glowColor': '#112233',
        'lk.glowMode': 'custom',
        'lk.glowAmt': 100,
        'lk.glowSize': 3,
      },
    ],
    [
      'a leaderboard that glowed on faces alone',
      'leaderboard',
      { glow: 'auto', glowEnabled: true },
      { 'lk.glowOn': true, 'lk.glowTarget': 'art' },
    ],
    [
      'a goal without a glow',
      'goal',
      { glow: 0 },
      { 'lk.glowOn': false, 'lk.glowAmt': 0, 'lk.glowTarget': 'art' },
    ],
    [
      'an actions slider, which kept a colour',
      'actionsSlider',
      { glow: '#ff3d2e' },
      { 'lk.glowOn': true, 'lk.glowColor': '#ff3d2e', 'lk.glowMode': 'custom', 'lk.glowTarget': 'art' },
    ],
    [
      'any other widget with a style',
      'chat',
      { glow: 'soft', glowColor: 'red' },
      {
        'lk.glowOn': true,
        'lk.glow': 'soft',
        'lk.glowTarget': 'text',
        'lk.glowColor': '#47b8ff',
        'lk.glowMode': 'custom',
      },
    ],
    ['any other widget without', 'chat', { glow: 'none' }, { 'lk.glowOn': false }],
  ])('%s', (_, kind, older, carried) => {
    // `title` stands for any key that isn't an older glow key and must pass through, while an
    // older key left in the result would fail the comparison.
    expect(lookSettings(widget({ title: 'x', ...older }, kind))).toEqual({
      title: 'x',
      ...carried,
      'lk.v': 2,
    });
  });

  it('never come before what was chosen since, and are read once for each record', () => {
    // Carried over alone, a style together with `glowEnabled` would give the target 'both'; the
    // stored 'text' wins because kept keys are spread after the carried ones.
    const settings = { glow: 'neon', glowEnabled: true, 'lk.glowTarget': 'text' };
    const result = lookSettings(widget(settings, 'leaderboard'));
    expect(result['lk.glowTarget']).toBe('text');
    // The cache is keyed by the settings object, so a new widget around the same settings gets the
    // identical result.
    expect(lookSettings(widget(settings, 'leaderboard'))).toBe(result);
    // Version 2 returns the settings untouched, even with an older key still among them.
    const current = { 'lk.v': 2, glow: 'neon' };
    expect(lookSettings(widget(current))).toBe(current);
  });
});

it('holds every value to its range', () => {
  const opacity = (bgOpacity: unknown) => panelLook(widget({ bgOpacity })).bgOpacity;
  // Text that is no number, and `true`, fall back to the card's opacity, which is 0 here as no
  // style is given.
  expect(['40', 150, -5, 'much', true].map(opacity)).toEqual([40, 100, 0, 0, 0]);
  const amount = (amt: unknown) => resolveGlow(widget({ 'lk.glowAmt': amt })).amt;
  expect(['', true, '35', 400].map(amount)).toEqual([60, 60, 35, 100]);
  const size = (value: unknown) => resolveGlow(widget({ 'lk.glowSize': value })).size;
  expect([0.2, 7, ''].map(size)).toEqual([0.5, 3, 1]);
  // A colour goes into style texts: nothing but six digits may pass.
  expect(panelLook(widget({ textColor: '#fff;color:red', bgColor: '#FFF' }))).toEqual({
    bgOpacity: 0,
    bgColor: '#0a0d12',
    textColor: '',
  });
});

it('keeps room for the glow of a widget that stands alone', () => {
  const margin = (style: string, size = 1) =>
    glowMargin(widget({ ...on, 'lk.glow': style, 'lk.glowSize': size }));
  expect(glowMargin(widget({}))).toBe(24);
  // A larger size widens the margin: `soft` at 1.5 needs 31, more than `neon` at size 1.
  expect([margin('strong'), margin('neon'), margin('soft', 1.5)]).toEqual([34, 26, 31]);
  // `strong` at size 3 stops at 36, while `outline` and `shadow` need no more than the 24 of a
  // widget without a glow.
  expect([margin('strong', 3), margin('outline'), margin('shadow')]).toEqual([36, 24, 24]);
});

it('tells what tone texts must stay readable on: that of the panel, or through a sheer one the video', () => {
  const tone = (settings: Record<string, unknown>) => widgetLook(widget(settings)).attrs['data-panel-tone'];
  expect(tone({ bgOpacity: 80 })).toBe('dark');
  expect(tone({ bgOpacity: 80, bgColor: '#fff2dd' })).toBe('light');
  // The same light colour that counts as light at 80 counts as dark at 35, since the video shows
  // through.
  expect(tone({ bgOpacity: 35, bgColor: '#fff2dd' })).toBe('dark');
  expect(tone({ bgOpacity: 0 })).toBeUndefined();
});

it('lets the card of a design vanish for a sheer panel, and keeps it until the streamer has chosen one', () => {
  const sheer = (settings: WidgetSettings, style?: LookStyleId) =>
    widgetLook(widget(settings), null, style).attrs['data-sheer'];
  const chosen = [0, 20, 50].map(bgOpacity => sheer({ bgOpacity }));
  expect([sheer({}), ...chosen]).toEqual([undefined, '0', '20', undefined]);
  // Chosen once, and given back.
  expect(sheer({ bgOpacity: '' })).toBeUndefined();
  // `glass` has no entry among the cards, so the design keeps its own; `clean` has one with
  // opacity 0, which counts as a chosen, sheer panel.
  expect([sheer({}, 'glass'), sheer({}, 'clean')]).toEqual([undefined, '0']);
});

it("gives a plain widget the card of its profile's style until it has a panel of its own", () => {
  // An undefined `kind` makes `widget` use its default, `text`.
  const tone = (style: LookStyleId, settings = {}, kind?: WidgetKind) =>
    widgetLook(widget(settings, kind), null, style).attrs['data-panel-tone'];
  const styles: LookStyleId[] = ['glass', 'clean', 'solid', 'neon', 'light'];
  expect(styles.map(style => tone(style))).toEqual([undefined, undefined, 'dark', 'dark', 'light']);
  // An opacity of 0 is a set value, unlike an empty one, so it beats the 95 of the `light` card.
  expect(tone('light', { bgOpacity: 0 })).toBeUndefined();
  expect(tone('light', { bgOpacity: 80, bgColor: '#102030' })).toBe('dark');
  // Its cards are red and blue.
  expect(tone('light', {}, 'teams')).toBeUndefined();
});

describe('the glow of a design', () => {
  it('shows on open widgets as soon as their kind registers it', () => {
    const listener = vi.fn();
    const unsubscribe = subscribeGlowRegistry(listener);
    const before = glowRegistryVersion();
    // Takes the colour from the settings, so the check below also proves that the widget's own
    // settings reach the registered function.
    registerGlow('wheel', settings => ({ on: true, style: 'neon', color: String(settings['theme']) }));
    expect(listener).toHaveBeenCalledOnce();
    expect(glowRegistryVersion()).toBe(before + 1);
    unsubscribe();
    const look = widgetLook(widget({ theme: '#123456' }, 'wheel'), '#ffffff');
    expect(look.glow).toMatchObject({ on: true, style: 'neon', colors: ['#123456'] });
    expect(look.attrs).toMatchObject({ 'data-gl': 'neon', 'data-gl-target': 'both', 'data-bare': 'true' });
  });

  it('leaves the drawn elements alone where the design draws its own', () => {
    const intrinsic = { on: true, intrinsic: true, style: 'strong' } as const;
    // Without `intrinsic`, `theme` would take on the default's style; here it has to stay `theme`,
    // for which `glowLayers` returns no layers.
    expect(resolveGlow(widget({ 'lk.glow': 'theme' }), intrinsic).style).toBe('theme');
    expect(glowLayers(resolveGlow(widget({}), intrinsic))).toEqual([]);
    expect(resolveGlow(widget({ 'lk.glow': 'outline' }), intrinsic).style).toBe('outline');
  });

  it('gives way to the gift, then the accent, in the mode that follows the gift', () => {
    // The arguments run accent, then gift; leaving them out from the right walks down the order of
    // fallbacks to the design's colour.
    const colors = (accent?: string, gift?: string) =>
      resolveGlow(widget({ 'lk.glowMode': 'gift' }), { color: '#111111' }, accent, gift).colors;
    expect([colors('#222222', '#333333'), colors('#222222'), colors()]).toEqual([
      ['#333333'],
      ['#222222'],
      ['#111111'],
    ]);
  });
});

it('saturates above strength 60 and scales lengths with the size', () => {
  const shadow = (amt: number) =>
    glowTextShadow(
      resolveGlow(widget({ ...on, 'lk.glowAmt': amt, 'lk.glowSize': 1.25, 'lk.glowColor': '#010203' })),
    );
  // Strength 30 halves the alphas of `soft`, 0.9 to 0.45 and 0.55 to 0.275, and size 1.25 turns
  // the blurs 4 and 10 into 5 and 12.5. The stored '#010203' doesn't show, because the mode isn't
  // `custom`.
  expect(shadow(30)).toBe(
    '0 0 calc(var(--u) * 5) rgb(71 184 255 / 0.45), 0 0 calc(var(--u) * 12.5) rgb(71 184 255 / 0.275)',
  );
  // 0.9 × 100 / 60 is 1.5, which `withAlpha` holds to 1.
  expect(shadow(100)).toContain('rgb(71 184 255 / 1)');
});

it('gives canvases the sprite’s own colour while the design decides, and a key that tells layers apart', () => {
  const layers = glowLayers(resolveGlow(widget({ ...on, 'lk.glow': 'shadow', 'lk.glowSize': 2 })));
  // Size 2 doubles the blur 0.1 and the drop 0.05; a shadow stays black even in the mode `theme`.
  expect(glowLayersKey(layers)).toBe('#000000:0.85:0.200:0.100');
  // At half strength 0.8 becomes 0.40 and 0.45 becomes 0.225, which the key rounds to 0.23.
  expect(glowLayersKey(glowLayers(resolveGlow(widget({ ...on, 'lk.glowAmt': 30 }))))).toBe(
    'self:0.40:0.120:0.000;self:0.23:0.240:0.000',
  );
});

it('knows a glow that the streamer changed', () => {
  // Being switched on, or holding values equal to the defaults or empty, doesn't count as a
  // change.
  expect(hasCustomGlow(widget({ ...on, 'lk.glowSize': 1, 'lk.glowAnim': '', 'lk.glow': 'theme' }))).toBe(
    false,
  );
  expect(hasCustomGlow(widget({ 'lk.glowSize': 1.2 }))).toBe(true);
});
