/*
 * Lays out scenes of the gift gallery with data that is hard to fit: long names, emoji, large
 * numbers, narrow boxes. `galleryOf` turns a short list of gifts into the state that the widget
 * reads, and `states` holds cases that `Designs` and `Chosen` share. `Holders` is the one scene
 * with state of its own, which timers change.
 */
import { useEffect, useState } from 'react';
import type { ChatUser } from '@/core/model/events/events';
import type { GalleryGift, GalleryState, GiftGoal } from '@/core/model/gifts/gallery';
import { normalizeGiftName, weekMs, weekStartUtc } from '@/core/model/gifts/giftGoals';
import { hardPeople } from '@/gallery/people';
import { choices, Row, Scene } from '@/gallery/Scene';
import { sampleGift } from '@/overlay/reactions/samples';
import { galleryThemes } from './themes';

/**
 * The gaps skip people whom no scene here needs. The cast changes types alone: with a shorter
 * list, `latin` would be undefined at run time.
 */
const [long, hebrew, , , emoji, latin] = hardPeople as Required<typeof hardPeople>;

/**
 * A gift in short. Further fields of `GalleryGift`, such as `takeover` or `leaders`, override what
 * `galleryOf` works out.
 */
interface Sent extends Partial<GalleryGift> {
  name: string;
  goal: number;
  /**
   * Without a sender the gift gets no leaders, and `count` has no effect.
   */
  by?: ChatUser;
  count?: number;
}

const week = { periodStart: weekStartUtc(Date.now()), periodEnd: weekStartUtc(Date.now()) + weekMs };

/**
 * The week and its gifts appear twice in the result: at the top, and in `synced` together with the
 * goals and the league.
 */
function galleryOf(sent: readonly Sent[], league = ''): GalleryState {
  const items: GiftGoal[] = sent.map(({ name, goal }) => ({ gift: name, goal }));
  // `goal` is taken out under the name `_`, since it belongs to `items`. `more` is spread last, so
  // the `leaders` that `Holders` passes replace the empty list made here.
  const gifts = sent.map(({ name, goal: _, by, count = 1, ...more }) => {
    const { image = '', coins = 1 } = sampleGift(name) ?? {};
    const leaders = by ? [{ user: by, count, at: 1 }] : [];
    return [normalizeGiftName(name), { gift: name, image, coins, leaders, ...more }] as const;
  });
  // Of two entries with the same normalized name, the last one stays.
  const state = { ...week, gifts: Object.fromEntries(gifts), completeAt: 0 };
  return { ...state, tiktokSignals: true, synced: { ...state, items, league, leagueIcon: '' } };
}

/**
 * Arguments for `galleryOf`: the gifts, then a league where there is one. The names count too:
 * `Designs` turns on `showLit` where one contains 'taken', and `Chosen` looks one up by its whole
 * text.
 */
const states: Record<string, Parameters<typeof galleryOf>> = {
  'the cheapest gift': [[{ name: 'Rose', goal: 30, by: hebrew, count: 29 }]],
  'the dearest gift, a long name': [[{ name: 'Lion', goal: 2, by: long, count: 1 }], 'A3'],
  'no picture, the longest gift name': [
    [{ name: 'LIVE Ranking Headband', goal: 9999, by: latin, count: 7431 }],
    'Diamond1',
  ],
  'to be taken over': [
    [
      { name: 'Corgi', goal: 8, by: emoji, count: 9, takeover: 10 },
      { name: 'Lion', goal: 1, by: long },
    ],
    'D2',
  ],
};

/** Each design with a cheap gift, a dear one, one without a picture and one that may be taken over. */
export const Designs = () => (
  <>
    {galleryThemes().map(({ id: theme }) => (
      <Row key={theme}>
        {Object.entries(states).map(([name, state]) => (
          <Scene
            key={name}
            kind="giftGallery"
            px={1.6}
            settings={{ theme, showCoins: true, showLit: name.includes('taken') }}
            stats={{ gallery: galleryOf(...state) }}
          />
        ))}
      </Row>
    ))}
  </>
);

