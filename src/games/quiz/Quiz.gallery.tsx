/*
 * Draws the quiz overlay in a range of moments, from an open question to the final board, with one
 * row for each theme. `quiz` lays changes over a common base state, `moments` lists the resulting
 * states, and `Moments` puts each in a Scene, followed by one more with text at 150. The page's
 * query is read once, at load, and applies to both exports, which differ only in direction.
 */
import { hardPeople } from '@/gallery/people';
import { choices, Row, Scene } from '@/gallery/Scene';
import { quizDemo } from './demo';
import type { QuizState } from './rules';
import { quizThemes } from './themes';

/** `&look=neon` shows one design alone, `&panel` all of them on a white panel. */
const query = new URLSearchParams(location.search);
/**
 * Null when absent. An empty value is treated the same way and shows every theme.
 */
const look = query.get('look');
const panel = query.has('panel') ? choices['white panel'] : {};

const shortAnswers = ['צדק', 'Saturn', 'נפטון', 'מאדים'];
const long = {
  question:
    'איזה מהמשפטים האלה על האוקיינוס השקט, הגדול והעמוק מכל האוקיינוסים בעולם, שמשתרע בין אסיה ואוסטרליה ובין שתי היבשות של אמריקה, הוא המשפט היחיד שבאמת נכון?',
  answers: [
    'הוא גדול יותר מכל היבשות יחד, ויש בו יותר ממחצית המים שעל פני כדור הארץ',
    'The deepest known place on Earth lies in the middle of the Atlantic',
    'הוא קופא בכל חורף',
    'אין בו איים בכלל, חוץ מהוואי',
  ],
};

/**
 * `change` is spread last, so it wins over the base. The time is read on each call, which leaves
 * 299 of the 300 seconds on the clock when the state is built.
 */
function quiz(change: Partial<QuizState> = {}): QuizState {
  const now = Date.now();
  return {
    ...quizDemo(2000, now),
    index: 3,
    answers: shortAnswers,
    votes: [3, 46, 0, 18],
    voters: 67,
    startedAt: now,
    endsAt: now + 299_000,
    seconds: 300,
    ...change,
  };
}

/**
 * Without `as const` the phase would widen to string and no longer fit QuizState when spread.
 */
const revealed = { phase: 'reveal', correct: 1 } as const;
/**
 * Scores fall by 95 a place, from 12,640 for the first to 12,260 for the fifth, so no two are
 * tied.
 */
const board = hardPeople
  .slice(0, 5)
  .map((user, place) => ({ user, score: 12_640 - 95 * place, right: 95 - place }));

/**
 * Long words without spaces, which cannot wrap at a word boundary.
 */
const words = {
  question: 'Verantwortungsbewusst?',
  answers: ['GoldenWarrior_77', 'Verantwortungsbewusst', 'MaximilianTheUnstoppableGamer2007', 'כן'],
};

/**
 * A function, so that the end times count from the moment of drawing; a list made at load could
 * hold clocks that have already run out. Each `votes` list has one number per answer, so a case
 * with fewer answers also shortens its votes.
 */
const moments = (): QuizState[] => [
  quiz(),
  quiz({ ...long, votes: [0, 0, 0, 0], voters: 0, mode: 'ladder', count: 20 }),
  quiz(words),
  quiz({ answers: ['כן', 'לא'], votes: [7, 7], endsAt: 0 }),
  quiz({ answers: shortAnswers.slice(0, 3), votes: [1, 2, 3], endsAt: Date.now() + 5000, seconds: 20 }),
  quiz({ phase: 'locked', mode: 'ladder', votes: [30, 46, 9, 46] }),
  quiz({ ...revealed, right: [...hardPeople.slice(0, 6)], rightCount: 1234, mode: 'ladder' }),
  quiz({ ...revealed, ...long, right: [...hardPeople.slice(0, 3)] }),
  quiz({ ...revealed, right: [], votes: [1, 0, 0, 0] }),
  quiz({ phase: 'final', correct: 1, endedAt: Date.now(), board }),
  quiz({ phase: 'final', correct: 1, endedAt: Date.now(), board, mode: 'ladder', outcome: 'won' }),
  quiz({ phase: 'final', correct: 1, endedAt: Date.now(), board: [], mode: 'ladder', outcome: 'lost' }),
];

/**
 * The index can serve as key because the list of moments has a fixed order and length.
 */
const Moments = ({ dir }: { dir: 'rtl' | 'ltr' }) =>
  quizThemes()
    .filter(({ id }) => !look || id === look)
    .map(({ id }) => (
      <Row key={id}>
        {moments().map((state, index) => (
          <Scene
            key={index}
            kind="quiz"
            dir={dir}
            settings={{ ...panel, theme: id }}
            games={{ play: { quiz: state } }}
          />
        ))}
        <Scene
          kind="quiz"
          dir={dir}
          settings={{ ...panel, theme: id, textScale: 150 }}
          games={{ play: { quiz: quiz({ mode: 'ladder', count: 15 }) } }}
        />
      </Row>
    ));

export const InEveryMoment = () => <Moments dir="rtl" />;
export const LeftToRight = () => <Moments dir="ltr" />;
