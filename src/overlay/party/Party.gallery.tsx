/*
 * Runs the games' demo scripts through the overlay hook and draws the outcome in one card. Each
 * entry of `games` turns a game's own state into a `Digest`, so `PlainCard` knows nothing of any
 * game. A `Trial` makes a widget for one theme, chooses between a repeated demo, a live state and
 * a still picture, and hands the resulting scene to the card. The exported sheets differ only in
 * that choice and in the orientation, while `Pieces` shows the kit without a game.
 */
import { type CSSProperties, memo, type ReactNode, useCallback, useEffect, useState } from 'react';
import { translateRich } from '@/core/language/translator';
import type { GameViewer } from '@/core/model/games/gameViewer';
import { votePercents } from '@/core/model/games/party/votePercents';
import { formatNumber } from '@/core/model/text/numbers';
import { currentLanguage } from '@/core/model/text/translate';
import { newWidget } from '@/core/model/widgets/newWidget';
import type { Orientation } from '@/core/model/widgets/widget';
import { bingoDemo } from '@/games/bingo/demo';
import { bingoThemes } from '@/games/bingo/themes';
import { guessDemo } from '@/games/guessNumber/demo';
import { guessThemes } from '@/games/guessNumber/themes';
import { pollDemo } from '@/games/poll/demo';
import { pollThemes } from '@/games/poll/themes';
import { queueDemo } from '@/games/queue/demo';
import { queueThemes } from '@/games/queue/themes';
import { quizDemo } from '@/games/quiz/demo';
import { answerLetters } from '@/games/quiz/rules';
import { quizThemes } from '@/games/quiz/themes';
import { widgetLook } from '@/overlay/looks';
import { accentVars } from '@/overlay/stage/accentVars';
import '@/overlay/stage/stage.css';
import { Face } from '@/overlay/art/Face';
import { TimeBar } from '@/overlay/timeBar/TimeBar';
import { clockText } from '../time/clockText';
import { ChatHint } from './ChatHint';
import { ChatKey } from './ChatKey';
import type { DemoScript } from './demoScript';
import { demoViewers } from './demoViewers';
import { GiftImage } from './GiftImage';
import { ArrowIcon } from './icons/ArrowIcon';
import { CrownIcon } from './icons/CrownIcon';
import { FlameIcon } from './icons/FlameIcon';
import { LockIcon } from './icons/LockIcon';
import { SnowIcon } from './icons/SnowIcon';
import { TickIcon } from './icons/TickIcon';
import { TrophyIcon } from './icons/TrophyIcon';
import { loadPlayFonts } from './loadPlayFonts';
import { PartyConfetti } from './PartyConfetti';
import { useCountdown } from './useCountdown';
import { type PartyGame, type PartyScene, usePartyOverlay } from './usePartyOverlay';

/**
 * The sample rounds of the party games, all in one plain card that is made of the kit's pieces. `&game=poll` shows one
 * game alone, `&px=3` draws it larger (at 3, a frame unit is as on a stream of 1080 by 1920), `&text=150` with other
 * texts, `&glow=1` with the design's glow.
 */
const query = new URLSearchParams(location.search);
/**
 * The size of a frame unit in pixels, 1 when the address has none. `Trial` uses it for `--u` and
 * for the box of the stage; both must take the same factor, or the text and the card grow apart.
 */
const px = Number(query.get('px') ?? 1);
loadPlayFonts('luckiest', 'orbitron', 'no such font');

/**
 * A row draws whichever of the viewer, the gift and the mark it has. `share` runs from 0 to 1, and
 * a row without it gets no bar, which isn't the same as an empty bar at 0.
 */
interface Row {
  user?: GameViewer;
  gift?: string;
  mark?: ReactNode;
  label: ReactNode;
  value: ReactNode;
  share?: number;
}

/** What the plain card shows of a state. */
interface Digest {
  title: string;
  /**
   * 0 when nothing runs out: the card then has neither a clock nor a time bar.
   */
  endsAt: number;
  startedAt: number;
  rows: Row[];
  hint: ReactNode;
  /** Names what there is to celebrate. */
  burst: string;
}

/**
 * The keys are widget kinds and also what `&game=` is compared with. Each script gets the
 * milliseconds since the start and the start itself, and has to give a whole digest for any such
 * moment.
 */
