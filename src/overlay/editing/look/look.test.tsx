// @vitest-environment happy-dom
import { act } from 'react';
import { createRoot, type Root } from 'react-dom/client';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import type { WidgetRecord, WidgetSettings } from '@/core/model/widget';
import { GlowLookLink } from './GlowLookLink';
import { useLookGlowJump } from './glowJump';
import { LookSettings } from './LookSettings';

let page: HTMLElement;
let root: Root;
let settings: WidgetSettings;
/** Every write, with an asterisk for the steps of one drag. */
let writes: string[];
const applyToAll = vi.fn();

function show(start: WidgetSettings, kind: WidgetRecord['kind'] = 'text') {
  settings = start;
  writes = [];
  const draw = () =>
    root.render(
      <LookSettings
        widget={{ kind, settings } as WidgetRecord}
        accent="#fe2c55"
        onApplyGlowToAll={applyToAll}
        setSetting={(key, value, continuous) => {
          writes.push(`${key}=${value}${continuous ? '*' : ''}`);
          settings = { ...settings, [key]: value };
          draw();
        }}
      />,
    );
  act(draw);
}
const named = (name: string) => page.querySelector<HTMLInputElement>(`[aria-label="${name}"]`)!;
const click = (element: HTMLElement) => act(() => element.click());
const link = (text: string) => [...page.querySelectorAll('button')].find(each => each.textContent === text);
const slide = (name: string, value: number) =>
  act(() => {
    const setValue = Object.getOwnPropertyDescriptor(HTMLInputElement.prototype, 'value')!.set!;
    setValue.call(named(name), String(value));
    named(name).dispatchEvent(new Event('input', { bubbles: true }));
  });

function Host({ show }: { show: () => void }) {
  useLookGlowJump(show);
  return <GlowLookLink />;
}

beforeEach(() => {
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);
  page = document.body.appendChild(document.createElement('div'));
  root = createRoot(page);
});
afterEach(() => {
  act(() => root.unmount());
  page.remove();
  vi.unstubAllGlobals();
});

it('shows the glow’s settings only while it glows', () => {
  show({});
  expect(page.textContent).toContain('זוהר כבוי');
  expect(named('עוצמת הזוהר')).toBeNull();
  click(named('זוהר'));
  expect(writes).toEqual(['lk.glowOn=true']);
  expect(named('עוצמת הזוהר').value).toBe('60');
});

it('takes a picked colour as the streamer’s own, or as the inner one of a gradient', () => {
  show({ 'lk.glowOn': true });
  click(named('כתום'));
  expect(writes).toEqual(['lk.glowColor=#ffb648*', 'lk.glowMode=custom*']);
  show({ 'lk.glowOn': true, 'lk.glowMode': 'gradient' });
  click(named('כתום'));
  expect(writes).toEqual(['lk.glowColor=#ffb648*']);
});

it('goes back to the design’s glow in one step', () => {
  show({ 'lk.glowOn': true, 'lk.glowColor': '#ffb648' });
  expect(link('חזרה לזוהר של העיצוב')).toBeUndefined();
  slide('גודל הזוהר', 300);
  expect(writes).toEqual(['lk.glowSize=3*']);
  writes = [];
  click(link('חזרה לזוהר של העיצוב')!);
  expect(writes).toEqual([
    'lk.glow=theme',
    'lk.glowMode=theme*',
    'lk.glowTarget=*',
    'lk.glowAmt=*',
    'lk.glowSize=1*',
    'lk.glowAnim=none*',
  ]);
  expect(settings).toMatchObject({ 'lk.glowOn': true, 'lk.glowColor': '#ffb648' });
});

it('shows and hands on the glow of an older version’s settings', () => {
  show({ glow: 'neon', glowEnabled: true, glowIntensity: 40, title: 'x' }, 'leaderboard');
  expect(named('עוצמת הזוהר').value).toBe('40');
  click(link('להחיל את הזוהר הזה על כל הרכיבים')!);
  expect(applyToAll).toHaveBeenCalledWith({
    'lk.glowOn': true,
    'lk.glow': 'neon',
    'lk.glowTarget': 'both',
    'lk.glowAmt': 40,
  });
});

it('asks the host of the look settings to show them', () => {
  const shown = vi.fn();
  act(() => root.render(<Host show={shown} />));
  click(page.querySelector('button')!);
  expect(shown).toHaveBeenCalledOnce();
});
