/*
 * Lays out the game for looking through by eye: a row for each theme, with one scene for each
 * phase of play. The phases are partial states laid over one sample, so each names just what sets
 * it apart. People with a long, a Hebrew and an Arabic name take turns, to show how names fit.
 */
import { hardPeople } from '@/gallery/people';
import { Row, Scene } from '@/gallery/Scene';
import { guessDemo } from './demo';
import type { GuessState } from './rules';
import { guessThemes } from './themes';

/**
 * Taken once when the module loads, so all scenes share one clock, and the phase with 75 seconds
 * left counts down from there.
 */
const now = Date.now();
const [longName, hebrew, arabic] = hardPeople as [GuessPerson, GuessPerson, GuessPerson];
type GuessPerson = GuessState['recent'][number]['user'];

const sample = guessDemo(5600, now - 5600);
/**
 * Clears the guesses, for a round that has just begun.
 */
const none = { last: null, recent: [], guesses: 0, heat: 0 };
const million = { digits: 7, min: 1, max: 1_000_000, low: 1, high: 1_000_000 };
const over = { endsAt: now, target: 35 };
const gifts = { mode: 'gift', giftTarget: 100, digits: 3, last: null } as const;

/**
 * Later spreads win, so the order within a phase matters: the million round that ended sets its
 * target last, or it would keep the 35 from over. In gift rounds that were won, the winner's value
 * is the gift target of 100.
 */
const phases: Partial<GuessState>[] = [
  none,
  { last: { ...sample.last!, user: longName } },
  { ...million, endsAt: now + 75_000, last: { ...sample.last!, value: 654_321, user: arabic } },
  { ...over, status: 'won', heat: 1, winner: { user: longName, value: 35 } },
  { ...over, ...million, status: 'ended', target: 1_000_000 },
  { ...gifts, ...none, leaders: [] },
  {
    ...gifts,
    gift: 'Finger Heart',
    giftImage: '/icon.png',
    leaders: [{ user: longName, count: 64, bust: false }],
  },
  { ...gifts, ...over, status: 'won', heat: 1, winner: { user: hebrew, value: 100 } },
  { ...none, status: 'idle' },
];

/**
 * The phase is spread over the sample last, so that its fields replace the sample's. Nine phases
 * make nine scenes a row.
 */
const Themes = ({ dir, textScale = 100 }: { dir: 'rtl' | 'ltr'; textScale?: number }) =>
  guessThemes().map(({ id }) => (
    <Row key={id}>
      {phases.map((phase, index) => (
        <Scene
          key={index}
          kind="guessNumber"
          dir={dir}
          settings={{ theme: id, textScale, hideAfter: 0, showIdle: true }}
          games={{ play: { guessNumber: { ...sample, ...phase } } }}
        />
      ))}
    </Row>
  ));

/**
 * The same scenes in both directions and with larger text, where layouts tend to break first.
 */
export const Phases = () => <Themes dir="rtl" />;
export const LeftToRight = () => <Themes dir="ltr" />;
export const LargeText = () => <Themes dir="rtl" textScale={150} />;
