/*
 * Gallery scenes for the gift counter widget, each exported component drawing a grid of it in some
 * set of states. A scene fills rows with Shown, which wraps the widget in a Scene and hands it
 * settings, a box size and a list of challenges as its stats. The fixed list in `challenges`
 * serves wherever a scene passes no list of its own, and `challengeId` then picks one entry by its
 * id. Hits is the scene with moving numbers: it takes its list from useBusy, which counts up on a
 * timer. The page address narrows `looks`, so scenes that map over it shrink to a single row.
 */
import { useEffect, useState } from 'react';
import type { GiftChallengeView } from '@/core/model/challenges/giftChallenges';
import { builtInGifts } from '@/core/model/gifts/builtInGifts';
import type { WidgetSettings } from '@/core/model/widgets/widget';
import { choices, Row, Scene } from '@/gallery/Scene';
import { sampleGift } from '@/overlay/reactions/samples';
import { giftChallengeThemes, giftChallengeTiles, giftChallengeTransitions } from './themes';

/** `&look=neon` shows one look alone, `&px=2` draws it larger. */
const query = new URLSearchParams(location.search);
/**
 * Null when the address has no `look`. States also reads it, and draws in 'classic' when it is
 * null.
 */
const asked = query.get('look');
/**
 * Without a `look`, every theme passes the filter. An id that no theme has leaves the list empty,
 * and the scenes that map over it then draw no rows.
 */
const looks = giftChallengeThemes().filter(({ id }) => !asked || id === asked);
/**
 * Named shapes only, so that each column shows a known one. Where a scene leaves `tile` out, as
 * the tug in Looks does, the choice is left to the widget.
 */
const shapes = giftChallengeTiles.filter(shape => shape !== 'auto');

/**
 * Builds a complete view from an id and what differs. `more` is spread last and so wins over each
 * default: challenge('full', { value: 53 }) has 53 of 50, while the bare defaults stand at 18 of
 * 50, or 36 percent. The defaults set no mechanic, and a scene that needs a race, tug or ladder
 * has to name it.
 */
const challenge = (id: string, more: Partial<GiftChallengeView>): GiftChallengeView => ({
  id,
  name: '',
  gift: 'Rose',
  image: sampleGift('Rose')!.image,
  countBy: 'quantity',
  target: 50,
  baseTarget: 50,
  value: 18,
  onReached: 'keep',
  completions: 0,
  done: false,
  movedAt: 0,
  enabled: true,
  inBar: true,
  ...more,
});

/**
 * The widest case for text, found by length in characters. Only a strictly longer name replaces
 * the one held, so the first of equally long names stays. The race below uses it as its gift name,
 * together with a picture called 'gone'.
 */
const longestName = builtInGifts.reduce(
  (longest, { name }) => (name.length > longest.length ? name : longest),
  '',
);
/**
 * Read once when the module loads, not at each render. The 'race' entry therefore ends eight
 * minutes after loading and is shown as over if the page stays open longer, while 'late' ends at
 * now - 1 and is over from its first frame.
 */
const now = Date.now();
/**
 * In milliseconds, as Date.now() counts: 8 * minute is 480,000.
 */
const minute = 60_000;

/** Every way to play, with names and pictures as they come. */
const challenges: GiftChallengeView[] = [
  challenge('rose', { name: 'חמישים ורדים לפני חצות' }),
  challenge('lion', {
    name: 'Let the Lion Roar: Maximilian’s Grand Challenge of the Evening',
    gift: 'Lion',
    image: sampleGift('Lion')!.image,
    countBy: 'coins',
    target: 1_500_000,
    value: 1_249_999,
    onReached: 'raise',
    completions: 12,
  }),
  challenge('race', {
    mechanic: 'race',
    timeLimit: 120,
    endsAt: now + 8 * minute,
    gift: longestName,
    image: 'gone',
  }),
  challenge('late', { mechanic: 'race', endsAt: now - 1, value: 31, name: '🔥 ورد 🔥' }),
  challenge('waits', { mechanic: 'race', timeLimit: 3900, value: 0 }),
  challenge('tug', {
    mechanic: 'tug',
    name: '',
    rival: 'Galaxy',
    rivalImage: sampleGift('Galaxy')!.image,
    rivalValue: 10,
    value: 30,
    target: 40,
    completions: 2,
  }),
  challenge('ladder', {
    mechanic: 'ladder',
    stages: ['שיר לפי בקשה', 'Ten push-ups on camera, right now', 'מחליפים תסרוקת', ''],
    target: 100,
    value: 50,
  }),
  challenge('mystery', { mystery: true, revealAt: 80, gift: 'Corgi' }),
  challenge('full', { value: 53, completions: 1, gift: '', image: '' }),
];