const games: Record<string, [PartyGame<Digest>['themes'], DemoScript<Digest>]> = {
  poll: [
    pollThemes,
    (elapsed, start) => {
      // `winner` is below 0 as long as the vote is open. Once it is a place in the list, the end
      // becomes 0, which takes the clock away, and the burst gets a name, which brings the
      // confetti.
      const { question, options, endsAt, startedAt, winner, id } = pollDemo(elapsed, start, 3);
      // Worked out for all options together, then used twice: 45 is written as 45% and fills .45
      // of the bar.
      const percents = votePercents(options.map(({ votes }) => votes));
      return {
        title: question,
        endsAt: winner < 0 ? endsAt : 0,
        startedAt,
        rows: options.map(({ label, keyword }, place) => ({
          mark: <ChatKey>{keyword}</ChatKey>,
          label,
          value: place === winner ? <CrownIcon size={14} /> : `${percents[place]}%`,
          share: percents[place]! / 100,
        })),
        hint: 'הצביעו בצ׳אט',
        burst: winner < 0 ? '' : `${id}-${winner}`,
      };
    },
  ],
  quiz: [
    quizThemes,
    (elapsed, start) => {
      // `correct` plays the part that the winner has in the poll: below 0 until the answer is out.
      // The name of the burst then stays the same for the rest of the round, so it is thrown once.
      const { question, answers, votes, correct, endsAt, startedAt, id } = quizDemo(elapsed, start);
      const percents = votePercents(votes);
      return {
        title: question,
        endsAt: correct < 0 ? endsAt : 0,
        startedAt,
        rows: answers.map((label, place) => ({
          mark: <ChatKey>{answerLetters[place]}</ChatKey>,
          label,
          value: place === correct ? <TickIcon size={11} /> : `${percents[place]}%`,
          share: percents[place]! / 100,
        })),
        hint: 'ענו בצ׳אט',
        burst: correct < 0 ? '' : `${id}-reveal`,
      };
    },
  ],
  bingo: [
    bingoThemes,
    (elapsed, start) => {
      // Only the cells at places 4 to 7 are shown, enough for a small card. One that has 1 of 4
      // gifts reads 1/4 and fills a quarter of its bar.
      const { title, cells, lines, command, id } = bingoDemo(elapsed, start);
      // There may be no line yet, or a line without a winner. The winner's id is part of the
      // burst's name, so a winner who comes to a line later sets off a second burst.
      const winner = lines[0]?.winner;
      return {
        title,
        endsAt: 0,
        startedAt: start,
        rows: cells.slice(4, 8).map(({ gift, label, have, need, done }) => ({
          gift,
          label,
          value: done ? <TickIcon size={11} /> : `${have}/${need}`,
          share: have / need,
        })),
        hint: translateRich('סגרו שורה וכתבו {0}', <ChatKey>{command}</ChatKey>),
        burst: lines[0] ? `${id}-${lines[0].id}-${winner?.id ?? ''}` : '',
      };
    },
  ],
  guessNumber: [
    guessThemes,
    (elapsed, start) => {
      // The heat belongs to the newest row shown, so the others have no bar. The example in the
      // hint is the middle of the range that is left: 1 to 100 gives 50.5, which is rounded to 51.
      const { recent, low, high, heat, status, id } = guessDemo(elapsed, start);
      return {
        title: 'נחשו את המספר',
        endsAt: 0,
        startedAt: start,
        rows: recent.slice(0, 4).map(({ user, value, hint }, place) => ({
          user,
          label: <bdi>{user.name}</bdi>,
          value: (
            <>
              {value}{' '}
              {hint === 'hit' ? <TrophyIcon size={12} /> : <ArrowIcon size={9} up={hint === 'higher'} />}
            </>
          ),
          share: place === 0 ? heat : undefined,
        })),
        hint: translateRich('כתבו מספר בצ׳אט, למשל {0}', <ChatKey>{Math.round((low + high) / 2)}</ChatKey>),
        burst: status === 'won' ? `${id}-won` : '',
      };
    },
  ],
  queue: [
    queueThemes,
    (elapsed, start) => {
      // A queue has no end and no winner, so it has no clock, and its empty burst keeps the
      // confetti away.
      const { entries, total, setup } = queueDemo(elapsed, start);
      return {
        title: `התור · ${formatNumber(total)}`,
        endsAt: 0,
        startedAt: start,
        rows: entries.slice(0, 5).map(({ user, note, boosted }, place) => ({
          user,
          mark: place + 1,
          label: <bdi>{user.name}</bdi>,
          value: boosted ? <FlameIcon size={11} /> : note,
        })),
        hint: translateRich('כתבו {0} כדי להיכנס', <ChatKey>{setup.join}</ChatKey>),
        burst: '',
      };
    },
  ],
};

/**
 * Paddings and corners are in `em` and follow the font size around the card. The border needs
 * `--pk-accent-rgb` from the card itself or from something around it.
 */
