// @vitest-environment happy-dom
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { Turns } from './turns';

beforeEach(() => {
  vi.useFakeTimers();
});
afterEach(() => {
  vi.useRealTimers();
});

test('on a slow computer one widget a frame takes up what is newest, and all rest after it', () => {
  const turns = new Turns();
  const drawn: string[] = [];
  const widgets = new Map(['chat', 'goal', 'timer'].map(name => [name, {}]));
  const drawAll = (figure: number) => {
    for (const [name, widget] of widgets)
      turns.wait(widget, () => {
        drawn.push(name + figure);
        vi.advanceTimersByTime(20);
      });
  };
  const inFrame = () => {
    vi.advanceTimersToNextFrame();
    return drawn.splice(0);
  };
  drawAll(1);
  expect(inFrame()).toEqual(['chat1']);
  turns.leave(widgets.get('timer')!);
  drawAll(2);
  expect([inFrame(), inFrame(), inFrame(), inFrame()]).toEqual([['goal2'], ['chat2'], ['timer2'], []]);

  drawAll(3);
  vi.advanceTimersByTime(100);
  expect(drawn).toEqual([]);
  vi.advanceTimersByTime(300);
  expect(drawn).toEqual(['chat3', 'goal3', 'timer3']);
});
