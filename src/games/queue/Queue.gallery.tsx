/*
 * Lays out the queue widget for comparison by eye, with a row for each theme that the address lets
 * through. Every row runs through the same seven made-up states and ends with a longer queue in
 * larger text. The states are built by one helper that starts from an open, ordinary queue and
 * takes changes on top. The two exports draw the same rows in both writing directions.
 */
import { hardPeople } from '@/gallery/people';
import { choices, Row, Scene } from '@/gallery/Scene';
import { type QueueState, queueDefaults } from './rules';
import { queueThemes } from './themes';

/** `&look=neon` shows one design alone, `&panel` all of them on a white panel. */
const query = new URLSearchParams(location.search);
const look = query.get('look');
const panel = query.has('panel') ? choices['white panel'] : {};

const notes = ['', 'Fortnite', '', 'משחק ארוך מאוד עם החברים מהכיתה', ''];

/** So many people with hard names who wait; of a long queue the host sends only the head. */
function queue(waiting: number, change: Partial<QueueState> = {}): QueueState {
  // With 1200 waiting this makes 8 entries while total stays 1200. The id is built from the place,
  // so it stays unique when the remainder brings the same person round again.
  const entries = Array.from({ length: Math.min(8, waiting) }, (_, place) => ({
    user: { ...hardPeople[place % hardPeople.length]!, id: `viewer ${place}` },
    at: 1,
    boosted: place < 2,
    note: notes[place % notes.length]!,
  }));
  return {
    id: 1,
    open: true,
    entries,
    total: waiting,
    current: null,
    calledAt: 0,
    ping: null,
    setup: queueDefaults,
    ...change,
  };
}

const current = { user: hardPeople[0]!, at: 1, boosted: false, note: 'רק סיבוב אחד' };
/**
 * The time lies 1e9 ms ahead, over eleven days, so it doesn't pass while the gallery is open.
 */
const ping = (kind: 'join' | 'boost' | 'where', person: number) => ({
  user: hardPeople[person]!,
  position: 12,
  at: Date.now() + 1e9,
  kind,
});
const setup = { ...queueDefaults, join: '!שחק', skipGift: 'Rose' };

/**
 * Being a function, it takes the ping times anew for each row drawn.
 */
const moments = (): QueueState[] => [
  queue(0),
  queue(0, { open: false }),
  queue(2, { current, setup }),
  queue(1200, { current, setup }),
  queue(12, { open: false, ping: ping('where', 5) }),
  queue(4, { ping: ping('boost', 1) }),
  queue(4, { ping: ping('join', 0) }),
];

/**
 * In the last scene 20 people wait but the helper gives 8 entries, fewer than the 15 rows allowed.
 */
const Moments = ({ dir }: { dir: 'rtl' | 'ltr' }) =>
  queueThemes()
    .filter(({ id }) => !look || id === look)
    .map(({ id }) => (
      <Row key={id}>
        {moments().map((state, index) => (
          <Scene
            key={index}
            kind="queue"
            dir={dir}
            settings={{ ...panel, theme: id, showIdle: true }}
            games={{ play: { queue: state } }}
          />
        ))}
        <Scene
          kind="queue"
          dir={dir}
          settings={{ ...panel, theme: id, rows: 15, textScale: 150 }}
          games={{ play: { queue: queue(20, { current, setup }) } }}
        />
      </Row>
    ));

export const InEveryMoment = () => <Moments dir="rtl" />;
export const LeftToRight = () => <Moments dir="ltr" />;
