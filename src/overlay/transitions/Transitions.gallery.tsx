/*
 * Shows the widget transitions for looking at, once in motion and once as frozen frames. `Live`
 * flips one shared flag on a timer and hands it to a `Coming` for each entrance, which runs the
 * real `useTransition` hook, so mounting and leaving behave as on the stage. `Poses` goes round
 * the hook: it takes the attributes from `transitionProps` and stops each animation at a chosen
 * share of its length. Both read their names from the lists in `rules`, so a transition added
 * there turns up here by itself.
 */
import { type CSSProperties, useEffect, useState } from 'react';
import '@/core/kit/fonts.css';
import {
  type EnterTransition,
  type ExitTransition,
  enterTransitions,
  exitTransitions,
  type TransitionName,
  transitionLabels,
  transitionMs,
} from './rules';
import { transitionProps, useTransition } from './useTransition';

const sheet: CSSProperties = {
  background: '#1b2436',
  color: '#fff',
  font: '700 14px Rubik',
  padding: 24,
  display: 'grid',
  gap: '34px 12px',
};
const card: CSSProperties = {
  width: 96,
  height: 44,
  display: 'grid',
  placeContent: 'center',
  borderRadius: 10,
  background: 'linear-gradient(90deg, #fe2c55, #7a2cff)',
};

/** Each name comes and goes, again and again. */
export function Live() {
  const [shown, setShown] = useState(true);
  // Flipping every 1600 ms leaves time for the longest entrance (760 ms) and the longest exit (560
  // ms) to finish. The updater form lets the effect run once without holding on to an old value.
  useEffect(() => {
    const timer = setInterval(() => setShown(now => !now), 1600);
    return () => clearInterval(timer);
  }, []);
  // There are twelve entrances and eleven exits, so the index wraps: the last entrance, `spellIn`,
  // leaves with the first exit, `slideDown`.
  return (
    <div style={{ ...sheet, gridTemplateColumns: 'repeat(6, 1fr)', minHeight: 220 }}>
      {enterTransitions.map((name, index) => (
        <Coming
          key={name}
          enter={name}
          exit={exitTransitions[index % exitTransitions.length]!}
          shown={shown}
        />
      ))}
    </div>
  );
}

function Coming({ enter, exit, shown }: { enter: EnterTransition; exit: ExitTransition; shown: boolean }) {
  const { mounted, props } = useTransition(shown, { in: enter, out: exit, speed: 1 });
  // The outer box keeps its 44 px while the card is unmounted, so the grid doesn't jump.
  return (
    <div style={{ height: 44 }}>
      {mounted && (
        <div {...props} style={{ ...card, ...props.style }}>
          {transitionLabels()[enter]}
        </div>
      )}
    </div>
  );
}

/**
 * The last moment stops short of 1, because at its full length an animation is over and no longer
 * in its last frame.
 */
const moments = [0, 0.1, 0.2, 0.35, 0.5, 0.65, 0.8, 0.999];

/** Every transition held still at eight moments. */
export function Poses() {
  // Each name yields one label and eight poses, which fill exactly the nine columns of a row.
  return (
    <div
      dir="ltr"
      style={{ ...sheet, gridTemplateColumns: `100px repeat(${moments.length}, 1fr)`, width: 1280 }}
    >
      {[...enterTransitions, ...exitTransitions].flatMap(name => [
        <span key={name}>{name}</span>,
        ...moments.map(moment => <Pose key={name + moment} name={name} moment={moment} />),
      ])}
    </div>
  );
}

function Pose({ name, moment }: { name: TransitionName; moment: number }) {
  const props = transitionProps(name, 1);
  // A negative delay starts an animation partway through, and pausing holds it there: `slideUp` at
  // 0.5 gets -225ms of its 450. The speed has to be 1 in both calls, or the delay would no longer
  // match the share shown.
  const held = { animationPlayState: 'paused', animationDelay: `${-moment * transitionMs(name)}ms` };
  return (
    <div style={{ outline: '1px dashed #ffffff40', width: 96 }}>
      <div {...props} style={{ ...card, ...props.style, ...held }}>
        {Math.round(moment * 100)}%
      </div>
    </div>
  );
}
