// @vitest-environment happy-dom
import { act, createElement } from 'react';
import { createRoot } from 'react-dom/client';
import { afterEach, beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { tellPageAway } from '@/core/time/pageHidden';
import { Turns, TurnsContext, useInTurn } from './turns';

beforeEach(() => {
  vi.useFakeTimers();
});
afterEach(() => {
  vi.useRealTimers();
});

/** The next frame, and what comes right after it. */
const passFrame = () => {
  vi.advanceTimersToNextFrame();
  vi.advanceTimersByTime(1);
};

test('on a slow computer one widget a frame takes up what is newest, and all rest after it', () => {
  const turns = new Turns();
  const drawn: string[] = [];
  const widgets = new Map(['chat', 'goal', 'timer'].map(name => [name, {}]));
  const drawAll = (figure: number) => {
    for (const [name, widget] of widgets)
      turns.wait(widget, () => {
        drawn.push(name + figure);
        // Drawing takes 20 ms of the fake clock, longer than a frame at 60 a second, which is what
        // makes this computer slow.
        vi.advanceTimersByTime(20);
      });
  };
  const inFrame = () => {
    passFrame();
    return drawn.splice(0);
  };
  drawAll(1);
  expect(inFrame()).toEqual(['chat1']);
  turns.leave(widgets.get('timer')!);
  drawAll(2);
  // Goal still waits from the first round and keeps its place, but draws the newer figure. Chat
  // has had its turn and queues up behind it; timer left and came back, so it is last. The fourth
  // frame finds nobody waiting.
  expect([inFrame(), inFrame(), inFrame(), inFrame()]).toEqual([['goal2'], ['chat2'], ['timer2'], []]);

  drawAll(3);
  // After the work comes a pause: nothing is drawn within 100 ms, and by 800 ms all three have
  // followed.
  vi.advanceTimersByTime(100);
  expect(drawn).toEqual([]);
  vi.advanceTimersByTime(700);
  expect(drawn).toEqual(['chat3', 'goal3', 'timer3']);
});

test('on a page that nobody sees all follow, without frames as well', () => {
  tellPageAway(true);
  // The mock takes the callback and never runs it, so only timers can bring the turns here.
  const frames = vi.spyOn(window, 'requestAnimationFrame').mockReturnValue(1);
  onTestFinished(() => {
    tellPageAway(false);
    frames.mockRestore();
  });
  const turns = new Turns();
  const drawn: string[] = [];
  for (const name of ['chat', 'goal', 'timer']) {
    turns.wait({}, () => {
      drawn.push(name);
      vi.advanceTimersByTime(20);
    });
  }
  vi.advanceTimersByTime(2000);
  expect(drawn).toEqual(['chat', 'goal', 'timer']);
});

let shown: number;

function Widget({ likes, cue }: { likes: number; cue: string }) {
  shown = useInTurn('figures', { likes }, cue).likes;
  return null;
}

test('a widget keeps its figures until its turn, but what is stopped finds the newest', () => {
  // Tells React that updates run inside act; without it React warns about them.
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);
  const root = createRoot(document.createElement('div'));
  onTestFinished(() => {
    act(() => root.unmount());
    vi.unstubAllGlobals();
  });
  const turns = new Turns();
  const see = (likes: number, cue = '') => {
    act(() =>
      root.render(
        createElement(
          TurnsContext,
          { value: { figures: turns, plays: turns } },
          createElement(Widget, { likes, cue }),
        ),
      ),
    );
    return shown;
  };
  // The first render shows its own value and 2 has to wait. The new cue lets 3 through at once,
  // while 4 comes with the same cue and waits for the next frame.
  expect([see(1), see(2), see(3, 'stop'), see(4, 'stop')]).toEqual([1, 1, 3, 3]);
  act(() => passFrame());
  expect(shown).toBe(4);
});
