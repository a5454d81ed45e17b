/*
 * Shows the poll widget in the gallery, with one row for each theme and one scene for each sample
 * state. `round` builds a state from a list of votes, asPlayers puts long unbroken names into it,
 * and phases lists the cases. Themes crosses that list with the themes, and the three exports
 * differ only in direction and text size.
 */
import type { WidgetSettings } from '@/core/model/widgets/widget';
import { hardPeople } from '@/gallery/people';
import { Row, Scene } from '@/gallery/Scene';
import { type PollState, pollColors, pollDefaults } from './rules';
import { pollThemes } from './themes';

/** `&look=hex` shows one design alone. */
const look = new URLSearchParams(location.search).get('look');

/**
 * Six labels, as many as the largest sample needs; a sample with more votes would need another
 * label, keyword and colour.
 */
const labels = ['עוד סיבוב', 'משחק חדש', 'שאלות ותשובות עם כל מי שבצ׳אט עכשיו', 'Minecraft', '🔥🔥', 'הפסקה'];
const words = ['valorant', 'fortnite', 'minecraft', 'רובלוקס', 'פיפא', 'among us'];

/** Words without a place to break. */
const players = ['GoldenWarrior_77', 'SilverQueen_2024', 'MaximilianTheUnstoppableGamer2007'];
/**
 * Takes polls of up to three options, because there are only three names. Keywords are cut at 16
 * characters, so the longest name becomes "MaximilianTheUns".
 */
const asPlayers = ({ options, ...poll }: PollState, keywords = players): PollState => ({
  ...poll,
  options: options.map((option, place) => ({
    ...option,
    label: players[place]!,
    keyword: keywords[place]!.slice(0, 16),
  })),
});
/**
 * A name for the points without a blank and 20 characters long: "GoldenWarrior_77Gold".
 */
const points = { currency: players[0]!.repeat(2).slice(0, 20) };

/**
 * Without keywords the options are called by number, starting at "1".
 */
function round(votes: number[], change: Partial<PollState> = {}, keywords?: readonly string[]): PollState {
  const now = Date.now();
  // Only the second option has a gift, so options with and without one stand side by side.
  const options = votes.map((count, place) => ({
    label: labels[place]!,
    keyword: keywords?.[place] ?? String(place + 1),
    color: pollColors[place]!,
    gift: place === 1 ? 'Rose' : '',
    giftImage: place === 1 ? '/icon.png' : '',
    votes: count,
    voters: count,
  }));
  const total = votes.reduce((sum, count) => sum + count, 0);
  // `change` is spread last and wins over everything before it. Any status in it also sets
  // `endedAt` to now, which is why the locked sample puts it back to 0.
  return {
    id: 1,
    status: 'open',
    mode: 'vote',
    question: 'מה נשחק עכשיו?',
    options,
    total,
    voters: total,
    startedAt: now,
    endsAt: now + 95_000,
    lateMs: 0,
    endedAt: change.status ? now : 0,
    winner: -1,
    pot: total,
    currency: 'נקודות',
    topWinners: [],
    recent: [],
    giftVotes: true,
    minBet: 10,
    maxBet: 0,
    setup: pollDefaults(),
    ...change,
  };
}

const long = 'איזה משחק נשחק מחר בערב כשנגיע סוף סוף לעשרת אלפים עוקבים, ומי יהיה השחקן הראשון שיעלה לשידור?';
const over = { status: 'resolved', winner: 0 } as const;
/**
 * A prediction with no deadline.
 */
const bets = { mode: 'predict', endsAt: 0 } as const;
/**
 * They won 900, 800 and 700.
 */
const topWinners = hardPeople.slice(0, 3).map((user, place) => ({ user, won: 900 - 100 * place }));

/**
 * A function and not a constant, so that the times count from the moment of rendering and not from
 * the import. The second item of a pair holds widget settings for that scene alone. Among the
 * cases are a poll without votes, a tie with winner -1, and a prediction whose winning side nobody
 * backed.
 */
const phases = (): [PollState, WidgetSettings?][] => [
  [round([0, 0])],
  [round([148, 96], { question: long })],
  [round([950, 50], { endsAt: Date.now() + 9000 }), { showPercent: false }],
  [round([61, 40, 22])],
  [round([61, 40, 22, 15], over)],
  [round([61, 40, 22, 15, 8, 2])],
  [round([61, 40, 22, 15, 8], {}, words)],
  [round([61, 40, 22, 15, 8, 2], {}, words)],
  [round([12_500, 48_300, 900, 7], { ...bets, minBet: 500 })],
  [round([12_500, 48_300, 900, 7, 50, 1_250_000], { ...bets, maxBet: 50 }), { showPercent: false }],
  [round([12_500, 48_300], { ...bets, question: 'ננצח את הבוס?' })],
  [round([12_500, 48_300], { ...bets, status: 'locked', endedAt: 0 })],
  [round([12_500, 48_300, 100], { ...bets, ...over, topWinners })],
  [round([0, 300], { ...bets, ...over })],
  [round([12, 30], { ...bets, status: 'cancelled' })],
  [round([3, 3], { ...over, winner: -1 })],
  [asPlayers(round([61, 40]))],
  [asPlayers(round([61, 40, 22]), ['1', '2', '3'])],
  [asPlayers(round([12_500, 48_300], { ...bets, ...points }))],
  [asPlayers(round([12_500, 48_300, 100], { ...bets, ...over, ...points, topWinners }))],
];

/**
 * A scene's own settings are spread after the common ones and override them. The index can serve
 * as the key because the list keeps its order and length.
 */
const Themes = ({ dir, textScale = 100 }: { dir: 'rtl' | 'ltr'; textScale?: number }) =>
  pollThemes()
    .filter(({ id }) => !look || id === look)
    .map(({ id }) => (
      <Row key={id}>
        {phases().map(([poll, settings], index) => (
          <Scene
            key={index}
            kind="poll"
            dir={dir}
            settings={{ theme: id, textScale, hideAfter: 0, ...settings }}
            games={{ play: { poll } }}
          />
        ))}
      </Row>
    ));

export const Phases = () => <Themes dir="rtl" />;
export const LeftToRight = () => <Themes dir="ltr" />;
export const LargeText = () => <Themes dir="rtl" textScale={150} />;