const card: CSSProperties = {
  position: 'relative',
  display: 'flex',
  flexDirection: 'column',
  justifyContent: 'space-between',
  boxSizing: 'border-box',
  height: '100%',
  padding: '.8em',
  border: '1px solid rgba(var(--pk-accent-rgb), .5)',
  borderRadius: '1.2em',
  background: 'linear-gradient(160deg, #141b2cee, #0a0d16ee)',
  color: '#fff',
  fontFamily: 'Rubik, sans-serif',
};
const line: CSSProperties = { display: 'flex', alignItems: 'center', gap: '.5em' };
const track: CSSProperties = { height: '.3em', borderRadius: 9, background: '#ffffff22', overflow: 'hidden' };

/**
 * `root.style` is spread after the card's own style, so whatever the scene sets there wins over
 * the plain look.
 */
const PlainCard = memo(function PlainCard({ state, sample, stillAt, look, root }: PartyScene<Digest>) {
  const { title, endsAt, startedAt, rows, hint, burst } = state;
  // A sample doesn't count down: it shows the time left at `stillAt`, and the bar below gets the
  // same two values, so that clock and bar agree.
  const left = useCountdown(endsAt, !sample, stillAt);
  return (
    <section {...root} style={{ ...card, ...root.style }} data-glow-part="card">
      <style>{'.trial-drain { background: var(--pk-accent) }'}</style>
      <header style={line}>
        <strong style={{ flex: 1, color: look.accent }}>{title}</strong>
        {left > 0 && <b dir="ltr">{clockText(left)}</b>}
      </header>
      {endsAt > 0 && (
        <div style={track}>
          <TimeBar
            endsAt={endsAt}
            totalMs={endsAt - startedAt}
            runs={!sample}
            stillAt={stillAt}
            className="trial-drain"
          />
        </div>
      )}
      {rows.map(({ user, gift, mark, label, value, share }, place) => (
        <div key={place}>
          <div style={line}>
            {mark}
            {user && <Face user={user} size={16} />}
            {gift && <GiftImage name={gift} size={16} />}
            <span style={{ flex: 1 }}>{label}</span>
            <b>{value}</b>
          </div>
          {share !== undefined && (
            <div style={{ ...track, marginTop: '.3em' }}>
              <div style={{ width: `${100 * share}%`, height: '100%', background: look.accent }} />
            </div>
          )}
        </div>
      ))}
      {look.showHint && <ChatHint>{hint}</ChatHint>}
      {burst && look.confetti && <PartyConfetti burst={burst} colors={[look.accent, '#ffd34d', '#ffffff']} />}
    </section>
  );
});

/** How the round is reached: as a demo that plays again and again, as a live game, or as an editor's still picture. */
type Way = 'demo' | 'live' | 'still';

interface TrialProps {
  kind: keyof typeof games & string;
  theme: string;
  way: Way;
  orientation: Orientation;
}

/**
 * One start for all trials on the page, so their first demos begin together.
 */
const openedAt = Date.now();
const againAfterMs = 14_000;

/**
 * Gives a new start every 14 seconds, by which the overlay plays its demo anew. When not enabled
 * it gives undefined, though the timer is set all the same, since a hook can't be left out from
 * one render to the next.
 */
function useRepeatedDemo(enabled: boolean): number | undefined {
  const [demoAt, setDemoAt] = useState(openedAt);
  useEffect(() => {
    const timer = setInterval(() => setDemoAt(Date.now()), againAfterMs);
    return () => clearInterval(timer);
  }, []);
  return enabled ? demoAt : undefined;
}

/**
 * Width and height in frame units. With `px` at 3, the portrait frame is 1080 by 1920.
 */
const frames = { portrait: [360, 640], landscape: [640, 360] } as const;

