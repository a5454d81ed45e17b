import { choice, flag, nonZero, number } from '@/core/model/widgets/settingTable';

/** How a goal is written and drawn. Its target, and what it counts, are read with what the stream has brought. */
export const goalSettings = {
  showTitle: flag(),
  showNumbers: flag(),
  numbers: choice('full', 'short'),
  countdown: flag(false),
  celebrate: flag(),
  textSize: nonZero(number(100, 50, 250)),
  // The title of the upright meter, and for how many seconds it shows.
  reveal: choice('periodic', 'always'),
  revealEvery: number(60, 10, 3600),
  revealFor: number(5, 1, 60),
  heartPill: choice('count', 'percent'),
  heartFace: flag(),
  heartReact: flag(),
  heartArms: flag(),
  heartCrown: flag(),
  heartSparkles: flag(),
};

/** In frame units, by the design: what suits one is too much for another. */
export const goalThickness = {
  vertical: { thickness: nonZero(number(4, 1, 30)) },
  pill: { thickness: nonZero(number(3, 1, 16)) },
  line: { thickness: nonZero(number(3, 1, 30)) },
  bar: { thickness: nonZero(number(10, 1, 30)) },
};
