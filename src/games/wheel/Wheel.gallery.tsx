/*
 * Draws the wheel in its themes for the gallery, with one export for each way of showing it. The
 * address is read once on load, and what it asks for holds for all exports alike. Each export goes
 * through looks() and draws one Wheel per theme, which hands a made-up spin and the same options
 * to Scene.
 */
import { Row, Scene, type SceneProps } from '@/gallery/Scene';
import { plainSlice, type WheelState, wheelExtrasDefaults } from './rules';
import { wheelThemes } from './themes';

/**
 * `&look=neon` shows one theme alone, `&at=2000` how the wheel stands so long after the start of a spin (else it is
 * stopped already), `&count=16` other options.
 */
const query = new URLSearchParams(location.search);
/**
 * Without it, or with an empty one, all themes are shown. An id that no theme has leaves the rows
 * empty.
 */
const asked = query.get('look');
/**
 * In milliseconds. A spin lasts 6000, so the usual 6500 is half a second after its end, while 2000
 * leaves 4000 still to go.
 */
const at = Number(query.get('at') ?? 6500);
/**
 * The list below has 16 options, so a larger number still gives 16.
 */
const count = Number(query.get('count') ?? 6);

/**
 * Hebrew and English, short and long, so that text direction and fitting show up in one wheel.
 */
const options = [
  'שיר לבחירה',
  '10 שכיבות סמיכה',
  'Personal question',
  'אינסטגרם',
  'Elimination',
  'שאלה אישית על השידור האחרון',
  'Spin again!',
  'הצופה בוחר מה נעשה',
  '100 נקודות',
  'VIP',
  'עוקב חדש מקבל ברכה אישית',
  'סיבוב נוסף',
  'לשתות מים',
  'אתגר',
  'סיפור',
  'בדיחה',
].slice(0, count);

/**
 * Taken once, so that all wheels start together and a new render doesn't start them afresh.
 */
const openedAt = Date.now();
/**
 * The result is the sixth option, or the last one when there are fewer: with 4 options it is index
 * 3. What is passed as change wins over these values.
 */
const spin = (change: Partial<WheelState> = {}): WheelState => ({
  id: 1,
  segments: options,
  resultIndex: Math.min(5, count - 1),
  startedAt: openedAt - at,
  durationMs: 6000,
  queued: 0,
  by: 'נועה כהן',
  bet: 50,
  won: 100,
  ...change,
});

/**
 * Left out, the wheel gets a finished spin by default; null stays null, as a default value only
 * replaces undefined.
 */
type WheelProps = Omit<SceneProps, 'kind'> & { wheel?: WheelState | null };

const arena = { config: { wheel: { ...wheelExtrasDefaults, slices: [{ ...plainSlice, weight: 2 }] } } };

/**
 * Props come after px and may override it, but games and stage come last and can't be overridden.
 */
const Wheel = ({ wheel = spin(), ...props }: WheelProps) => (
  <Scene kind="wheel" px={1.5} {...props} games={{ wheel, arena }} stage={{ wheelSegments: options }} />
);

const looks = () => wheelThemes().filter(({ id }) => !asked || id === asked);

/**
 * For "odds" it is enough to be in the address, whatever its value.
 */
export const Themes = () => (
  <Row>
    {looks().map(({ id }) => (
      <Wheel key={id} settings={{ theme: id, showOdds: query.has('odds') }} />
    ))}
  </Row>
);

export const Strips = () => (
  <Row>
    {looks().map(({ id }) => (
      <Wheel key={id} settings={{ theme: id, style: 'strip' }} />
    ))}
  </Row>
);

export const Decks = () => (
  <Row>
    {looks().map(({ id }) => (
      <Wheel key={id} settings={{ theme: id, style: 'cards' }} />
    ))}
  </Row>
);

/** What editors show: the wheel spins by itself. */
export const Previews = () => (
  <Row>
    {looks().map(({ id }) => (
      <Wheel key={id} settings={{ theme: id }} wheel={null} preview />
    ))}
  </Row>
);

export const Landscape = () => (
  <Row>
    {looks().map(({ id }) => (
      <Wheel key={id} settings={{ theme: id }} orientation="landscape" />
    ))}
  </Row>
);

/** In a place that is narrower than a new one's. */
export const Narrow = () => (
  <Row>
    {looks().map(({ id }) => (
      <Wheel key={id} settings={{ theme: id }} size={[90, 110]} wheel={spin({ resultIndex: 4 })} />
    ))}
  </Row>
);