interface ShownProps {
  settings: WidgetSettings;
  /**
   * Left out, it means the whole `challenges` list. An empty array is kept as it is, because a
   * default replaces only undefined, and Previews needs that to show a widget with no challenges.
   */
  views?: GiftChallengeView[];
  /**
   * Width, then height. FullNumbers passes undefined for all but the ticker and so gets the
   * default of 180 by 200.
   */
  size?: readonly [number, number];
  /**
   * Handed on to Scene. Previews sets it, for widgets that have no challenge to show.
   */
  preview?: boolean;
}

/**
 * The list goes in under `giftChallenges` of the stats, so a scene changes what is counted through
 * `views` and how it is drawn through `settings`.
 */
const Shown = ({ settings, views = challenges, size = [180, 200], preview }: ShownProps) => (
  <Scene
    kind="giftCounter"
    settings={settings}
    size={size}
    stats={{ giftChallenges: views }}
    preview={preview}
  />
);

/** Every look in every shape, the tug included. */
export const Looks = () =>
  looks.map(({ id }) => (
    <Row key={id}>
      {shapes.map(tile => (
        <Shown key={tile} settings={{ theme: id, tile, challengeId: 'rose' }} />
      ))}
      <Shown settings={{ theme: id, challengeId: 'tug' }} />
    </Row>
  ));

/** Every way to play in every shape. */
export const States = () =>
  challenges.map(({ id }) => (
    <Row key={id}>
      {shapes.map(tile => (
        <Shown key={tile} settings={{ theme: asked ?? 'classic', tile, challengeId: id }} />
      ))}
    </Row>
  ));

/** All at once, and one after another. */
export const Together = () =>
  looks.map(({ id }) => (
    <Row key={id}>
      <Shown settings={{ theme: id, mode: 'bar' }} size={[360, 90]} />
      <Shown settings={{ theme: id, mode: 'bar' }} views={challenges.slice(0, 3)} size={[360, 90]} />
      <Shown settings={{ theme: id, mode: 'bar', barStyle: 'lanes' }} size={[320, 300]} />
      <Shown settings={{ theme: id, mode: 'bar', barStyle: 'tubes' }} size={[620, 230]} />
      <Shown settings={{ theme: id, mode: 'rotator' }} />
      <Shown settings={{ theme: id, mode: 'rotator', rotStyle: 'deck' }} size={[200, 220]} />
      <Shown settings={{ theme: id, mode: 'rotator', rotStyle: 'ticker' }} size={[340, 60]} />
    </Row>
  ));

/**
 * `as const` keeps 'coins' a literal type; as a plain string it would not fit `countBy`. The value
 * has seven digits and stands just below 85 percent of its target.
 */
const large = { countBy: 'coins', target: 5_000_000, value: 4_249_900 } as const;
/**
 * Two entries, so that the bar and rotator modes have more than one to show. They share their
 * numbers but need different ids, as lists are keyed by id.
 */
const largeOnes = [challenge('large', large), challenge('next', large)];

/** Numbers that are written out, in every place. */
export const FullNumbers = () =>
  [100, 150].map(textSize => (
    <Row key={textSize}>
      {[
        ...shapes.map(tile => ({ tile })),
        { mode: 'bar' },
        { mode: 'bar', barStyle: 'lanes' },
        { mode: 'bar', barStyle: 'tubes' },
        { mode: 'rotator' },
        { mode: 'rotator', rotStyle: 'deck' },
        { mode: 'rotator', rotStyle: 'ticker' },
      ].map(settings => (
        <Shown
          key={JSON.stringify(settings)}
          settings={{ textSize, compact: false, ...settings }}
          size={'rotStyle' in settings && settings.rotStyle === 'ticker' ? [340, 60] : undefined}
          views={largeOnes}
        />
      ))}
    </Row>
  ));

