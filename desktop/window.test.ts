/*
 * Covers how the desktop window is placed and remembered, where addresses open, which failed loads
 * count, and how global keys are registered and reported. Electron is replaced by a
 * `globalShortcut` of two mocks, which the key tests share; each sets up the answers of `register`
 * that it needs.
 */
import { expect, test, vi } from 'vitest';
import { isDashboard, placeFor } from './addresses';
import { followKeys, globalKeys, listenTo } from './globalKeys';
import { load } from './load';
import { placeWindow, readWindowState } from './windowState';

/**
 * `vi.mock` is lifted above the imports, so the object that it hands out has to be lifted too.
 */
const electron = vi.hoisted(() => ({ globalShortcut: { unregisterAll: vi.fn(), register: vi.fn() } }));
vi.mock('electron', () => electron);

const first = { x: 0, y: 0, width: 1920, height: 1040 };
/**
 * A second screen to the left of the first has negative coordinates.
 */
const left = { x: -1280, y: 0, width: 1280, height: 984 };

test('the window opens where it was, unless nobody could see it there', () => {
  // It reaches from -1200 to -200, wholly on the left screen. With the first screen alone no part
  // is visible, so the place is dropped and the size kept. At y -300 the upper edge is out of
  // reach. 4000 by 300 is cut to the screen's 1920 and raised to the least height, 600.
  const stored = { x: -1200, y: 40, width: 1000, height: 700 };
  expect(placeWindow(stored, [first, left])).toEqual(stored);
  expect(placeWindow(stored, [first])).toEqual({ width: 1000, height: 700 });
  expect(placeWindow({ ...stored, y: -300 }, [first, left])).toEqual({ width: 1000, height: 700 });
  expect(placeWindow({ x: 0, y: 0, width: 4000, height: 300 }, [first])).toEqual({
    x: 0,
    y: 0,
    width: 1920,
    height: 600,
  });
  expect(placeWindow(null, [{ ...first, width: 1280, height: 680 }])).toEqual({ width: 1280, height: 680 });
});

test('a damaged note about the window is as good as none', () => {
  // Some of these texts are valid JSON: `null` and `[]` have no fields to read, and bounds with
  // only an `x` fail as a whole.
  const none = { bounds: null, maximized: false, language: 'he' };
  for (const text of ['', '{"bounds":', 'null', '{"bounds":{"x":1}}', '[]']) {
    expect(readWindowState(text)).toEqual(none);
  }
});

const dashboard = 'http://localhost:4410/';
test.each([
  ['http://localhost:4410/#/home', 'window'],
  ['http://localhost:4410/live/portrait/overlay.html', 'browser'],
  ['https://example.com/', 'browser'],
  ['mailto:help@example.com', 'browser'],
  ['http://localhost:4411/', null],
  ['http://example.com/', null],
  ['file:///C:/Windows/System32/calc.exe', null],
  ['ms-settings:', null],
  ['javascript:alert(1)', null],
  ['nowhere', null],
])('%s opens in: %s', (address, place) => expect(placeFor(address, dashboard)).toBe(place));

test('before the host is there, no page is the dashboard', () => {
  expect(isDashboard('file:///pages/loading.html', '')).toBe(false);
  expect(isDashboard('about:blank', '')).toBe(false);
});

// An aborted load is forgiven while the window lives, another failure only once it is destroyed; a
// refused connection must reach the caller.
test.each([
  ['loads the page anew', 'ERR_ABORTED', false, 'is fine'],
  ['closes the window', 'ERR_FAILED', true, 'is fine'],
  ['has no connection', 'ERR_CONNECTION_REFUSED', false, 'ERR_CONNECTION_REFUSED'],
])('a streamer who %s while it loads: %s', async (_what, code, isDestroyed, outcome) => {
  const window = {
    loadURL: () => Promise.reject(Object.assign(new Error(code), { code })),
    isDestroyed: () => isDestroyed,
  };
  const loading = load(window as never, dashboard).then(() => 'is fine');
  expect(await loading.catch(error => error.code)).toBe(outcome);
});

test('a key of the teams never takes the place of the stop key', () => {
  const points = { team: 1, points: -10 };
  // The empty key is left out, and the team that wants Ctrl+Alt+S loses it to the stop.
  const keys = globalKeys([
    { key: 'num3', ...points },
    { key: '', ...points },
    { key: 'Ctrl+Alt+S', ...points },
  ]);
  expect([...keys]).toEqual([
    ['num3', { path: 'api/teams/key', body: { key: 'num3' } }],
    ['Ctrl+Alt+S', { path: 'api/stop' }],
  ]);
  const press = vi.fn();
  // The system refuses num3 and grants the stop key; `listenTo` answers with the refused ones.
  electron.globalShortcut.register.mockReturnValueOnce(false).mockReturnValueOnce(true);
  expect(listenTo(keys, press)).toEqual(['num3']);
  const strike = electron.globalShortcut.register.mock.lastCall![1];
  strike();
  expect(press).toHaveBeenCalledWith({ path: 'api/stop' });

  // Held down, it goes on.
  const now = vi.spyOn(performance, 'now');
  // Plays strikes at the given milliseconds and counts the presses that come through. Strikes 33
  // ms apart are one held key; 120 ms apart, each counts.
  const pressedAt = (...moments: number[]) => {
    press.mockClear();
    for (const moment of moments) {
      now.mockReturnValueOnce(1e6 + moment);
      strike();
    }
    return press.mock.calls.length;
  };
  expect(pressedAt(0, 33, 66, 99, 132)).toBe(1);
  expect(pressedAt(300, 420, 540)).toBe(3);
  now.mockRestore();
});

test('keys that cannot be had are told to the pages, and all are let go while one is chosen', () => {
  const hotkeys = ['F5', 'F6', 'Ctrl+Alt+S'].map(key => ({ key, team: 0, points: 1 }));
  let read = () => ({});
  const live = {
    part: (_: string, part: typeof read) => {
      read = part;
      return { changed: () => {} };
    },
  };
  let save = (_: Set<string>) => {};
  const data = {
    current: { teams: { hotkeys } },
    onChange: (heard: typeof save) => {
      save = heard;
    },
  };
  electron.globalShortcut.register.mockReset().mockImplementation(key => key !== 'F6');
  const host = { context: { data, live, log: { warn: () => {} } } } as never;
  const hold = followKeys(host, 'http://localhost:4410/');
  // F6 is refused by `register`, while Ctrl+Alt+S counts as taken because the stop key has it.
  const taken = { keys: { taken: ['F6', 'Ctrl+Alt+S'] } };
  expect(read()).toEqual(taken);
  // Clears the calls but keeps the implementation, so F6 is still refused below.
  electron.globalShortcut.register.mockClear();
  hold(true);
  // A change of the teams in the meantime must not bring F5 back before the hold ends.
  save(new Set(['teams']));
  expect(electron.globalShortcut.register).toHaveBeenCalled();
  expect(electron.globalShortcut.register).not.toHaveBeenCalledWith('F5', expect.any(Function));
  expect(read()).toEqual(taken);
  hold(false);
  expect(electron.globalShortcut.register).toHaveBeenCalledWith('F5', expect.any(Function));
});
