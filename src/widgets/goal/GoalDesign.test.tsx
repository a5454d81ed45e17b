// @vitest-environment happy-dom
import { act } from 'react';
import { createRoot, type Root } from 'react-dom/client';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { goalDesignIds, takesGoalColor } from '@/core/model/goals/goalDesigns';
import { formatNumber } from '@/core/model/text/numbers';
import type { GoalDesignProps } from './designs/kit/goalDesignProps';
import { GoalDesign } from './GoalDesign';

/**
 * The base for all drawings: 1,234 of 4,321 is 28 percent. Tests name only what differs from it.
 */
const goal: GoalDesignProps = {
  design: 'thermo',
  title: 'Noa',
  showTitle: true,
  showNumbers: true,
  shown: 1234,
  counted: 1234,
  scene: '',
  from: 0,
  target: 4321,
  pct: 28,
  done: false,
  countdown: false,
  format: formatNumber,
  font: 'Rubik',
  color: '#ff3d2e',
  glowColor: '#ff3d2e',
  glow: 0.6,
  levelUp: false,
};

let root: Root;
/**
 * Draws into the same root each time, so a design keeps its state between two calls with the same
 * id, which the tests of the safe and the chomper need. Changes don't add up: each call starts
 * from `goal` again.
 */
const draw = (change: Partial<GoalDesignProps>) => {
  act(() => root.render(<GoalDesign {...goal} {...change} />));
  return document.body.textContent;
};
const find = (selector: string) => document.querySelector(selector);

// The clock is replaced before anything renders, so timers that a design starts are counted and
// can be moved by hand.
beforeEach(() => {
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);
  vi.useFakeTimers();
  document.body.innerHTML = '<div></div>';
  root = createRoot(document.body.firstElementChild!);
});
// A design that leaves a timer behind after unmounting fails its test here. The count has to be
// read before the real clock returns.
afterEach(() => {
  act(() => root.unmount());
  expect(vi.getTimerCount()).toBe(0);
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

test('the panel knows which designs take the colour of the goal', () => {
  const drawnIn = (design: GoalDesignProps['design'], color: string) => {
    draw({ design, color });
    return document.body.innerHTML;
  };
  // A design takes the colour if its markup differs between two colours. This is compared with
  // what `takesGoalColor` claims, in the same order of ids.
  const colored = goalDesignIds.filter(id => drawnIn(id, '#123456') !== drawnIn(id, '#654321'));
  expect(colored).toEqual(goalDesignIds.filter(design => takesGoalColor({ design })));
});

test.each(goalDesignIds)(
  '%s tells what the streamer wants told, and no target while counting down',
  design => {
    // Answers in the order title, count, target.
    const tells = (change: Partial<GoalDesignProps>) => {
      const text = draw({ design, ...change });
      // The scale of a thermometer tells the target in its own way.
      return [goal.title, '1,234', design === 'thermo' ? '4.3K' : '4,321'].map(word => text.includes(word));
    };
    // A finished `sfpill` drops its title. The thermometer is the exception on the target: its
    // scale still ends in 4.3K during a countdown and without numbers.
    expect(tells({})).toEqual([true, true, true]);
    expect(tells({ done: true, pct: 100 })).toEqual([design !== 'sfpill', true, true]);
    expect(tells({ showTitle: false, countdown: true })).toEqual([false, true, design === 'thermo']);
    expect(tells({ showNumbers: false, levelUp: true })).toEqual([true, false, design === 'thermo']);
  },
);

test('a thermometer has round numbers on its scale, from the last target to the next one', () => {
  // With title and numbers off, the text is the scale alone, its five marks run together:
  // `02.5K5K7.5K10K` reads 0, 2.5K, 5K, 7.5K, 10K.
  const scale = (change: Partial<GoalDesignProps>) =>
    draw({ target: 10_000, showNumbers: false, title: '', ...change });
  expect(scale({})).toBe('02.5K5K7.5K10K');
  // Marks stand at quarters of the way, and their labels are cut, not rounded: 1,250 reads 1.2K
  // and 1,750 reads 1.7K.
  expect(scale({ from: 1000, target: 2000 })).toBe('1K1.2K1.5K1.7K2K');
  // The column falls to what is missing.
  expect(scale({ countdown: true })).toBe('02.5K5K7.5K10K');
  expect(scale({ target: 5_000_000 })).toBe('01.2M2.5M3.7M5M');
});

// Three of five leaves two, and one missing has a wording of its own. In a countdown the count
// itself is what is missing, so 4 stays 4.
test.each<[Partial<GoalDesignProps>, string]>([
  [{ counted: 3, target: 5 }, 'עוד 2 סופר פאנס'],
  [{ counted: 4, target: 5 }, 'עוד סופר פאן אחד!'],
  [{ counted: 4, target: 5, countdown: true }, 'עוד 4 סופר פאנס'],
  [{ counted: 5, target: 5, done: true }, 'היעד הושג! תודה סופר פאנס'],
])('super fans read how many are missing: %o', (change, text) => {
  expect(draw({ design: 'superfan', ...change })).toContain(text);
});

// The mark for a passed target is gone after one drawing, yet the door stays open: it is still so
// after 3,500 milliseconds and shut by 3,700.
test('a safe stays open for a while after a passed target', () => {
  const isOpen = () => find('.gd-vault-front')!.hasAttribute('data-open');
  draw({ design: 'vault' });
  expect(isOpen()).toBe(false);
  draw({ design: 'vault', levelUp: true });
  expect(isOpen()).toBe(true);
  draw({ design: 'vault' });
  act(() => vi.advanceTimersByTime(3500));
  expect(isOpen()).toBe(true);
  act(() => vi.advanceTimersByTime(200));
  expect(isOpen()).toBe(false);
});

test('a chomper eats what it passes, one pellet after the other, and spits all out at once', () => {
  // A pellet counts as eaten once its opacity is 0.
  const pellets = () =>
    [...document.querySelectorAll<HTMLElement>('.gd-maze-pellet')].filter(
      ({ style }) => style.opacity === '0',
    );
  draw({ design: 'maze', pct: 30 });
  const before = pellets().length;
  draw({ design: 'maze', pct: 60 });
  // A pellet without a delay gives an empty string, which `Number` turns into 0.
  const delays = pellets().map(({ style }) => Number(style.transitionDelay.replace('ms', '')));
  expect(delays.slice(0, before).every(delay => delay === 0)).toBe(true);
  // The copy matters: `sort` changes its array in place, which would make the comparison true for
  // any order.
  expect(delays.slice(before)).toEqual([...delays.slice(before)].sort((a, b) => a - b));
  expect(delays.at(-1)).toBeGreaterThan(400);
  draw({ design: 'maze', pct: 0 });
  expect(pellets()).toEqual([]);
  draw({ design: 'maze', pct: 100 });
  expect(pellets()).toHaveLength(22);
});