/** Hit again and again, completed at every fifth hit. */
export function Hits() {
  // Called once, outside the map, so that one timer drives all looks and they are hit at the same
  // moment. The rows cut what they need from the three views: the first is a plain count, the
  // second a tug.
  const views = useBusy();
  return looks.map(({ id }) => (
    <Row key={id}>
      {shapes.map(tile => (
        <Shown key={tile} settings={{ theme: id, tile }} views={views.slice(0, 1)} />
      ))}
      <Shown settings={{ theme: id }} views={views.slice(1, 2)} />
      <Shown settings={{ theme: id, mode: 'bar', barStyle: 'lanes' }} views={views} size={[320, 150]} />
      <Shown settings={{ theme: id, mode: 'bar', barStyle: 'tubes' }} views={views} size={[300, 160]} />
      {giftChallengeTransitions.map(transition => (
        <Shown key={transition} settings={{ theme: id, mode: 'rotator', interval: 2, transition }} />
      ))}
    </Row>
  ));
}

/**
 * Plays a stream of gifts: a hit every 1.2 seconds, from which all the numbers are worked out
 * anew. Nothing else is stored, so the views follow from `hits` alone.
 */
function useBusy(): GiftChallengeView[] {
  const [hits, setHits] = useState(0);
  useEffect(() => {
    // The update takes the count from React rather than from `hits`, since the effect runs once
    // and its closure would keep seeing 0.
    const timer = setInterval(() => setHits(count => count + 1), 1200);
    // Without this the timer would go on after the scene has gone, and a second one would join it
    // on the next mount.
    return () => clearInterval(timer);
  }, []);
  // The value goes round in six hits, 0 to 50, and completions grow by one every five. Hit 5 gives
  // 50 and 1, hit 6 gives 0 and still 1, hit 10 gives 40 and 2.
  const busy = { value: 10 * (hits % 6), completions: Math.floor(hits / 5), onReached: 'reset' } as const;
  // New objects at each render under ids that stay, so that tiles are updated instead of being
  // mounted again. The rival goes round in nine hits, from 0 to 32, which lets the lead change
  // sides: hit 5 has 50 against 20, hit 6 has 0 against 24.
  return [
    challenge('one', busy),
    challenge('two', { ...busy, mechanic: 'tug', rival: 'Lion', rivalValue: 4 * (hits % 9), winner: 'a' }),
    challenge('three', { ...busy, mechanic: 'ladder', stages: ['שיר', 'ריקוד', 'הפתעה'] }),
  ];
}

/** With what a streamer may choose for any widget. */
export const Chosen = () =>
  looks.map(({ id }) => (
    <Row key={id}>
      {Object.entries(choices).map(([name, settings]) => (
        <Shown key={name} settings={{ theme: id, ...settings }} />
      ))}
      <Shown
        settings={{ theme: id, mode: 'bar', barStyle: 'lanes', ...choices['white panel'] }}
        size={[320, 340]}
      />
    </Row>
  ));

/** In boxes that don't suit it. */
export const Boxes = () => (
  <Row>
    {[...shapes, 'tug'].map(tile => (
      <Row key={tile}>
        {(
          [
            [60, 200],
            [300, 50],
          ] as const
        ).map(size => (
          <Shown
            key={size[0]}
            settings={{ tile, challengeId: tile === 'tug' ? 'tug' : 'lion' }}
            size={size}
          />
        ))}
      </Row>
    ))}
  </Row>
);

/** Without a challenge, as editors show it. */
export const Previews = () => (
  <Row>
    {['single', 'rotator', 'bar'].map(mode => (
      <Shown key={mode} settings={{ mode }} views={[]} preview />
    ))}
    <Shown settings={{ challengeId: 'gone' }} preview />
    <Shown settings={{}} views={[challenge('off', { enabled: false })]} preview />
    <Shown settings={{ mode: 'bar' }} views={[challenge('off', { inBar: false })]} preview />
  </Row>
);