/** What editors show. */
export const Previews = () => (
  <Row>
    {galleryThemes().map(({ id: theme }) => (
      <Scene key={theme} kind="giftGallery" px={1.6} settings={{ theme }} preview />
    ))}
  </Row>
);

/** A test that plays at once: the gift is lit and celebrated. */
export const Celebrations = () => (
  <Row>
    {galleryThemes().map(({ id: theme }) => (
      <Scene
        key={theme}
        kind="giftGallery"
        px={1.6}
        settings={{ theme, celebrateSec: 20, source: 'manual' }}
        stats={{
          gallery: galleryOf([
            { name: 'Rose', goal: 30, by: hebrew, count: 29 },
            { name: 'Lion', goal: 1 },
          ]),
        }}
        messages={[{ t: 'demo', target: 'giftGallery' }]}
      />
    ))}
  </Row>
);

/** A gift is lit after a second and taken over after ten; `&name=…` names both viewers. */
export function Holders() {
  // What `latin` and `long` have sent: [0, 0], then [1, 0] after a second and [1, 2] after ten.
  const [by, setBy] = useState([0, 0]);
  useEffect(() => {
    // Both timers are cleared on leaving, so neither sets state on a scene that is gone.
    const timers = [setTimeout(() => setBy([1, 0]), 1000), setTimeout(() => setBy([1, 2]), 10_000)];
    return () => timers.forEach(clearTimeout);
  }, []);
  // At [1, 2] the scenes filter and reverse this list, which puts `long` with 2 ahead of `latin`
  // with 1. `filter` makes a new array for each theme, so `reverse` never turns this one around.
  const leaders = by.map((count, index) => ({ user: [latin, long][index]!, count, at: index }));
  return (
    <Row>
      {galleryThemes().map(({ id: theme }) => (
        <Scene
          key={theme}
          kind="giftGallery"
          px={1.6}
          settings={{ theme, celebrateSec: 9 }}
          stats={{
            gallery: galleryOf([
              { name: 'Lion', goal: 1, leaders: leaders.filter(({ count }) => count > 0).reverse() },
              { name: 'Rose', goal: 30 },
            ]),
          }}
        />
      ))}
    </Row>
  );
}

/** With what a streamer may choose for any widget. */
export const Chosen = () =>
  galleryThemes().map(({ id: theme }) => (
    <Row key={theme}>
      {Object.entries(choices).map(([name, settings]) => (
        <Scene
          key={name}
          kind="giftGallery"
          settings={{ theme, ...settings, border: name === 'glow' }}
          stats={{ gallery: galleryOf(...states['the dearest gift, a long name']!) }}
        />
      ))}
    </Row>
  ));

/** What a streamer may write, in boxes of any shape. */
export const Written = () =>
  (['spotlight', 'classic', 'neon', 'minimal', 'strip'] as const).map(theme => {
    // The scenes of a row share these settings and stats, so they differ only in scale, direction
    // and box.
    const settings = {
      theme,
      title: 'הגלריה השבועית הגדולה של כל הקהילה שלנו',
      ctaMany: 'Send {count} more {gift} to light it up before the week is over, everybody! {coins}',
      league: 'WWWWWWWW',
      font: 'Georgia',
    };
    // 9999 − 7431 leaves 2568 to send, a long number for an already long line.
    const stats = {
      gallery: galleryOf([{ name: 'LIVE Ranking Headband', goal: 9999, by: long, count: 7431 }]),
    };
    return (
      <Row key={theme}>
        <Scene kind="giftGallery" px={1.6} settings={settings} stats={stats} />
        <Scene kind="giftGallery" px={1.6} settings={settings} stats={stats} dir="ltr" />
        <Scene kind="giftGallery" settings={settings} stats={stats} size={[80, 200]} />
        <Scene kind="giftGallery" settings={settings} stats={stats} size={[340, 70]} />
      </Row>
    );
  });