function Trial({ kind, theme, way, orientation }: TrialProps) {
  const [themes, script] = games[kind]!;
  const [widget] = useState(() => {
    // `newWidget` is typed by the exact kind, while here it is just a key of `games`; the cast
    // names one of them to satisfy the types.
    const made = newWidget(kind as 'poll');
    const glow = { 'lk.glowOn': query.has('glow') };
    return { ...made, settings: { ...made.settings, theme, textScale: query.get('text'), ...glow } };
  });
  // A round that is 2.5 seconds old when the page opens: elapsed time and start are moved by the
  // same 2500, so they fit each other. It is made once and doesn't go on; the other ways have no
  // live state.
  const [live] = useState(() => (way === 'live' ? script(2500, openedAt - 2500) : null));
  const demoAt = useRepeatedDemo(way === 'demo');
  const scene = usePartyOverlay(
    {
      themes,
      transition: { in: 'dropBounce', out: 'fadeScaleOut' },
      active: useCallback(() => true, []),
      endedAt: () => 0,
    },
    { widget, demoAt, preview: way === 'still' },
    live,
    script,
  );
  const look = widgetLook(widget);
  // The widget's rectangle is in percent of the frame: a `w` of 50 in portrait is 180 units, or
  // 540 pixels when `px` is 3.
  const { w, h } = widget.rect[orientation];
  const [width, height] = frames[orientation];
  return (
    <div
      className="stage"
      style={
        {
          ...accentVars('#fe2c55'),
          '--u': `${px}px`,
          width: ((w * width) / 100) * px,
          height: ((h * height) / 100) * px,
          overflow: 'visible',
        } as CSSProperties
      }
    >
      <div className="stage-widget" {...look.attrs} style={{ ...look.style, inset: 0 } as CSSProperties}>
        {scene && <PlainCard {...scene} />}
      </div>
    </div>
  );
}

/**
 * Without `&game=`, each kind is compared with itself and passes; with a name that isn't in
 * `games`, the sheet stays empty. Every theme of a game gets its own trial.
 */
const Trials = ({ way, orientation = 'portrait' }: { way: Way; orientation?: Orientation }) => (
  <Sheet>
    {Object.keys(games)
      .filter(kind => (query.get('game') ?? kind) === kind)
      .flatMap(kind =>
        games[kind]![0]().map(({ id }) => (
          <Trial key={kind + id} theme={id} {...{ kind, way, orientation }} />
        )),
      )}
  </Sheet>
);

const Sheet = ({ children }: { children: ReactNode }) => (
  <div
    style={{
      display: 'flex',
      flexWrap: 'wrap',
      gap: 24,
      padding: 24,
      background: 'linear-gradient(160deg, #355c7d, #c06c84 60%, #f8b195)',
    }}
  >
    {children}
  </div>
);

export const Demos = () => <Trials way="demo" />;
export const Live = () => <Trials way="live" />;
export const Still = () => <Trials way="still" />;
export const Landscape = () => <Trials way="still" orientation="landscape" />;

/**
 * No scene sets the variables here, so the unit and the accent colours are given by hand, after
 * `card`, whose height is overridden too.
 */
export function Pieces() {
  const [burst, setBurst] = useState(1);
  // Computed in a function, so that a later render doesn't move the end.
  const [endsAt, setEndsAt] = useState(() => Date.now() + 20_000);
  return (
    <div
      className="stage"
      style={
        {
          ...accentVars('#fe2c55'),
          ...card,
          '--u': '3px',
          '--pk-accent': '#2ef2c8',
          '--pk-accent-rgb': '46, 242, 200',
          gap: 20,
          fontSize: 30,
          height: 'auto',
        } as CSSProperties
      }
    >
      <div style={line}>
        <CrownIcon size={20} />
        <LockIcon size={20} />
        <TickIcon size={20} />
        <TickIcon size={20} color="#ffd34d" />
        <ArrowIcon size={20} up />
        <ArrowIcon size={20} up={false} />
        <FlameIcon size={20} />
        <SnowIcon size={20} />
        <TrophyIcon size={20} />
      </div>
      <div style={line}>
        {demoViewers.map(user => (
          <Face key={user.id} user={user} size={22} />
        ))}
        <Face user={{ name: ' ', avatar: '' }} size={22} />
        <Face user={{ name: 'Tavro', avatar: '/icon.png' }} size={22} />
        <GiftImage name="rose" size={22} />
        <GiftImage name="No such gift" size={22} />
      </div>
      <ChatHint>
        {translateRich(
          'כתבו {0} כדי לעלות, או {1} עם קפיצה אוטומטית',
          <ChatKey>!טוס 100</ChatKey>,
          <ChatKey>!fly 2x</ChatKey>,
        )}
      </ChatHint>
      <div style={{ ...track, height: 12 }}>
        <TimeBar key={currentLanguage().code} endsAt={endsAt} totalMs={20_000} runs className="trial-drain" />
      </div>
      <button
        type="button"
        onClick={() => {
          // The number is part of the burst's name, so a new one throws new confetti. The end
          // moves to 20 seconds from now, the same as `totalMs`, so the bar starts full again.
          setBurst(burst + 1);
          setEndsAt(Date.now() + 20_000);
        }}
      >
        Again
      </button>
      <PartyConfetti burst={`pieces-${burst}`} colors={['#ff5fa2', '#ffd34d', '#2ee6a0', '#ffffff']} />
    </div>
  );
}
